using Oravine.Engine;

namespace Oravine.Game;

/// <summary>The pages about the game, for whoever wants to know more or meet others.</summary>
public sealed class ConnectPanel(Action closed) : TitlePanel("STAY CONNECTED", closed)
{
    private const float Width = 450, Margin = 10;

    protected override void OnCreated()
    {
        base.OnCreated();
        ConnectPaletteTable.Add(new Rect((Frame.Width - Width) / 2, Margin, Width, Frame.Height - HeaderHeight - Margin), Node);
    }
}
