using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Fills a list and hears what is chosen in it. Lives exactly as long as the list.</summary>
public abstract class LMBaseListController : Component
{
    private RecyclingList list = null!;
    private bool keepsHighlight;

    /// <summary>A tap doesn't end the highlight of the tutorial, as with <see cref="TRButton.InitForTutorial"/>.</summary>
    public void InitForTutorial() => keepsHighlight = true;

    /// <summary>What is shown now, from first to last. Asked at every reload.</summary>
    protected abstract IEnumerable<IReadOnlyCollection<ListRow>> Sections();

    /// <summary>A row was tapped, which may do more by itself.</summary>
    protected abstract void Select(TSIndexPath path);

    internal ListPlan ReadPlan() => new(Sections(), list.Spacing);

    internal void Choose(TSIndexPath path, ListRow row)
    {
        Select(path);
        row.Tapped?.Invoke();
    }

    protected T Setup<T>(string name, Length x, Length y, Length width, Length height, Node? parent) where T : RecyclingList, new()
    {
        parent ??= Stage.GetCanvas("SafeArea")?.Node ?? throw new InvalidOperationException("There is nothing to place a list in.");
        var node = parent.AddChild(name);
        UIKit.SetToRect(x, y, width, height, node);
        var made = node.Add<T>();
        made.Controller = this;
        list = made;
        return made;
    }

    protected void Blip() => AudioController.Of(Stage).AudioBlip(shouldDismissHighlightFrame: !keepsHighlight);

    protected void Fade(float duration, float delay, bool fadeIn) =>
        Run(UIKit.FadeInOut(list.Node, duration, delay, fadeIn, shouldDestroy: !fadeIn), nameof(Fade));
}
