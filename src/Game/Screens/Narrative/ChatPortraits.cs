using Oravine.Core;
using Oravine.Engine;

namespace Oravine.Game;

/// <summary>Who speaks in a chat stands beside it, for as long as he is in the channel.</summary>
public sealed class ChatPortraits : Component
{
    private const float Width = 186, Height = 398, Top = 87, Inset = -14, SlideSeconds = 0.3f;

    private Portrait left = null!, right = null!;

    /// <summary>Lets the speaker in, and whoever was removed from the channel out.</summary>
    public void Follow(StoryLine line)
    {
        switch (line)
        {
            case { Text: "A. ZEZ HAS BEEN REMOVED FROM THE CHANNEL" }: left.Leave(); break;
            case { Text: "RED HAS BEEN REMOVED FROM THE CHANNEL" or "ZODO HAS BEEN REMOVED FROM THE CHANNEL" }: right.Leave(); break;
            case { Speaker: 'A' }: left.Enter("FactionCharacter_0"); break;
            case { Speaker: 'R' }: right.Enter("FactionCharacter_1_Silhouette"); break;
            case { Speaker: 'N' }: right.Enter("FactionCharacter_1"); break;
        }
    }

    protected override void OnCreated()
    {
        Frame.FillParent();
        left = new Portrait(this, rest: Inset, outside: -Width);
        right = new Portrait(this, rest: Frame.Width - Width - Inset, outside: Frame.Width);
    }

    private sealed class Portrait
    {
        private readonly ChatPortraits host;
        private readonly Image image;
        private readonly float rest, outside;
        private bool isHere;

        public Portrait(ChatPortraits host, float rest, float outside)
        {
            (this.host, this.rest, this.outside) = (host, rest, outside);
            image = UIKit.AddImage(outside, Top, Width, Height, host.Node);
            image.TakesTouches = false;
            image.IsEnabled = false;
        }

        /// <summary>Whoever stands there already keeps his looks.</summary>
        public void Enter(string picture)
        {
            if (isHere) return;
            isHere = image.IsEnabled = true;
            image.PictureName = picture;
            host.Run(UIKit.AnimateLeft(rest, SlideSeconds, image.Node));
        }

        public void Leave()
        {
            isHere = false;
            host.Run(UIKit.AnimateLeft(outside, SlideSeconds, image.Node));
        }
    }
}
