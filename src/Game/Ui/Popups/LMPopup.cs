namespace Oravine.Game;

/// <summary>Tells something. A tap on it closes it.</summary>
public class LMPopup : LMContentPopup
{
    protected override float ScrollingSize => 12;
    protected override float Foot => 0;

    public override void InitWithFrame(float x, float y, float width, float height)
    {
        base.InitWithFrame(x, y, width, height);
        SetTapToDismiss(true);
    }

    /// <summary>Leaves panel and title to what shall stand there instead of picture and text.</summary>
    protected void RemoveContent()
    {
        SetTapToDismiss(false);
        ImageView.Node.Destroy();
        ScrollView.Node.Destroy();
    }
}
