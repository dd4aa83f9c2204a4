/*
 * Shows a level's number on a gold block when unlocked and a plum one otherwise.
 */
namespace Game.BattlePass;

/// <summary>A level's number beside its rewards.</summary>
public sealed class EventStageView : UiObject
{
    readonly Label _text = new("", Style.Caption with { Size = 44 }) { Y = 3, Wraps = false };
    bool _isUnlocked;

    public EventStageView() : base("Stage")
    {
        Size = new(92, 84);
        Add(_text);
    }

    public void Init(bool unlocked, int stage)
    {
        // Kept because OnDraw runs later and picks the tone from it; Redraw below makes a change
        // visible.
        _isUnlocked = unlocked;
        (_text.Text, _text.Color) = ($"{stage}", unlocked ? SKColors.White : Palette.Lilac);
        Redraw();
    }

    protected override void OnDraw(SKCanvas canvas) => canvas.Block(SKRect.Create(Size.X, Size.Y), _isUnlocked ? Tone.Gold : Tone.Plum, 30, 8);
}
