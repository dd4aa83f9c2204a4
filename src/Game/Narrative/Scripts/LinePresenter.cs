namespace Game.DialougeSystem;

/// <summary>Where a line is written letter by letter. A tap shows all of it, the next one goes on; so does patience.</summary>
/// <param name="delay">Seconds that a whole line stays when nobody taps.</param>
public sealed class LinePresenter(TextStyle style, float delay) : Label("", style)
{
    public const int UsualSpeed = 50;

    bool _isTapped;

    public int LettersPerSecond { get; set; } = UsualSpeed;
    public bool HasTypewriter { get; set; } = true;
    public float UsualDelay { get; } = delay;
    public float AutoAdvanceDelay { get; set; } = delay;

    /// <summary>What a script has changed lasts until the next one.</summary>
    public void Reset() => (Text, LettersPerSecond, HasTypewriter, AutoAdvanceDelay) = ("", UsualSpeed, true, UsualDelay);

    public void Advance() => _isTapped = true;

    public async Task RunLine(string text, object?[] values, DialogueRunner runner)
    {
        (Text, Values, VisibleLetters, _isTapped) = (text, values, 0, false);
        for (float seconds = 0; HasTypewriter && !_isTapped && VisibleLetters < LetterCount; seconds += Passed(runner))
        {
            VisibleLetters = (int)(seconds * LettersPerSecond);
            await Frame.Next();
        }
        (VisibleLetters, _isTapped) = (LetterCount, false);
        for (float seconds = 0; !_isTapped && seconds < AutoAdvanceDelay; seconds += Passed(runner)) await Frame.Next();
    }

    /// <summary>Reading takes as long in a fast fight as in a slow one, but waits while the player has paused the game.</summary>
    static float Passed(DialogueRunner runner) => Time.Scale > 0 || runner.IsPaused ? Time.UnscaledDelta : 0;
}
