using Oravine.Engine;

namespace Oravine.Game.Tests;

internal static class OwnTime
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    /// <summary>Servers, disks and workers take their own time, however the clock is moved.</summary>
    /// <param name="about">What fails if it never is so.</param>
    public static void WaitUntil(this Hand hand, Func<bool> isSo, string about = "") => Assert.True(SpinWait.SpinUntil(() =>
    {
        Thread.Sleep(1);
        hand.Wait(Hand.FrameSeconds);
        return isSo();
    }, Patience), $"{about} {string.Join(" | ", hand.Texts())}");
}
