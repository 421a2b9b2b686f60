using System.Collections.Immutable;
using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>Sends a ship past the planet. It tells when it is tapped, and when it has gone.</summary>
/// <param name="sky">Where it flies; it goes with this node.</param>
public delegate void ShipThatCalls(Node sky, Action tapped, Action gone);

/// <summary>Somebody calls from a ship: a round button beside the resting planet, or the ship itself.</summary>
/// <param name="ship">As long as there is none, the button stands for it.</param>
public sealed class IncomingTransmission(ShipThatCalls? ship = null) : ScreenPart
{
    private const float Top = 43, Gap = 4, Size = 44, IconSize = 22, HaloSize = 78, FadeSeconds = 0.5f, SecondsPerWave = 0.39f;

    private static readonly Drawing Disc = Shapes.Disc(Glass.Chosen with { Name = "Call_Disc", Lit = Tint.Hex(0x1D4A70, 0.9f), Dark = Tint.Hex(0x0B2238, 0.9f) });

    /// <summary>The waves spread from the dish, and rest for a while.</summary>
    private static readonly ImmutableArray<string> Waves =
        [.. new[] { 0, 1, 2, 3, 3, 3, 3, 3 }.Select(wave => $"Icon_IncomingTransmission_{wave}")];

    private Node? sky;
    private Image icon = null!;

    private static Visits Visits => AppDelegate.Instance.Services.Visits;

    /// <summary>Not while the game stands still: most offer boosts, which would run out unused.</summary>
    private bool MayCall => Screen.State == GameState.Rest && Game is { HasCompletedTutorial: true, Paused: false };

    private bool IsHere => MayCall && Visits.IsCallWaiting;

    private bool IsButton => ship is null || OVRemoteResources.Instance.Rewards.IncomingTransmissionShip is var form
        && (form.StartsWith("button", StringComparison.Ordinal) || form.StartsWith("circle_button", StringComparison.Ordinal));

    public override void Enter(GameState state, float seconds) => Follow(seconds);

    protected override void OnCreated()
    {
        UIKit.SetToRect(Node.Parent!.Width() - SideStrip.Room - Gap - Size, Top, Size, Size, Node);
        Node.Add(new WindowCorner(Vector2.One));
        var halo = UIKit.AddImage((Size - HaloSize) / 2, (Size - HaloSize) / 2, HaloSize, HaloSize, Node);
        (halo.Drawing, halo.TakesTouches) = (Shapes.Halo, false);
        halo.Node.SetTop((HaloSize - Size) / 2);

        var button = UIKit.AddIconButton(0, 0, Size, Size, Node);
        button.Node.Get<Image>()!.Drawing = Disc;
        button.Clicked += Answer;
        icon = UIKit.AddImage((Size - IconSize) / 2, (Size - IconSize) / 2, IconSize, IconSize, button.Node);
        (icon.Colour, icon.TakesTouches) = (LMColors.LMColorBlueGlow, false);
        Show(false, 0);
        Node.Parent!.EachMoment(() => Follow(FadeSeconds));
    }

    protected override void OnStep() => icon.PictureName = Waves[(int)(Stage.Time.Now / SecondsPerWave) % Waves.Length];

    private void Follow(float seconds)
    {
        sky?.IsOn = MayCall;
        Show(IsHere && IsButton, seconds);
        if (IsHere && !IsButton && sky is null) SendShip();
    }

    /// <summary>Whether somebody answers it or not, the next one comes after a while.</summary>
    private void SendShip()
    {
        sky = Node.Parent!.AddChild("CallingShip");
        sky.Frame.FillParent();
        sky.SendToBack(); // a tap on a button is meant for the button
        ship!(sky, Answer, () =>
        {
            Visits.AnswerCall();
            sky?.Destroy();
            sky = null;
        });
    }

    private void Answer() => TransmissionPopup.Open(Stage, Game, AdLocation.IncomingTransmission);
}
