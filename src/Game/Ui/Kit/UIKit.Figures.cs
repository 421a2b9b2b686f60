using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

// What shows numbers and times that change.
public static partial class UIKit
{
    public static TRCountingLabel AddCountingLabel(Length x, Length y, Length width, Length height, Node parent)
    {
        var label = AddLabel<TRCountingLabel>("CountingLabel", x, y, width, height, parent);
        label.Style = label.Style with { Size = 300, HasEvenFigures = true };
        return label;
    }

    public static TRProgressBar AddProgressBar(Length x, Length y, Length width, Length height, Node parent) =>
        AddProgressBar<TRProgressBar>("ProgressBar", x, y, width, height, parent);

    public static TRCountdownProgressBar AddCountdownProgressBar(Length x, Length y, Length width, Length height, Node parent) =>
        AddProgressBar<TRCountdownProgressBar>("CountdownProgressBar", x, y, width, height, parent);

    /// <summary>The game in play, if there is one.</summary>
    internal static LMGame? OpenGame(this Stage stage) => stage.First<AppDelegate>()?.CurrentGame;

    private static T AddProgressBar<T>(string name, Length x, Length y, Length width, Length height, Node parent) where T : TRProgressBar, new()
    {
        var bar = parent.AddChild(name).Add<T>();
        SetToRect(x, y, width, height, bar.Node);
        return bar;
    }
}
