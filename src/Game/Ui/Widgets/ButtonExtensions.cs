namespace Game;

/// <summary>How buttons answer, beyond the press itself.</summary>
public static class ButtonExtensions
{
    const float AnswerTime = .2f;

    /// <summary>A nod. It also plays while the game stands still.</summary>
    public static Tween DoSuccessAnimation(this Button button) => Answer(button, () => Tween.PunchScale(button, .2f, AnswerTime));

    /// <summary>A shake of the head.</summary>
    public static Tween DoFailureAnimation(this Button button) => Answer(button, () => Tween.ShakePosition(button, new(10), AnswerTime));

    public static Tween DoClickAnimation(this Button button) =>
        Answer(button, () => new Sequence().Append(Tween.Scale(button, 1.1f, .1f)).Append(Tween.Scale(button, 1, .1f)).Link(button));

    /// <summary>Shows whether a tap will do something: by the button's colour and by the sound of its <see cref="UISound"/>.</summary>
    public static void SetButtonState(this Button button, bool positive, Tone? positiveTone = null, Tone? negativeTone = null)
    {
        button.Tone = positive ? positiveTone ?? Tone.Green : negativeTone ?? Tone.Slate;
        if (button.Get<UISound>() is { } sound) sound.Negative = !positive;
    }

    // A second answer begins where the button rests, not where the first has just swung it.
    static Tween Answer(Button button, Func<Tween> make)
    {
        var id = (button, nameof(Answer));
        Tween.Complete(id);
        return make().Id(id).Unscaled();
    }
}
