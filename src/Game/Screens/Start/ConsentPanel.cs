using Oravine.Engine;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Asks the player to accept the two texts, before the sleeping planet. Who refuses leaves the game.</summary>
public sealed class ConsentPanel(AppDelegate app, Action given) : Component
{
    private const float Width = 602, Height = 242, Top = 153, Margin = 11, Gap = 10;
    private const float TextTop = 40, TextWidth = 380, TextHeight = 40, PagesTop = 87;
    private const float TickTop = 152, TickHeight = 22, TickIcon = 18, ReminderTop = 176, ReminderHeight = 16, AnswersTop = 197, AnswerHeight = 34, AnswerSize = 15;
    private const double SecondsReminded = 1;

    private Image tick = null!;
    private Label reminder = null!;
    private bool isTicked;

    private static float HalfWidth => (Width - 2 * Margin - Gap) / 2;
    private static float RightHalf => Margin + HalfWidth + Gap;

    protected override void OnCreated()
    {
        UIKit.SetToRect((Node.Parent!.Width() - Width) / 2, Top, Width, Height, Node);
        Node.Add<Image>().Drawing = Night.FullPanel;
        Node.AddOutline(Tint.White.WithAlpha(0.3f));

        var (isRenewed, hasWorlds) = (Consent.WasGiven(app.Services.Device), app.Archive.CountGames() > 0);
        AddLine(StringForKey(isRenewed || hasWorlds ? "Welcome Back" : "Welcome to Oravine!"), Lettering.PopupTitle, Margin, 6, Width - 2 * Margin, 30);
        LanguageSign.Add(Width - LanguageSign.Side - Margin, 5, Node);
        AddLine(StringForKey(isRenewed
                ? "Something new can leave your computer while you play. Please look once more at what is stored and sent."
                : hasWorlds ? "Before your worlds wake: two short texts tell you what we ask of you, and what is stored and sent while you play."
                : "Before your first world wakes: two short texts tell you what we ask of you, and what is stored and sent while you play."),
            Lettering.Dialog, (Width - TextWidth) / 2, TextTop, TextWidth, TextHeight);

        LegalPages.AddWay(LegalText.TermsOfService, Margin, PagesTop, HalfWidth, Node);
        LegalPages.AddWay(LegalText.PrivacyPolicy, RightHalf, PagesTop, HalfWidth, Node);
        AddTick();

        reminder = AddLine("", Lettering.SectionLine, Margin, ReminderTop, Width - 2 * Margin, ReminderHeight);
        reminder.Colour = LMColors.LMBarrenRed;
        Lettering.MakeEven(
            AddAnswer("Refuse", ButtonLook.Clear, Margin, app.Quit),
            AddAnswer("I Agree & Acknowledge", ButtonLook.Plate, RightHalf, Agree));
    }

    private void Agree()
    {
        if (!isTicked)
        {
            tick.Colour = LMColors.LMBarrenRed; // stays until he ticks it, when the words are long gone
            reminder.Text = StringForKey("Please tick first that you accept both texts.");
            After(SecondsReminded, () => reminder.Text = "", nameof(reminder));
            return;
        }

        Consent.Give(app.Services.Device, app.Services.Online.Settings);
        app.Services.BeginOnline();
        Node.Destroy();
        given();
    }

    /// <summary>Sign and words are one button, as wide as they are.</summary>
    private void AddTick()
    {
        var button = UIKit.AddButton(0, TickTop, Width, TickHeight, Node);
        var words = button.Label!;
        Lettering.Dialog.SetOn(words);
        (words.Text, words.Colour, words.Wraps) = (StringForKey("I have read and accept both texts."), Tint.White, false);
        var width = words.PreferredWidth;
        UIKit.SetToRect((Width - width + TickIcon + Gap) / 2, TickTop, width, TickHeight, button.Node);

        tick = UIKit.AddImage(-TickIcon - Gap, (TickHeight - TickIcon) / 2, TickIcon, TickIcon, button.Node);
        ShowTick();
        button.Clicked += () =>
        {
            isTicked = !isTicked;
            ShowTick();
        };
    }

    private void ShowTick() =>
        (tick.PictureName, tick.Colour) = (isTicked ? "Icon_Checkmark_On" : "Icon_Checkmark_Off", LMColors.LMColorBlueGlow);

    private Label AddAnswer(string caption, ButtonLook look, float x, Action answer)
    {
        var button = Prefabs.LMButton(Node, look);
        UIKit.SetToRect(x, AnswersTop, HalfWidth, AnswerHeight, button.Node);
        UIKit.SetLabelSize(button.Label!, AnswerSize);
        button.Text = StringForKey(caption);
        button.Clicked += answer;
        return button.Label!;
    }

    private Label AddLine(string text, Lettering lettering, float x, float y, float width, float height)
    {
        var line = UIKit.AddLabel(x, y, width, height, Node, lettering);
        (line.Text, line.Colour, line.TakesTouches) = (text, Tint.White, false);
        return line;
    }
}
