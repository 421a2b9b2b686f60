using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Tells something. A tap on it closes it.</summary>
public class LMPopup : LMContentPopup
{
    private const float HintRoom = 15;

    private Label hint = null!;

    protected override float ScrollingSize => 12;
    protected override float Foot => 8;

    public override void InitWithFrame(Length x, Length y, Length width, Length height)
    {
        base.InitWithFrame(x, y, width, height);
        hint = AddTapHint(0, height - HintRoom, width);
        SetTapToDismiss(true);
    }

    public override void SetTapToDismiss(bool yesno, Action? dismissAction = null)
    {
        base.SetTapToDismiss(yesno, dismissAction);
        hint.Node.IsOn = yesno;
    }

    /// <summary>Leaves panel and title to what shall stand there instead of picture and text.</summary>
    protected void RemoveContent()
    {
        SetTapToDismiss(false);
        ImageView.Node.Destroy();
        ScrollView.Node.Destroy();
    }
}
