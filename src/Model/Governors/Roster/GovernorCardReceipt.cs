namespace Oravine.Model;

/// <summary>Cards that the player was given and hasn't been shown yet.</summary>
public sealed record GovernorCardReceipt(LMGovernor Governor, int Cards);
