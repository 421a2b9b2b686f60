using System.Collections.Immutable;
using System.Numerics;
using Oravine.Engine;
using Oravine.Model;

namespace Oravine.Game;

/// <summary>The ships set out: past the planet and away. Then, or after a tap, the planet is there again.</summary>
/// <param name="level">The better the ship, the more others of its kind come along.</param>
public sealed class GoToWarViewController(WarshipKind kind, int level) : ViewController, IHearsBack
{
    private const float Seconds = 10;

    private static readonly ImmutableArray<int> Escorts = [0, 4, 14];

    // Away to the side, and never less than 40 degrees: from behind nobody would know a ship.
    private static readonly Course Away = new(Seconds,
        new(1.05f, -0.62f, 1.5f), new(0.66f, -0.44f, 1), new(0.2f, -0.24f, 0.4f),
        new(-0.4f, 0.02f, -0.3f), new(-1.25f, 0.36f, -1), new(-2.9f, 0.95f, -1.9f));

    public override bool LetsPopupsWait => true;

    public bool OnBack()
    {
        Leave();
        return true;
    }

    protected override void OnStarted()
    {
        App.Sky.MoveTo(GlobePlace.RightHalf);
        var flight = new ShipFlight(App.Sky, ShipCarousel.ModelOf(kind), Away) { Length = 0.5f, Escorts = Formation(Escorts[level - 1]) };
        SafeArea.AddChild("Ships").Add(flight).Gone += _ => Leave();

        var everywhere = UIKit.AddIconButton(0, 0, SafeArea.Width(), SafeArea.Height(), SafeArea);
        everywhere.Clicked += Leave;
    }

    /// <summary>Loosely round the first one, none in the way of another.</summary>
    private static ImmutableArray<Vector3> Formation(int ships)
    {
        const float GoldenAngle = 2.4f;
        var chance = new Random(3);
        return
        [
            .. Enumerable.Range(1, ships).Select(number => new Vector3(
                0.36f * MathF.Sqrt(number) * MathF.Cos(number * GoldenAngle), 0.24f * MathF.Sqrt(number) * MathF.Sin(number * GoldenAngle),
                -2.2f * chance.NextSingle())),
        ];
    }
}
