namespace Game.Combat;

/// <summary>Brings the packing table in and out: between waves it fills the screen, in a fight only the bag's upper edge shows.</summary>
public class WorldUI : Component
{
    const float BackgroundShift = -19.6f, SeatShift = 8;
    const float OpenTime = .5f, CloseTime = .7f, FadeTime = .2f, PeekTime = .3f;

    const string Above = "UI";

    Sequence _openBagSequence = null!, _closeBagSequence = null!;
    Tween? _peekBagSequence;
    bool _isLifted;
    float _currentBagPositionY, _initialBenchSlotX, _initialRecycleX, _initialBackgroundY;

    static WorldUI() => Engine.Changed += static () => Instance = null;

    public static WorldUI? Instance { get; private set; }

    public required SceneObject Bag { get; init; }
    /// <summary>What closes over the gears while the bag hangs at the hero's side.</summary>
    public required Renderer Lid { get; init; }
    /// <summary>Everything on the canvas that belongs to packing. Others may add to it.</summary>
    public required UiObject BagUi { get; init; }
    /// <summary>Cloth and shelf.</summary>
    public required SceneObject BagBackground { get; init; }
    public required SceneObject BenchSlot { get; init; }
    public required SceneObject Recycle { get; init; }

    /// <summary>Shown in fights.</summary>
    public UiObject? ViewBagButton { get; init; }

    /// <summary>The bag begins to open, or to close for a fight. Peeks don't count.</summary>
    public event Action<bool>? OnMoveEvent;

    /// <summary>The player may pack: not while the bag opens. The scene begins with an open one.</summary>
    public bool IsBagReady { get; private set; } = true;

    // What lessons show, hide and point at.
    public SceneObject? StartButton { get; set; }
    public SceneObject? RerollBtn { get; set; }
    public SceneObject? BuySlotBtn { get; set; }
    public SceneObject? BuySlotBtnContent { get; set; }
    public SceneObject? GoldBar { get; set; }
    public SceneObject? PauseButton { get; set; }
    public SceneObject? SpeedUpButton { get; set; }

    public void OpenBag(Action? onDone)
    {
        IsBagReady = false;
        _openBagSequence.Restart();
        CallLater(.6f, () =>
        {
            IsBagReady = true;
            onDone?.Invoke();
        });
    }

    public void CloseBag(Action? onDone)
    {
        _closeBagSequence.Restart();
        CallLater(.55f, onDone);
    }

    /// <summary>Cloth, bench and bin make room for the fight.</summary>
    public void CloseBagCounter()
    {
        Tween.MoveY(BagBackground, _initialBackgroundY + BackgroundShift, .35f).Ease(Ease.InCubic).Id(this);
        Tween.MoveX(BenchSlot, _initialBenchSlotX - SeatShift, .3f).Ease(Ease.InCubic).Id(this);
        Tween.MoveX(Recycle, _initialRecycleX + SeatShift, .3f).Ease(Ease.InCubic).Id(this);
    }

    public Tween HideBagUi() => BagUi.HideWithTween(FadeTime);

    public void PeekBag() => Peek(0, isOpen: true);
    public void UnpeekBag() => Peek(_currentBagPositionY, isOpen: _currentBagPositionY == 0);

    public void ActiveBuyButton(bool value)
    {
        if (BuySlotBtnContent is { } content) content.Active = value;
    }

    protected override void OnCreate()
    {
        Instance = this;
        (_initialBackgroundY, _initialBenchSlotX, _initialRecycleX) = (BagBackground.Y, BenchSlot.X, Recycle.X);
        Lid.Opacity = 0;
        _openBagSequence = new Sequence()
            .Append(Tween.MoveY(Bag, 0, OpenTime).Ease(Ease.OutCubic))
            .Join(Tween.MoveY(BagBackground, _initialBackgroundY, OpenTime).Ease(Ease.OutCubic))
            .Join(FadeLid(0, FadeTime))
            .Then(() => BagUi.ShowWithTween(FadeTime))
            .Wait(FadeTime);
        _openBagSequence.Keep().OnStart(BeginOpening).OnDone(EndOpening).Link(this).Pause();
        _closeBagSequence = new Sequence()
            .Append(Tween.MoveY(Bag, BoardLayout.FightShift, CloseTime).Ease(Ease.InOutCubic))
            .Join(FadeLid(1, FadeTime));
        _closeBagSequence.Keep().OnDone(() => ShowViewButton(true)).OnStart(BeginClosing).Link(this).Pause();
    }

    protected override void OnDestroy()
    {
        Tween.Kill(this);
        _openBagSequence.Kill();
        _closeBagSequence.Kill();
        if (Instance == this) Instance = null;
    }

    void BeginOpening()
    {
        _closeBagSequence.Pause();
        _peekBagSequence?.Kill();
        Lift(false);
        Tween.Kill(this);
        (BenchSlot.X, Recycle.X) = (_initialBenchSlotX, _initialRecycleX);
        _currentBagPositionY = 0;
        ShowViewButton(false);
        OnMoveEvent?.Invoke(true);
    }

    void EndOpening()
    {
        if (Recycle.GetInChildren<RecyleDropArea>() is not { } bin) return;
        bin.UpdateChargeText();
        bin.ContinueProgress();
    }

    void BeginClosing()
    {
        _openBagSequence.Pause();
        HideBagUi();
        _currentBagPositionY = BoardLayout.FightShift;
        OnMoveEvent?.Invoke(false);
    }

    void ShowViewButton(bool show)
    {
        if (ViewBagButton is { } button) button.Active = show;
    }

    void Peek(float y, bool isOpen)
    {
        _peekBagSequence?.Kill();
        Lift(_currentBagPositionY != 0);
        _peekBagSequence = new Sequence().Append(Tween.MoveY(Bag, y, PeekTime)).Join(FadeLid(isOpen ? 0 : 1, PeekTime)).OnDone(() => Lift(isOpen && _isLifted));
    }

    /// <summary>Nothing that flies about in the fight hides what lies in the bag.</summary>
    void Lift(bool lift)
    {
        if (_isLifted == lift) return;
        _isLifted = lift;
        var (from, to) = lift ? (SortingLayers.Default, Above) : (Above, SortingLayers.Default);
        foreach (var part in Bag.GetAllInChildren<Renderer>(includeInactive: true))
            if (part.SortingLayer == from) part.SortingLayer = to;
        foreach (var gear in Bag.GetAllInChildren<DrawGroup>(includeInactive: true)) gear.SortingLayer = to;
    }

    Tween FadeLid(float opacity, float duration) => Tween.To(Lid, static lid => lid.Opacity, static (lid, value) => lid.Opacity = value, opacity, duration);

    // In real time: the fight may stand still while the bag moves.
    void CallLater(float seconds, Action? call)
    {
        if (call is null) return;
        Run(async () =>
        {
            await Frame.RealSeconds(seconds);
            call();
        });
    }
}
