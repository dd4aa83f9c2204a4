/*
 * Shows a milestone as a point label and, in Place above it, a gift with a locked, a claimable and
 * a claimed picture. Build is the only way to make one, since the constructor is private, and it
 * hangs both parts under one object. SetState then switches glow, claim button, label colour and
 * hop together, while RewardBubbleView decides whether the gift is shown and whether a tap on it
 * opens anything.
 */
namespace Game;

/// <summary>A milestone of a week: a gift on the shelf. It opens when it is ready, and a tap tells before what is inside.</summary>
public sealed class SevenDaysProgressItem : ProgressItem
{
    const float GiftSize = 104, ReadySize = 118;

    static readonly Look Ready = static (c, box) =>
    {
        c.Rays(box.MidX, box.MidY, 130, Palette.GoldLight.Fade(.55f), 14);
        c.Glow(box.MidX, box.MidY, 120, Palette.GoldLight.Fade(.9f));
    };

    readonly UiObject _gift = new("Gift") { Anchor = Anchor.Bottom, Size = new(RewardShelf.SlotSize) };
    readonly UiObject _glow = new("Ready", Ready) { Anchor = Anchor.Stretch, Overhang = 140 };
    readonly Button _showRewardButton = new() { Name = "Look", Anchor = Anchor.Stretch };

    SevenDaysProgressItem()
    {
        _pointText = new("", 48) { Anchor = Anchor.BottomRight, Pivot = new(.5f), Y = RewardShelf.BarFromFoot };
        _claimButton = new() { Name = "Take", Anchor = Anchor.Stretch };
        _lockedState = new Image("wrapped-gift", GiftSize) { Anchor = Anchor.Bottom, IsLifted = true };
        _claimableState = new Image("wrapped-gift", ReadySize) { Anchor = Anchor.Bottom, IsLifted = true };
        _claimedState = new("Taken")
        {
            Anchor = Anchor.Bottom, Size = new(GiftSize),
            Children = [new Image("wrapped-gift", GiftSize) { Overlay = Palette.Hex("4E3280").Fade(.62f) }, new UiObject("Tick", Style.Done) { Size = new(52), Y = -4 }],
        };
        foreach (var part in (UiObject[])[_lockedState, _claimableState, _claimedState]) _gift.Add(part);
        foreach (var part in (UiObject[])[_glow, _gift, _showRewardButton, _claimButton]) Place.Add(part);
    }

    /// <summary>Where its rewards stand: on the shelf, over its point of the bar.</summary>
    public UiObject Place { get; } = new("Place") { Anchor = Anchor.BottomRight, Pivot = Anchor.Bottom, Y = RewardShelf.BoardFromFoot, Size = new(RewardShelf.SlotSize) };
    public float ContentScale { get; private set; } = 1;

    /// <summary>Tells what is inside; null when that stands open on the shelf.</summary>
    public RewardBubbleView? RewardBubbleView
    {
        get;
        // One assignment stores the view and shows or hides the gift, so the two can't disagree.
        set => _gift.Active = (field = value) is not null;
    }

    /// <param name="share">How much of the bar is its own.</param>
    public static UiObject Build(float share)
    {
        var item = new SevenDaysProgressItem();
        return new("Milestone") { Size = new(share, RewardShelf.ShelfHeight), Components = [item], Children = [item.Place, item._pointText!] };
    }

    public override void SetContentScale(float value)
    {
        ContentScale = value;
        // Glow and buttons stretch with Place, but the gift has a fixed size and keeps it.
        Place.Size = new(RewardShelf.SlotSize * value);
    }

    public override void SetState(State state)
    {
        // The base goes first, as the IsClaimable() calls below must answer for the new state.
        base.SetState(state);
        _glow.Active = _claimButton!.Active = IsClaimable();
        _pointText!.Color = state == State.Locked ? Palette.GoldLight : Palette.GreenLight;
        Hop(_gift, IsClaimable());
    }

    public void SetShowRewardClickable(bool interactable) => _showRewardButton.Interactable = interactable;

    /// <summary>What is ready can't keep still.</summary>
    internal static void Hop(UiObject thing, bool isReady)
    {
        var id = (thing, nameof(Hop));
        // Already as wanted, hopping or still: leaving here keeps a repeated SetState from
        // restarting the jump.
        if (isReady == Tween.IsTweening(id)) return;
        Tween.Kill(id);
        // A killed tween can leave the thing in mid-air, so it goes back to its resting height,
        // which has to be 0.
        thing.Y = 0;
        if (isReady) Tween.MoveY(thing, 14, .32f).Ease(Ease.OutQuad).Loops(-1, backAndForth: true).Unscaled().Id(id);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _showRewardButton.OnClick += OnShowRewardButtonClicked;
    }

    /// <summary>
    /// Without a bubble view the arguments aren't evaluated either, so Data must be set only once
    /// there is a view.
    /// </summary>
    void OnShowRewardButtonClicked() => RewardBubbleView?.Show(Place, SevenDayProgressUI.RewardsOf(Data!), IsClaimed());
}
