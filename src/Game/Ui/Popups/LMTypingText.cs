using Oravine.Engine;

namespace Oravine.Game;

/// <summary>A text that types itself. Its lines stand from the beginning.</summary>
public sealed class LMTypingText : Label
{
    public string FullString
    {
        get => Text;
        set
        {
            Text = value;
            VisibleLetters = 0;
        }
    }

    public int LettersPerFrame { get; set; } = 1;

    public bool HasCompleted() => VisibleLetters >= Text.Length;
    public void CompleteNow() => VisibleLetters = int.MaxValue;

    protected override void OnBeat()
    {
        if (!HasCompleted()) VisibleLetters += LettersPerFrame;
    }
}
