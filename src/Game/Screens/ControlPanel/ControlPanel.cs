using System.Collections.Immutable;
using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>What concerns no panel of the planet: pause, other games, and how the program looks and sounds.</summary>
public sealed class ControlPanel : LMPopup, LMSegmentedControlDelegate
{
    private const float PanelWidth = 560, PanelHeight = 300, ColumnWidth = 300, Gap = 10;
    private const float TabsTop = 38, TabsHeight = 28, PageTop = 72, ButtonHeight = 34, CaptionSize = 15, RowGap = 5, CancelTop = 232;
    private const float VersionTop = 272, VersionHeight = 18, VersionMargin = 15;

    /// <summary>Their buttons, row by row, and what stands below these.</summary>
    private static readonly ImmutableArray<(string Tab, Func<Stage, IEnumerable<PanelButton[]>> Rows, Action<Node, float>? AddFoot)> Pages =
        [("Main", MainPage.Rows, null), ("Settings", SettingsPage.Rows, null), ("Cloud Save", CloudPage.Rows, CloudPage.AddLastUpload)];

    private Node? page;

    /// <summary>The last one only where there is a cloud.</summary>
    private static int PagesShown => AppDelegate.Instance.Cloud is null ? Pages.Length - 1 : Pages.Length;

    private float Column => (PopupView.Width() - ColumnWidth) / 2;

    public static void Open(Stage stage)
    {
        var popup = New<ControlPanel>(stage);
        popup.InitWithSize(PanelWidth, PanelHeight);
        popup.Show();
    }

    public override void InitWithFrame(Length x, Length y, Length width, Length height)
    {
        base.InitWithFrame(x, y, width, height);
        RemoveContent();
        SetTitle(StringForKey("Control Panel"));
        PopupView.Get<Image>()!.Drawing = Night.Panel;
        PlanetEdge.AddTo(PopupView);
        LanguageSign.Add(width - LanguageSign.Side - Gap, 1, PopupView);
        AddHelp(width - 2 * LanguageSign.Side - Gap);
        AddVersion();
        AddCancel();

        var tabs = UIKit.AddSegmentControl(Column, TabsTop, ColumnWidth, TabsHeight, PopupView);
        foreach (var (tab, _, _) in Pages.Take(PagesShown)) tabs.AddButton(tab, "");
        tabs.ControlDelegate = this;
        tabs.ControlChanged(0);
        HiddenCorners.AddTo(PopupView, new Rect(Column, TabsTop, ColumnWidth, CancelTop - TabsTop));
    }

    void LMSegmentedControlDelegate.SegmentedControlIndexChanged(LMSegmentedControl segmentedControl, int index)
    {
        page?.DestroyNow();
        page = PopupView.AddChild("Page");
        UIKit.SetToRect(Column, PageTop, ColumnWidth, CancelTop - PageTop, page);

        var top = 0f;
        List<Label> captions = [];
        foreach (var row in Pages[index].Rows(Stage))
        {
            var width = (ColumnWidth + Gap) / row.Length - Gap;
            for (var i = 0; i < row.Length; i++) captions.Add(AddButton(row[i], i * (width + Gap), top, width, page));
            top += ButtonHeight + RowGap;
        }

        Lettering.MakeEven(captions);
        Pages[index].AddFoot?.Invoke(page, top);
    }

    private static Label AddButton(PanelButton rule, float x, float y, float width, Node page)
    {
        var button = UIKit.AddLMButton(x, y, width, ButtonHeight, page);
        UIKit.SetLabelSize(button.Label!, CaptionSize);
        button.Clicked += rule.Tapped;
        return button.Label!.Following(rule.Caption);
    }

    private void AddHelp(float left)
    {
        var help = UIKit.AddIconButton(left, 1, LanguageSign.Side, "Question", 19, PopupView);
        help.Node.Name = nameof(SupportRoads.OpenHelp);
        help.InitForTutorial();
        help.Clicked += Stage.OpenHelp;
    }

    private void AddCancel()
    {
        var cancel = Prefabs.LMButton(PopupView, ButtonLook.Clear);
        UIKit.SetToRect(Column, CancelTop, ColumnWidth, ButtonHeight, cancel.Node);
        UIKit.SetLabelSize(cancel.Label!, CaptionSize);
        cancel.Text = StringForKey("Cancel");
        cancel.Clicked += DismissPopup;
    }

    /// <summary>Whoever asks for help is asked for this line.</summary>
    private void AddVersion()
    {
        var label = UIKit.AddLabel(VersionMargin, VersionTop, ColumnWidth, VersionHeight, PopupView);
        UIKit.SetLabelFont(label, "FiraCode-Regular");
        UIKit.SetLabelSize(label, 10);
        (label.Align, label.Spacing, label.Colour) = (Align.MiddleLeft, 0, LMColors.Locked.WithAlpha(0.6f));
        label.Text = StringForKey("Version: %@", AppDelegate.Instance.Services.Surroundings.Version);
    }
}
