/*
 * Leads the player to the form for a new support ticket. Begin first checks that there is a
 * support service and that the last ticket is long enough ago; then it asks for the issue type,
 * unless the caller knows it, and opens the form. The time of the last ticket lies in the
 * settings, where NoteTime writes it and MustWait reads it.
 */
using System.Collections.Immutable;
using System.Globalization;
using Oravine.Core;
using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>The way to a person: what is it about, and then the letter itself.</summary>
public static class NewTicket
{
    /// <summary>
    /// Settings key for the time of the last ticket, kept as UTC ticks in plain digits.
    /// </summary>
    private const string LastCreation = "LastSolvaneThreadCreation";
    private const float Spacing = 85, HexWidth = 74, HexHeight = 81, HexTop = 52, IconSize = 26, CaptionTop = 137, CaptionHeight = 18;

    /// <summary>Each has a picture of its name.</summary>
    private static readonly ImmutableArray<(IssueType Type, string Name)> Types =
    [
        (IssueType.Purchase, "Purchase"), (IssueType.Bug, "Bug"), (IssueType.Question, "Question"),
        (IssueType.Suggestion, "Suggestion"), (IssueType.Other, "Other"),
    ];

    private static SettingsStore Settings => AppDelegate.Instance.Archive;

    /// <param name="subject">What the player was looking for.</param>
    /// <param name="type">The player is asked for it if it isn't known yet.</param>
    public static void Begin(Stage stage, string subject = "", IssueType type = IssueType.None)
    {
        if (AppDelegate.Instance.Services.Online.Support is not { } support) return;

        // The wait is checked before the type is asked, so nobody chooses one in vain.
        if (MustWait(stage.Clock.UtcNow))
            stage.Show(new Popup(StringForKey("Please Wait"), StringForKey("Please wait a little longer before creating a new thread.")));
        else if (type == IssueType.None) AskForType(stage, Write);
        else Write(type);

        void Write(IssueType about) => TicketForm.Open(stage, support, about, subject);
    }

    /// <summary>A ticket was handed in. Whether it was accepted doesn't matter.</summary>
    internal static void NoteTime(DateTime utcNow) => Settings.Save(utcNow.Ticks.ToString(CultureInfo.InvariantCulture), LastCreation);

    /// <summary>
    /// A missing or unreadable time means no wait. The distance counts in both directions, so a
    /// clock set back a little doesn't end the wait. With a cooldown of 60, a ticket at 12:00:00
    /// blocks at 12:00:45 and also at 11:59:30, but no longer at 12:01:00. The difference becomes a
    /// double before Math.Abs, which throws for the smallest long.
    /// </summary>
    private static bool MustWait(DateTime utcNow) =>
        long.TryParse(Settings.Load(LastCreation), NumberStyles.None, CultureInfo.InvariantCulture, out var ticks)
        && Math.Abs((double)(utcNow.Ticks - ticks)) / TimeSpan.TicksPerSecond < OVRemoteResources.Instance.Solvane.ThreadCreationCooldown;

    private static void AskForType(Stage stage, Action<IssueType> confirmed)
    {
        var chosen = IssueType.None;
        var popup = TRPopupView.New<LMPermissionPopup>(stage, "IssueType");
        popup.Init();
        popup.CloseByAnswers();
        popup.SetTitle(StringForKey("Select Issue Type"));
        popup.ImageView.Node.IsOn = popup.ScrollView.Node.IsOn = false;
        popup.SetNoTitle(StringForKey("Cancel"));
        popup.SetYesTitle(StringForKey("Confirm"));
        popup.SetYesBlock(() => confirmed(chosen));
        // Stays off until Choose has set a type, so that None isn't handed on as an answer.
        popup.YesButton.SetEnabled(false);

        // Centres the row: five places of 85 make 425, which leaves 37.5 on each side of a popup
        // 500 wide.
        var left = (popup.PopupView.Width() - Spacing * Types.Length) / 2;
        // ToArray builds the hexagons once and keeps them in the order of Types, on which Choose
        // relies.
        var signs = Types.Select((type, place) => AddType(type.Name, left + place * Spacing, popup.PopupView)).ToArray();
        foreach (var (sign, _) in signs) sign.Clicked += () => Choose(sign);
        Lettering.MakeEven([.. signs.Select(sign => sign.Caption)]);
        popup.Show();

        void Choose(LMHexButton picked)
        {
            // The place of the hexagon among the signs is also the place of its type in Types.
            chosen = Types[Array.FindIndex(signs, sign => sign.Hexagon == picked)].Type;
            popup.YesButton.SetEnabled(true);
            // Goes through the whole row, so that the earlier choice loses its mark and its white
            // caption.
            foreach (var (sign, caption) in signs)
            {
                sign.IsChosen = sign == picked;
                caption.Colour = sign.IsChosen ? Tint.White : LMColors.LMColorBlueGlow;
            }
        }
    }

    private static (LMHexButton Hexagon, Label Caption) AddType(string name, float left, Node panel)
    {
        var hexagon = UIKit.AddHexButton(0, 0, panel);
        hexagon.Node.Name = name;
        // Centred in its place: (85 - 74) / 2 leaves 5.5 on either side. The icon is centred in
        // the hexagon in the same way, 24 from the left and 27.5 from the top.
        UIKit.SetToRect(left + (Spacing - HexWidth) / 2, HexTop, HexWidth, HexHeight, hexagon.Node);
        UIKit.SetToRect((HexWidth - IconSize) / 2, (HexHeight - IconSize) / 2, IconSize, IconSize, hexagon.Icon.Node);
        hexagon.Icon.PictureName = name;

        var caption = UIKit.AddLabel(left, CaptionTop, Spacing, CaptionHeight, panel);
        (Lettering.RowLine with { Size = 12 }).SetOn(caption);
        (caption.Text, caption.TakesTouches) = (StringForKey(name), false);
        return (hexagon, caption);
    }
}
