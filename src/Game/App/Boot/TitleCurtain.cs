using Game.Title;

namespace Game;

/// <summary>The title stands before everything until the first scene is ready.</summary>
public sealed class TitleCurtain : LoadingCurtain
{
    readonly TitleScenery _scenery = new(haste: 3);

    public TitleCurtain() : base("Title")
    {
        (Bar.Size, Bar.Y) = (new(620, 48), 30);
        StatusText.Y = -50;
        _scenery.Slot.Add(Bar);
        _scenery.Slot.Add(StatusText);
        Add(_scenery);
    }

    /// <summary>It has been there from the start.</summary>
    public override Tween Close(float duration) => new Sequence();

    public override Tween Open(float duration)
    {
        BlocksHits = false;
        return Tween.MoveY(this, -Size.Y, duration);
    }
}
