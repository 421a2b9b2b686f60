using Oravine.Engine;
using Oravine.Model;
using Oravine.Core;

namespace Oravine.Game;

/// <summary>
/// Leads from a site to its neighbours in the list, which has no ends. A moon's neighbours are the other moons, a village's
/// the other villages.
/// </summary>
public sealed class SiteSteps : Component
{
    public const float Top = 90, Height = 44;
    private const float Left = 20, Right = 8;

    private (LMSite? Previous, LMSite? Next) shown;

    public event Action<LMSite>? Chosen;

    public bool IsNeeded => shown.Next is not null;

    /// <summary>With two sites only one leads on.</summary>
    public static (LMSite? Previous, LMSite? Next) NeighboursOf(LMGame game, LMSite site)
    {
        IReadOnlyList<LMSite> all = site switch
        {
            LMMoon => game.Orbit.Moons,
            LMVillage => game.Natives.Villages,
            _ => LMSite.AllSites(game),
        };
        if (all.Count < 2) return (null, null);

        var place = 0;
        while (place < all.Count && all[place] != site) place++;
        var next = place < all.Count ? all[(place + 1) % all.Count] : all[0];
        var previous = place < all.Count ? all[(place + all.Count - 1) % all.Count] : all[^1];
        return (all.Count > 2 ? previous : null, next);
    }

    public void Refresh(LMGame game, LMSite site)
    {
        var wanted = NeighboursOf(game, site);
        if (wanted == shown) return;

        shown = wanted;
        foreach (var button in Node.Children.ToArray()) button.DestroyNow();
        var width = Frame.Width / 4 - Left - Right;
        List<Label> captions = [];
        if (wanted.Previous is { } previous)
            captions.Add(Add(previous, $"<< {LMLocalization.Language.Upper(previous.Name)}", Left, width, Align.MiddleLeft));
        if (wanted.Next is { } next)
            captions.Add(Add(next, $"{LMLocalization.Language.Upper(next.Name)} >>", Frame.Width / 4 + Left, width, Align.MiddleRight));
        Lettering.MakeEven(captions);
    }

    private Label Add(LMSite site, string caption, Length x, Length width, Align align)
    {
        var button = UIKit.AddButton(x, Top, width, Height, Node);
        var label = button.Label!;
        label.Style = label.Style with { Align = align, Spacing = 0, Wraps = false, IsPlain = true };
        UIKit.SetLabelSize(label, 13);
        label.Text = caption;
        button.Clicked += () => Chosen?.Invoke(site);
        return label;
    }
}
