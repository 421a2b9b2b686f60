using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Where gift codes are entered, one after the other.</summary>
public sealed class ExchangePage : ViewController, IHearsBack
{
    private const float PanelWidth = 600, PanelHeight = 225, Margin = 10, TitleTop = 3, TitleHeight = 30;
    private const float FrameLeft = 21, FrameTop = 44, FrameWidth = 114, FrameHeight = 128, SignSize = 56;
    private const float TextLeft = 158, TextTop = 50, LineHeight = 24, FieldTop = 78, FieldHeight = 40, HintTop = 124;
    private const float ButtonWidth = 200, ButtonHeight = 32;
    private const int LongestCode = 64;

    private static readonly Lettering Letters = new("Montserrat-Regular", 18, 8);

    private InputField code = null!;
    private TRButton confirm = null!;
    private bool isWaiting;

    /// <summary>Once the player has read the answer he can type again, but not before: Enter would send the code anew.</summary>
    private bool isAnswered;

    public bool OnBack()
    {
        ReturnMainScene();
        return true;
    }

    /// <summary>An answer under way still finds the player.</summary>
    public void ReturnMainScene() => Stage.ShowStore(StorePage.Featured);

    protected override void OnStarted()
    {
        Roads.AddBackButton(SafeArea, ReturnMainScene);
        var panel = AddPanel((SafeArea.Width() - PanelWidth) / 2, (SafeArea.Height() - PanelHeight) / 2);
        AddText(StringForKey("Exchange gift bag"), Lettering.PopupTitle, Margin, TitleTop, PanelWidth - 2 * Margin, TitleHeight, panel).Align = Align.Centre;
        AddSign(panel);

        var width = PanelWidth - TextLeft - 2 * Margin;
        AddText(StringForKey("Enter your gift code:"), Lettering.Dialog, TextLeft, TextTop, width, LineHeight, panel);
        AddField(width, panel);
        var hint = AddText("", Lettering.SectionLine, TextLeft, HintTop, width, LineHeight, panel);
        hint.Colour = LMColors.LMColorBlueGlow;
        hint.Following(() => StringForKey(isWaiting ? "Busy, please wait." : "You can enter several codes, one after the other."));

        confirm = UIKit.AddLMButton((PanelWidth - ButtonWidth) / 2, PanelHeight - ButtonHeight - Margin, ButtonWidth, ButtonHeight, panel);
        confirm.Text = StringForKey("Confirm");
        confirm.Clicked += Confirm;
        code.Focus();
    }

    protected override void OnStep()
    {
        if (confirm.CanPress != CanConfirm) confirm.SetEnabled(CanConfirm);
        if (!isAnswered || Stage.First<TRPopupView>() is not null) return;

        isAnswered = false;
        code.Focus();
    }

    private bool CanConfirm => !isWaiting && code.Text.Trim() != "";

    private Node AddPanel(Length x, Length y)
    {
        var panel = SafeArea.AddChild("Panel");
        UIKit.SetToRect(x, y, PanelWidth, PanelHeight, panel);
        panel.Add<Image>().Drawing = Night.Panel;
        panel.AddOutline(Tint.White.WithAlpha(0.3f));
        return panel;
    }

    private static void AddSign(Node panel)
    {
        var frame = UIKit.AddImage(FrameLeft, FrameTop, FrameWidth, FrameHeight, panel);
        (frame.Drawing, frame.TakesTouches) = (Shapes.Hexagon(Glass.Empty), false);
        var sign = UIKit.AddImage((FrameWidth - SignSize) / 2, (FrameHeight - SignSize) / 2, SignSize, SignSize, frame.Node);
        (sign.PictureName, sign.TakesTouches) = ("oneYuan", false);
    }

    private void AddField(float width, Node panel)
    {
        code = Prefabs.InputField(panel);
        UIKit.SetToRect(TextLeft, FieldTop, width, FieldHeight, code.Node);
        WritingField.SetLetters(code);
        Letters.SetOn(code.Label);
        code.Label.Align = Align.MiddleLeft;
        code.Placeholder.Text = "";
        code.Limit = LongestCode;
        code.Submitted += Confirm;
    }

    private static Label AddText(string text, Lettering lettering, float x, float y, float width, float height, Node panel)
    {
        var label = UIKit.AddLabel(x, y, width, height, panel, lettering);
        (label.Text, label.Align, label.Colour, label.TakesTouches) = (text, Align.MiddleLeft, Tint.White, false);
        return label;
    }

    private void Confirm()
    {
        if (!CanConfirm) return;

        isWaiting = true;
        Stage.Input.FocusOn(null);
        App.Redeem(code.Text, isDone =>
        {
            if (!IsAlive) return;

            (isWaiting, isAnswered) = (false, true);
            if (isDone) code.Text = "";
        });
    }
}
