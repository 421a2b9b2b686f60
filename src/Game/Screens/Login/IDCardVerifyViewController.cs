using Oravine.Engine;
using Oravine.Model;
using static Oravine.Core.LMLocalization;

namespace Oravine.Game;

/// <summary>Asks for the player's real name and identity number, and has them checked. The game keeps neither.</summary>
public sealed class IDCardVerifyViewController(PlayerCheck check) : FrontDoorViewController(check)
{
    private const string Sign = "Icon_IDCard";

    private const float FieldLeft = 165, NameTop = 57, NumberTop = 111, FieldWidth = 409, FieldHeight = 40;
    private const int LongestName = 50, LongestNumber = 18;

    /// <summary>Whoever guesses shall not get far.</summary>
    private const double SecondsBeforeCheck = 4;

    private LMPermissionPopup form = null!;
    private InputField userName = null!, idNumber = null!;

    protected override void OnStarted()
    {
        base.OnStarted();
        form = Stage.ShowFilled(new Popup(StringForKey("Real-Name Verification"), "", Sign, Buttons: new PopupButton(StringForKey("Confirm")))
        {
            ClosesBeside = false,
        }, FrontDoorNotices.ButtonWidth, out _);
        form.YesButton.RemoveActions();
        form.YesButton.Clicked += Confirm;

        userName = AddField(NameTop, "Enter your name...", LongestName);
        idNumber = AddField(NumberTop, "Enter your ID number...", LongestNumber);
        userName.Submitted += idNumber.Focus;
        idNumber.Submitted += Confirm;
        userName.Focus();
    }

    protected override void Follow(Identity who)
    {
        if (who is not NameRefused refusal)
        {
            base.Follow(who);
            return;
        }

        form.Node.IsOn = true;
        var isReadable = refusal.Words != "" && Language == Core.Language.ChineseSimplified;
        Tell(isReadable ? refusal.Words : StringForKey("Verification failed. Please try again..."));
    }

    private InputField AddField(float top, string hint, int limit)
    {
        var field = Prefabs.InputField(form.PopupView);
        UIKit.SetToRect(FieldLeft, top, FieldWidth, FieldHeight, field.Node);
        WritingField.SetLetters(field);
        field.Placeholder.Text = StringForKey(hint);
        field.Limit = limit;
        return field;
    }

    private void Confirm()
    {
        var (name, number) = (userName.Text.Trim(), idNumber.Text.Trim());
        if (name == "" || number == "")
        {
            Tell(StringForKey("Please enter your real name and your ID number."));
            return;
        }

        form.Node.IsOn = false;
        Ask(StringForKey("Verifying, please wait..."), () => Check.Verify(name, number), SecondsBeforeCheck);
    }

    private void Tell(string words) => Stage.ShowFilled(
        new Popup(StringForKey("Real-Name Verification"), words, Sign, Buttons: new PopupButton(StringForKey("Confirm"))),
        FrontDoorNotices.ButtonWidth, out _);
}
