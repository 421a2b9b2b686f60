using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>
/// The worlds in the cloud, beside those on this device if there are any. Each answer says what happens to which of them; until one is given
/// nothing changes.
/// </summary>
public sealed class CloudChoice : TRPopupView
{
    private const float MostWidth = 690, MostHeight = 386, Margin = 10, TitleHeight = 30, LineTop = 33, CardsTop = 56;
    private const float ButtonHeight = 38, CaptionHeight = 19, CaptionSize = 14, SizeOfLine = 10;

    private CloudOption chosen = CloudOption.Cancel;
    private TRButton? cancel;

    protected override TRButton? BackButton => cancel;

    private float Width => PopupView.Width();
    private float CardWidth => (Width - 3 * Margin) / 2;
    private float CardHeight => PopupView.Height() - CardsTop - ButtonHeight - 2 * Margin;

    /// <param name="here">The newest first.</param>
    /// <param name="areOthers">Somebody else has played here with his account.</param>
    public static async Task<CloudOption> Ask(Stage stage, IReadOnlyList<LMSavedGameSummary> here, FetchedSaves found, bool areOthers = false)
    {
        var set = found.Set!;
        var there = await Task.Run(() => set.Games.Select(game => set.Folder.Read<LMSavedGameSummary>(game.GameId)).OfType<LMSavedGameSummary>()
            .OrderByDescending(game => game.SavedDate).ToArray());

        var popup = New<CloudChoice>(stage);
        popup.InitWithSize(Math.Min(MostWidth, stage.ScreenWidth() - Margin), Math.Min(MostHeight, stage.ScreenHeight() - Margin));
        popup.SetDismissable(false);
        var (saved, foot) = (found.Uploaded ?? there.FirstOrDefault()?.SavedDate, ButtonHeight + Margin);
        if (here.Count == 0) popup.Offer(new CloudCard("Icon_Cloud", "CLOUD", saved, there, 0));
        else
        {
            popup.Compare(areOthers
                    ? "Another account was in use on this device. Its points and credits stay with it."
                    : "There are worlds in the cloud, too. What shall become of them?",
                new CloudCard("Icon_Device", "THIS DEVICE", here[0].SavedDate, here, foot), new CloudCard("Icon_Cloud", "CLOUD", saved, there, foot));
        }

        popup.ShouldStayInFront = true;
        popup.Show();
        await popup.Closed();
        return popup.chosen;
    }

    /// <summary>A new player has nothing here yet.</summary>
    private void Offer(CloudCard cloud)
    {
        AddHeading("Cloud Data Found", "You Appear To Have Previous Save Game Data In The Cloud. Would You Like To Restore It?");
        var card = Place(cloud, (Width - CardWidth) / 2);
        var (top, half) = (CardsTop + CardHeight + Margin, (CardWidth - Margin) / 2);
        AddAnswer(CloudOption.Cancel, "No", "They stay in the cloud.", ButtonLook.Clear, PopupView, card.Left(), top, half);
        AddAnswer(CloudOption.UseCloudData, "Yes", "They come to this device.", ButtonLook.Plate, PopupView, card.Left() + half + Margin, top, half);
    }

    private void Compare(string line, CloudCard device, CloudCard cloud)
    {
        AddHeading("Choose An Option", line);
        var (left, right) = (Place(device, Margin), Place(cloud, Width - Margin - CardWidth));
        AddAnswer(CloudOption.Cancel, "Cancel", "Nothing changes, here or in the cloud.", ButtonLook.Clear,
            left, Margin / 2, CardHeight - ButtonHeight - Margin / 2, CardWidth - Margin);
        AddAnswer(CloudOption.UseCloudData, "Use Cloud Data", "The worlds on this device make way. They stay in a folder.", ButtonLook.Clear,
            right, Margin / 2, CardHeight - ButtonHeight - Margin / 2, CardWidth - Margin);
        AddAnswer(CloudOption.CombineData, "Combine Data", "You keep all worlds. Of a world that is in both, the one played longer goes on.",
            ButtonLook.Plate, PopupView, Margin, CardsTop + CardHeight + Margin, Width - 2 * Margin);
    }

    private void AddHeading(string title, string line)
    {
        AddLine(StringForKey(title), 3, TitleHeight, Lettering.PopupTitle).Colour = Tint.White;
        AddLine(StringForKey(line), LineTop, 18, Lettering.SectionLine).Colour = LMColors.LMColorBlueGlow;
    }

    private Label AddLine(string text, float top, float height, Lettering lettering)
    {
        var label = UIKit.AddLabel(Margin, top, Width - 2 * Margin, height, PopupView);
        lettering.SetOn(label);
        label.Text = text;
        return label;
    }

    private Node Place(CloudCard card, float x)
    {
        var place = PopupView.AddChild(nameof(CloudCard));
        UIKit.SetToRect(x, CardsTop, CardWidth, CardHeight, place);
        place.Add(card);
        return place;
    }

    /// <param name="line">What it means for the worlds.</param>
    private void AddAnswer(CloudOption option, string caption, string line, ButtonLook look, Node parent, float x, float y, float width)
    {
        var button = Prefabs.LMButton(parent, look);
        UIKit.SetToRect(x, y, width, ButtonHeight, button.Node);
        button.Text = StringForKey(caption);
        UIKit.SetLabelSize(button.Label!, CaptionSize);
        UIKit.SetToRect(Margin, 3, width - 2 * Margin, CaptionHeight, button.Label!.Node);

        var meaning = UIKit.AddLabel(Margin, 3 + CaptionHeight, width - 2 * Margin, ButtonHeight - CaptionHeight - 6, button.Node);
        Lettering.SectionLine.SetOn(meaning);
        UIKit.SetLabelSize(meaning, SizeOfLine);
        (meaning.Text, meaning.Colour, meaning.TakesTouches) = (StringForKey(line), LMColors.LMColorBlueGlow, false);
        button.Clicked += () => Answer(() => chosen = option);
        if (option == CloudOption.Cancel) cancel = button;
    }
}
