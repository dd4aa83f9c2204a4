namespace Game.Combat;

/// <summary>A tile that only looks like a cell and answers like one.</summary>
public class FakeSlot : Component
{
    SpriteRenderer? _renderer;
    bool _hover, _valid;

    public Sprite? NormalSprite { get; init; }
    public Sprite? HoverSprite { get; init; }
    public Sprite? HoverInvalidSprite { get; init; }

    public void Hover(bool valid) => (_hover, _valid) = (true, valid);

    protected override void OnLateUpdate()
    {
        _renderer ??= Object.Require<SpriteRenderer>();
        _renderer.Sprite = !_hover ? NormalSprite : _valid ? HoverSprite : HoverInvalidSprite;
        _hover = false;
    }
}
