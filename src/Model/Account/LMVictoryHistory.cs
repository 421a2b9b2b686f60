namespace Oravine.Model;

public sealed partial class LMVictoryHistory;
