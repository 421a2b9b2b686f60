using System.Collections.Frozen;

namespace Oravine.Model;

/// <summary>The tuning values of economy, offers and limits, complete from the first moment.</summary>
public sealed class OVRemoteResources
{
    private readonly FrozenDictionary<string, ResourceGroup> groups;

    public OVRemoteResources() => groups = typeof(OVRemoteResources).GetProperties()
        .Where(property => property.PropertyType.IsSubclassOf(typeof(ResourceGroup)))
        .ToFrozenDictionary(
            property => property.Name, property => (ResourceGroup)property.GetValue(this)!, StringComparer.OrdinalIgnoreCase);

    public static OVRemoteResources Instance { get; } = new();

    public Tuning.Ads Ads { get; } = new();
    public Tuning.Cinematics Cinematics { get; } = new();
    public Tuning.CloudSave CloudSave { get; } = new();
    public Tuning.GamePlay GamePlay { get; } = new();
    public Tuning.GameSetup GameSetup { get; } = new();
    public Tuning.LumoraPoints LumoraPoints { get; } = new();
    public Tuning.FastForward FastForward { get; } = new();
    public Tuning.FrontPageSales FrontPageSales { get; } = new();
    public Tuning.Governors Governors { get; } = new();
    public Tuning.Graphics Graphics { get; } = new();
    public Tuning.Solvane Solvane { get; } = new();
    public Tuning.IAP IAP { get; } = new();
    public Tuning.LimitedTimeEvents LimitedTimeEvents { get; } = new();
    public Tuning.Mining Mining { get; } = new();
    public Tuning.NewGame NewGame { get; } = new();
    public Tuning.Performance Performance { get; } = new();
    public Tuning.Research Research { get; } = new();
    public Tuning.Rewards Rewards { get; } = new();
    public Tuning.Lanternis Lanternis { get; } = new();
    public Tuning.Store Store { get; } = new();
    public Tuning.WelcomeBack WelcomeBack { get; } = new();
    public Tuning.TesterMode TesterMode { get; } = new();

    /// <summary>Replaces one value for this run; false if there is none of that name, or it can't be that.</summary>
    /// <param name="key">The group's name in any case, a point and the value's key: "ads.ad_lp_max".</param>
    public bool Set(string key, object value) =>
        key.Split('.', 2) is [var group, var name] && groups.TryGetValue(group, out var values) && values.Set(name, value);

    /// <summary>Gives every value as it ships with the game, whatever was set before.</summary>
    public void DefineResources()
    {
        foreach (var group in groups.Values) group.Reset();
    }
}
