namespace Oravine.Music;

/// <summary>Where a player sits: what he plays goes to the ear directly and, the more the further he sits, to the hall.</summary>
public sealed class Seat(Stereo near, Stereo far, double level, double distance, double side)
{
    private readonly float direct = (float)(level * Math.Cos(distance * Math.PI / 2));
    private readonly float distant = (float)(level * Math.Sin(distance * Math.PI / 2));
    private readonly float left = (float)(Math.Sqrt(2) * Math.Cos((side + 1) * Math.PI / 4));
    private readonly float right = (float)(Math.Sqrt(2) * Math.Sin((side + 1) * Math.PI / 4));

    public int Length => near.Length;

    public void Play(int sample, double leftValue, double rightValue)
    {
        if (sample < 0 || sample >= near.Length) return;
        var l = (float)leftValue * left;
        var r = (float)rightValue * right;
        near.Left[sample] += l * direct;
        near.Right[sample] += r * direct;
        far.Left[sample] += l * distant;
        far.Right[sample] += r * distant;
    }
}
