/*
 * Asks whether the fallen hero gets up again, and lets a countdown answer no after five seconds.
 * Page builds the screen, and OnStart starts the countdown and shows the loot. An advert or ticket
 * goes through Revive, gems through ReviveWithGems, and both end in RevivePlayer; the No button
 * and the countdown end in CloseWithoutRevive. Each final answer must pass Decide, which lets only
 * the first through. While an advert is pending nothing is decided yet: the countdown is paused
 * and the buttons are locked, and GoOn undoes both.
 */
namespace Game.Combat;

/// <summary>The hero is down, and Parcel flies in with a heart: five seconds to take it. The first answer counts.</summary>
public class RevivePopup : Component
{
    const float Cooldown = 5;

    readonly ProgressBar _cooldownProgress = new(Tone.Coral, 1) { Anchor = Anchor.Stretch };
    readonly Button _reviveButton = new(Tone.Green) { Name = "Revive", Rect = new(60, 1074, 580, 186), Radius = 46 };
    /// <summary>
    /// The two lie on the same spot, and OnUpdate shows one of them at a time.
    /// </summary>
    readonly Button _reviveWithGemEnoughButton = ForGems(Tone.Gold), _reviveWithGemNotEnoghButton = ForGems(Tone.Slate);
    readonly Button _closeButton = new("REVIVE/No", Tone.Plum, Style.Caption with { Size = 38, Outline = 0 }) { Name = "No", Rect = new(390, 1300, 300, 84), Radius = 42 };
    readonly UiObject _lootPlace = new("Loot") { Anchor = Anchor.Stretch };
    Tween? _cooldownTween;
    /// <summary>
    /// Set only by Decide and not taken back: an answer is final.
    /// </summary>
    bool _isDecided;

    public static ResourceRequireData ReviveCost => GlobalConfigs.ReviveCost;

    internal static GameScreen Build() => new RevivePopup().Page(nameof(UINameType.Page_GameplayRevivePopup));

    protected GameScreen Page(string name)
    {
        _reviveButton.Add(new AdvertMark(112) { Anchor = Anchor.Left, X = 44 });
        _reviveButton.Add(BigButton.Words("REVIVE/GetUp", "REVIVE/Free", 84, 172));
        _reviveButton.OnClick = Revive;
        _reviveWithGemEnoughButton.OnClick = ReviveWithGems;
        // Too few gems only shake the button, and the countdown runs on.
        _reviveWithGemNotEnoghButton.OnClick = () => _reviveWithGemNotEnoghButton.DoFailureAnimation();
        _closeButton.OnClick = CloseWithoutRevive;
        return new ReviveScreen(name)
        {
            Components = [this],
            Children =
            [
                new Panel("Veil", Spotlight) { Anchor = Anchor.Stretch },
                new RunDesign
                {
                    Above = [new Ribbon("REVIVE/Title", Tone.Coral, Style.Title with { Size = 76 }) { Rect = new(160, 90, 760, 128) }, Countdown()],
                    Below =
                    [
                        Actors(), new Label("REVIVE/Full", Style.Caption with { Size = 44 }) { Anchor = Anchor.Top, Y = -996 },
                        _reviveButton, _reviveWithGemEnoughButton, _reviveWithGemNotEnoghButton, _closeButton, _lootPlace,
                    ],
                },
            ],
        };
    }

    protected virtual RewardPack GetLootRewards() => Globals.GenerateLootRewards();
    protected virtual string GetDefeatPage() => nameof(UINameType.Page_CombatDefeat);

    protected virtual void RevivePlayer()
    {
        // The page may be gone when the advert reports back, so that is checked before the answer
        // is used up.
        if (!this.Exists() || !Decide()) return;
        Player?.Revive();
        UINagivator.Instance?.Close(this);
        DefaultSoundConfig.PlaySound("Sound_Skill_Heal");
    }

    /// <summary>For an advert, or for a ticket.</summary>
    public void Revive()
    {
        if (_isDecided) return;
        // Paused rather than killed, since GoOn resumes it if no reward is earned. Decide is left
        // to RevivePlayer, because deciding here would make it refuse the reward.
        _cooldownTween?.Pause();
        SetInteractable(false);
        _reviveButton.DoSuccessAnimation().OnDone(() => AdvertOrTicket.Earn(AdsService.PLACEMENT_RW_GAMEPLAY_REVIVE, RevivePlayer, GoOn));
    }

    public void CloseWithoutRevive()
    {
        // Reached by a tap and by the end of the countdown, so whichever comes second does
        // nothing.
        if (!Decide()) return;
        _closeButton.DoSuccessAnimation().OnDone(() =>
        {
            UINagivator.Instance?.Close(this);
            // She goes on her own: this page won't be there any more.
            if (Player is { } player) player.Run(() => player.KickOut(GetDefeatPage()));
        });
    }

    protected override void OnStart()
    {
        // The bar itself carries the time: its shown value runs evenly to 0 in real seconds. From
        // 1, two seconds leave .6.
        _cooldownTween = Tween.To(_cooldownProgress, static bar => bar.Shown, static (bar, value) => bar.Shown = value, 0, Cooldown).Ease(Ease.Linear).Unscaled().OnDone(CloseWithoutRevive);
        // From 1586 the fabric reaches down to 2302, past the design's foot at 1920, so only its
        // upper part is seen.
        var bag = new BagFabric { Rect = new((Screen.Width - BagFabric.Across) / 2, BagFabric.ClosedTop, BagFabric.Across, 716) };
        var loot = new LootTable(GetLootRewards()) { Anchor = Anchor.Top, Y = -106 };
        bag.Add(loot);
        _lootPlace.Add(bag);
        // Counts the tiles, not the rewards: loot that has no picture to show reads as nothing
        // found.
        _lootPlace.Add(new HandleLabel(loot.Children.Count > 0 ? "REVIVE/Found" : "REVIVE/FoundNothing", BagFabric.ClosedTop));
        MusicPlayer.Instance.StepBack(Cooldown);
        TrackingServices.SendAdsRewardOffer(AdsService.PLACEMENT_RW_GAMEPLAY_REVIVE);
    }

    protected override void OnUpdate()
    {
        // Asked in every update, so that the buttons follow when the player's gems change while
        // the page is open.
        var isEnough = ReviveCost.IsEnough;
        (_reviveWithGemEnoughButton.Active, _reviveWithGemNotEnoghButton.Active) = (isEnough, !isEnough);
    }

    protected override void OnDestroy()
    {
        // A countdown that outlived the page would still call CloseWithoutRevive.
        _cooldownTween?.Kill();
        Player?.FadeKillingBow();
    }

    static PlayerUnit? Player => Globals.GetPlayerUnit(1).OrNull();

    void ReviveWithGems()
    {
        // Affordability is asked again at the tap, as the last update may be out of date. Paying
        // comes before reviving.
        if (_isDecided || !ReviveCost.IsEnough) return;
        ReviveCost.Cost(Globals.IsEventDungeonCampaign ? "dungeon_revive" : "campaign_revive");
        RevivePlayer();
    }

    /// <summary>An advert without a reward leaves the question open.</summary>
    void GoOn()
    {
        // Does nothing if an answer has been given or the page is gone; otherwise the countdown
        // goes on from where it was paused.
        if (_isDecided || !this.Exists()) return;
        SetInteractable(true);
        _cooldownTween?.Resume();
    }

    /// <summary>
    /// Returns true only to the first caller, and stops the countdown and locks the buttons for it.
    /// </summary>
    bool Decide()
    {
        if (_isDecided) return false;
        _isDecided = true;
        _cooldownTween?.Kill();
        SetInteractable(false);
        return true;
    }

    void SetInteractable(bool on)
    {
        foreach (var button in (Button[])[_reviveButton, _reviveWithGemEnoughButton, _reviveWithGemNotEnoghButton, _closeButton]) button.Interactable = on;
    }

    /// <summary>
    /// Static, because field initialisers call it and they can't use the instance. The price is
    /// written once, when the popup is constructed.
    /// </summary>
    static Button ForGems(Tone tone)
    {
        var price = new PriceTag(46);
        price.Show(ReviveCost);
        return new(tone) { Name = "ReviveForGems", Rect = new(670, 1086, 350, 162), Radius = 42, Children = [BigButton.Words("REVIVE/GetUp", 56, 20, price)] };
    }

    UiObject Countdown() => new("Countdown") { Rect = new(230, 276, 620, 44), Children = [_cooldownProgress, new Image("stopwatch", 96) { Anchor = Anchor.Left, Pivot = new(.5f) }] };

    static void Spotlight(SKCanvas c, SKRect box)
    {
        using (var dark = Paints.Vertical(0, box.Height, Palette.Hex("2B1750").Fade(.88f), Palette.Hex("4B1F7A").Fade(.93f), Palette.Night.Fade(.94f))) c.DrawRect(box, dark);
        // Measured from the foot, so the light stays with the actors in taller windows: 640
        // becomes 820 in one that is 2100 high.
        var y = RunDesign.Lower(640, box.Height);
        c.Glow(700, y, 640, Palette.Hex("FF7FA0").Fade(.8f), overDark: true);
        c.Rays(700, y, 1100, SKColors.White.Fade(.14f), 18);
    }

    static Stage Actors()
    {
        var hero = Stand(Figure.Build(Heroes.Picture("-hit"), 4.5f), 4.5f, new(-2.3f, .5f));
        // As the hero's child the stars go where the hero goes. They circle at 4.8, just above the
        // figure's height of 4.5.
        var stars = new SceneObject("Stars") { Components = [new CirclingStars()], Position = new(.35f, 4.8f) };
        hero.Add(stars);
        var parcel = Figure.Build("parcel", 4.4f);
        parcel.Position = new(2.3f, 3.4f);
        // Parcel drops from 3.4 to 1.9, and only then hovers without end between 1.9 and 2.1.
        Tween.Move(parcel, new(2.3f, 1.9f), .5f).Ease(Ease.OutBack).Unscaled().OnDone(() => Tween.MoveY(parcel, 2.1f, .9f).Ease(Ease.InOutSine).Loops(-1, backAndForth: true).Unscaled());
        // The heart takes the place of her package. It brings its own outline.
        if (parcel.Find("body/thing-3")?.Components.OfType<SpriteRenderer>().ToArray() is [var outline, var package])
            (outline.Enabled, package.Sprite, package.Size) = (false, Sprites.Get("red-heart", 230), new(0, 2.1f));
        return new Stage("Actors") { Rect = new(0, 320, Screen.Width, 660), Pivot = Anchor.Bottom, Children = [hero, parcel] };
    }

    static SceneObject Stand(SceneObject figure, float height, Vector2 at)
    {
        figure.Position = at;
        // The shadow is measured by the figure: 4.05 for a height of 4.5. Parcel doesn't go
        // through here and has none, as she flies.
        figure.Add(new GroundShadow(height * .9f));
        return figure;
    }

    /// <summary>The fight stays in sight below it.</summary>
    sealed class ReviveScreen(string name) : GameScreen(name)
    {
        public override bool ShowsBelow => true;
    }
}
