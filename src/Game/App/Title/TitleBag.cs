namespace Game.Title;

/// <summary>The Bag at the window's foot. It bulges when something falls in or somebody pats it.</summary>
sealed class TitleBag : UiObject, IPressHandler
{
    const float Across = 984, SideSeam = 50, Seam = 34, Below = 600;

    // Hangs from the Bag's upper edge; the Bag's own place is the layout's.
    readonly Image _picture = new("bag");
    readonly UiObject _hanging = new("Hanging") { Pivot = Anchor.Top }, _fabric = new("Fabric") { Pivot = Anchor.Top, TakesHits = true };
    Tween? _moving;

    public TitleBag() : base("Bag")
    {
        Anchor = Anchor.Bottom;
        var sprite = _picture.Sprite!;
        _picture.Pivot = new(.5f, 1 - sprite.Pivot.Y / sprite.Density / sprite.Size.Height);
        _fabric.Add(Slot);
        _hanging.Add(_picture);
        _hanging.Add(_fabric);
        Add(_hanging);
    }

    /// <summary>The free fabric between the seams.</summary>
    public UiObject Slot { get; } = new("Slot") { Anchor = Anchor.Stretch, Margin = new(SideSeam, Seam, SideSeam, Seam) };

    /// <summary>Where its upper edge is, in canvas units from the window's foot.</summary>
    public float Top
    {
        set
        {
            Y = value;
            _fabric.Size = new(Across, value);
        }
    }

    /// <summary>Comes up from below.</summary>
    public void Enter()
    {
        _hanging.Y = -Below;
        _moving = Tween.MoveY(_hanging, 0, .5f).Ease(Ease.OutBack);
    }

    /// <summary>Swallows something.</summary>
    public void Gulp()
    {
        _moving?.Complete();
        // What it carries only moves: letters and blocks are dear to draw in ever new sizes.
        _moving = new Sequence().Join(Tween.PunchScale(_picture, new Vector2(.02f, -.03f), .45f, 7)).Join(Tween.PunchPosition(_hanging, new(0, -12), .45f, 7));
    }

    void IPressHandler.OnPress(Pointer pointer)
    {
        DefaultSoundConfig.PlaySound("Sound_Gear_Place_Cloth", pitch: ViewRng.Range(.8f, .9f));
        Gulp();
    }

    void IPressHandler.OnRelease(Pointer pointer) { }
}
