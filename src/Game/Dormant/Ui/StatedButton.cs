namespace Game;

/// <summary>Shows whether its button's action is possible now, and leaves it to answer a tap either way.</summary>
public sealed class StatedButton : Component
{
    public enum State { Default, Disabled }

    public StateConfig defaultState = new(Tone.Green, SKColors.White), disabledState = new(Tone.Slate, Palette.SlateLight);
    /// <summary>What changes its colour with the button; its own label unless it is set.</summary>
    public Label[]? texts;

    public readonly record struct StateConfig(Tone RenderTone, SKColor RenderTextColor);

    public void SwitchState(State state)
    {
        var button = (Button)Object;
        var config = state == State.Disabled ? disabledState : defaultState;
        button.Tone = config.RenderTone;
        foreach (var text in texts ?? (button.Label is { } own ? [own] : [])) text.Color = config.RenderTextColor;
    }
}
