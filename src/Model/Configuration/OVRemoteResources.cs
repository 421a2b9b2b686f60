namespace Oravine.Model;

/// <summary>
/// The tuning values of economy, offers and limits. Groups are empty until the program's start calls
/// <see cref="DefineResources"/>, so that earlier readers get their own fallback.
/// </summary>
public sealed class OVRemoteResources
{
    public static OVRemoteResources Instance { get; } = new();

    public ResourceGroup Ads { get; private set; } = new();
    public ResourceGroup Cinematics { get; private set; } = new();
    public ResourceGroup CloudSave { get; private set; } = new();
    public ResourceGroup GamePlay { get; private set; } = new();
    public ResourceGroup GameSetup { get; private set; } = new();
    public ResourceGroup LumoraPoints { get; private set; } = new();
    public ResourceGroup FastForward { get; private set; } = new();
    public ResourceGroup FrontPageSales { get; private set; } = new();
    public ResourceGroup Governors { get; private set; } = new();
    public ResourceGroup Graphics { get; private set; } = new();
    public ResourceGroup Solvane { get; private set; } = new();
    public ResourceGroup IAP { get; private set; } = new();
    public ResourceGroup LimitedTimeEvents { get; private set; } = new();
    public ResourceGroup Mining { get; private set; } = new();
    public ResourceGroup NewGame { get; private set; } = new();
    public ResourceGroup Performance { get; private set; } = new();
    public ResourceGroup Research { get; private set; } = new();
    public ResourceGroup Rewards { get; private set; } = new();
    public ResourceGroup Lanternis { get; private set; } = new();
    public ResourceGroup Store { get; private set; } = new();
    public ResourceGroup WelcomeBack { get; private set; } = new();
    public ResourceGroup TesterMode { get; private set; } = new();

    /// <summary>Gives every group its built-in values, whatever it held before.</summary>
    public void DefineResources()
    {
        Ads = BuiltInResources.Ads();
        Cinematics = BuiltInResources.Cinematics();
        CloudSave = BuiltInResources.CloudSave();
        GamePlay = BuiltInResources.GamePlay();
        GameSetup = BuiltInResources.GameSetup();
        LumoraPoints = BuiltInResources.LumoraPoints();
        FastForward = BuiltInResources.FastForward();
        FrontPageSales = BuiltInResources.FrontPageSales();
        Governors = BuiltInResources.Governors();
        Graphics = BuiltInResources.Graphics();
        Solvane = BuiltInResources.Solvane();
        IAP = BuiltInResources.IAP();
        LimitedTimeEvents = BuiltInResources.LimitedTimeEvents();
        Mining = BuiltInResources.Mining();
        NewGame = BuiltInResources.NewGame();
        Performance = BuiltInResources.Performance();
        Research = BuiltInResources.Research();
        Rewards = BuiltInResources.Rewards();
        Lanternis = BuiltInResources.Lanternis();
        Store = BuiltInResources.Store();
        WelcomeBack = BuiltInResources.WelcomeBack();
        TesterMode = BuiltInResources.TesterMode();
    }
}
