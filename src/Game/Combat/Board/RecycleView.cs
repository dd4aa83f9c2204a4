/*
 * Draws the bin and holds no rules of its own: RecyleDropArea calls the Show methods and sets
 * Progress, and this turns them into texts, colours and redraws. Setters compare with what is
 * shown already where a repeat would cost a redraw or raise an event again. ShowPremium has to
 * come before ShowCharges, which reads the premium state to decide whether the bin sleeps.
 */
namespace Game.Combat;

/// <summary>How the bin looks: its bar, what is in it, and how often it still pays.</summary>
public class RecycleView : Component
{
    /// <summary>Above the gear that hovers there.</summary>
    const int PreviewOrder = 700;

    static readonly SKRect BarBox = Painter.Around(0, 0, 132, 20);

    readonly SeatArt _seat = new(Tone.Slate, Palette.SlateDeep);
    readonly UsesArt _uses = new();
    readonly ShapeRenderer _bar;
    readonly WorldText _caption = new("", Style.Caption with { Size = 34 }) { Order = BoardLayout.SeatOrder + 3 };
    readonly WorldText _preview = new("", Style.Caption with { Size = 56, Color = Palette.GreenLight }) { Order = PreviewOrder };
    readonly SpriteRenderer _basket = new() { Order = BoardLayout.SeatOrder + 1, Height = .92f };
    readonly SceneObject _glow = new("Hover") { Active = false }, _sparks = new("Busy") { Active = false, Components = [new Particles("Embers") { Order = BoardLayout.SeatOrder + 2 }] };
    /// <summary>
    /// NaN stands for no preview, so that one float can hold both cases.
    /// </summary>
    float _progress, _shownPreview = float.NaN;
    bool _isPremium;
    /// <summary>
    /// Null until the first ShowCharges, so that the first call raises one of the two events
    /// whichever state it finds.
    /// </summary>
    bool? _wasSleeping;

    public RecycleView()
    {
        // The drawing reads _progress anew at each redraw, which is why the Progress setter has to
        // ask for one.
        _bar = new(BarBox.Grow(8), c => c.Bar(BarBox, _progress, Tone.Green)) { Order = BoardLayout.SeatOrder + 2 };
        _glow.Add(new ShapeRenderer(Painter.Around(0, 0, 320, 320), static c => c.Glow(0, 0, 150, Palette.GoldLight.Fade(.9f), overDark: true)) { Order = BoardLayout.SeatOrder - 1 });
        Model = new("Model")
        {
            Components = [_seat.Renderer],
            Children =
            [
                _glow, _sparks,
                new("Basket") { Y = .2f, Components = [_basket] },
                new("Bar") { Y = -.48f, Components = [_bar] },
            ],
        };
    }

    /// <summary>Jumps when a level is full.</summary>
    public SceneObject Model { get; }
    /// <summary>A full bar waits, and only an advert brings uses back.</summary>
    public RefillButton? RefillButton { get; set; }
    /// <summary>There while the seat is.</summary>
    public UiObject? UsesHint { get; set; }
    public event Action? OnDefaultEvent, OnSleepEvent;

    /// <summary>How full the bar looks.</summary>
    public float Progress
    {
        get => _progress;
        set
        {
            if (_progress == value) return;
            _progress = value;
            _bar.Redraw();
        }
    }

    internal IEnumerable<SceneObject> Parts =>
    [
        Model,
        new("Uses") { Position = BoardLayout.UsesPlace, Components = [_uses.Renderer] },
        new("Caption") { Y = -1.4f, Components = [_caption] },
        new("Preview") { Position = new(-1, .95f), Components = [_preview] },
    ];

    /// <summary>
    /// The count turns reddish only when it waits and lies above the target: 12.5 of 10 is
    /// coloured, exactly 10 of 10 is not.
    /// </summary>
    public void ShowValue(float value, float target, bool isWaiting)
    {
        var count = value.ToString("0.#", Globals.Numbers);
        if (isWaiting && value > target) count = $"<color=#FF9078>{count}</color>";
        _caption.Text = Texts.Get("BATTLE/Bin", $"{count}/{target.ToString("0.#", Globals.Numbers)}");
    }

    public void ShowCharges(int remain, bool isFull)
    {
        // A premium bin doesn't sleep, even with no charges left.
        var isSleeping = remain <= 0 && !_isPremium;
        // The refill is offered only when the charges are spent and a full bar waits for one. With
        // charges spent and the bar half full, the bin sleeps without an offer.
        RefillButton?.Show(isSleeping && isFull, RecyleDropArea.GetRewardedCharges());
        _uses.Show(_isPremium ? null : remain, isSleeping);
        _basket.Sprite = Sprites.Get("wastebasket", _basket.Height * Camera.CanvasUnits);
        _basket.Opacity = isSleeping ? .55f : 1;
        // The events tell of a change between awake and asleep, not of each new count.
        if (isSleeping == _wasSleeping) return;
        _wasSleeping = isSleeping;
        (isSleeping ? OnSleepEvent : OnDefaultEvent)?.Invoke();
    }

    /// <summary>
    /// Changes only the stored state and the seat's tone. Uses, basket and refill button follow
    /// with the next ShowCharges.
    /// </summary>
    public void ShowPremium(bool isPremium)
    {
        _isPremium = isPremium;
        _seat.Tone = isPremium ? Tone.Gold : Tone.Slate;
    }

    public void ShowPreview(float? value)
    {
        var wanted = value ?? float.NaN;
        // Equals takes two NaNs as equal, where == would not; with == an empty preview would be
        // written again in each frame.
        if (wanted.Equals(_shownPreview)) return;
        _shownPreview = wanted;
        _preview.Text = value is null ? "" : "+" + wanted.ToString("0.#", Globals.Numbers);
    }

    protected override void OnEnable() => ShowHint(true);
    protected override void OnDisable() => ShowHint(false);

    void ShowHint(bool show)
    {
        if (UsesHint is { } hint) hint.Active = show;
    }

    public void ShowHover(bool show) => _glow.Active = show;
    public void ShowBusy(bool show) => _sparks.Active = show;
}
