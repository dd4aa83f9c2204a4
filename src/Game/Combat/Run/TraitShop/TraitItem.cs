/*
 * Runs the draw of one offered trait, from hidden card to activated buff. Build makes an inactive
 * place, Initialize fills the card, and DoAppearAnim starts, after a delay, the clip for the
 * trait's rarity or the short one. The clips only name events, which come back through
 * OnAnimationEvent to roll the icon, climb the frame, settle on the result and at last make the
 * card interactable. A skip starts the short clip, which passes through the same StopRolling and
 * EnableButtonInteract. Take then tells the listeners and activates the buff.
 */
namespace Game.Combat;

/// <summary>A trait on offer. It is drawn like a lot: its frame climbs from rarity to rarity, then the card can be taken.</summary>
public class TraitItem : Component
{
    const string Deal = "Deal", DealAtOnce = "DealAtOnce";
    const float IconTime = .06f;
    /// <summary>
    /// Indexed by the rarity's number, so the order must follow Rarity. Some keys are spelled
    /// unlike the enum's names, so ChangeFrame searches this array instead of parsing the key.
    /// </summary>
    static readonly string[] FrameKeys = ["Common", "UnCommon", "Rare", "Epic", "Legend", "Mystic"];

    readonly TraitCard _card = new() { Anchor = Anchor.Center };
    readonly Animator _traitAnim;
    Unit _player = null!;
    BuffData _buffData = null!;
    Rarity _toTier;
    /// <summary>
    /// _isDealt is set once a clip has started, and keeps the delayed start in NewAppearAnim from
    /// playing over a skip.
    /// </summary>
    bool _rolls, _isDealt;
    double _nextIcon;

    protected TraitItem()
    {
        _traitAnim = new([.. FrameKeys.Select((_, tier) => Roll((Rarity)tier)), AtOnce()]);
        _traitAnim.Happened += OnAnimationEvent;
        _card.Add(_traitAnim);
        _card.OnClick = () => Take();
    }

    /// <summary>
    /// The event is static and would carry its listeners along, so they are dropped at
    /// Engine.Changed.
    /// </summary>
    static TraitItem() => Engine.Changed += static () => onGet = null;

    /// <summary>One was taken.</summary>
    public static event Action<TraitItem>? onGet;

    /// <summary>Before the trait begins to act.</summary>
    public Action<TraitItem>? OnGetCallback { get; init; }
    /// <summary>After it has begun to.</summary>
    public Action<TraitItem>? OnTakenCallback { get; init; }
    public Action? TriggerLegendVFXAction { get; set; }
    /// <summary>For the whirr of all cards together.</summary>
    public AudioSource? LoopAudioSource { get; init; }

    public BuffData BuffData => _buffData;
    public Image IconImage => _card.Icon;
    protected TraitCard Card => _card;
    /// <summary>
    /// The card's own state is the record: false from NewAppearAnim until the clip's
    /// EnableButtonInteract, and false again after Lock.
    /// </summary>
    public bool FinishedAnimation => _card.Interactable;

    /// <summary>A place in the row of cards.</summary>
    public static UiObject Build(Action<TraitItem> onGet, Action<TraitItem> onTaken, AudioSource loop) =>
        new TraitItem { OnGetCallback = onGet, OnTakenCallback = onTaken, LoopAudioSource = loop }.Place();

    protected UiObject Place() => new(nameof(TraitItem)) { Size = new(TraitCard.CardWidth, TraitCard.CardHeight), Active = false, Children = [_card], Components = [this] };

    /// <summary>
    /// Must run before DoAppearAnim and Take, which read _buffData and _player.
    /// </summary>
    public virtual void Initialize(BuffData buffData, Unit player)
    {
        Log.Info($"Buff data initialize: {buffData.Id} {buffData.Rarity}");
        (_buffData, _player) = (buffData, player);
        _card.Icon.Key = buffData.IconName;
        _card.ShowRarity(buffData.Rarity);
        _card.NameText.Text = Texts.Upper(buffData.LocalizedName);
        _card.DescriptionText.Text = buffData.LocalizedDescription;
        var levels = Database.AllBuffs.Values.Count(other => other.GroupId == buffData.GroupId);
        _card.Level.Active = levels > 1;
        _card.LevelText.Text = "BATTLEBUFF/Level";
        // Levels count from 0, so level 0 in a group of three gives 1 and 3.
        _card.LevelText.Values = [buffData.Level + 1, levels];
        UpdateEffectedGearCount();
    }

    /// <param name="delay">Until the first frame shows.</param>
    public void DoAppearAnim(float delay) => NewAppearAnim(_buffData.Rarity, delay);

    /// <summary>Shows the result at once.</summary>
    public void SkipAnimation()
    {
        if (FinishedAnimation) return;
        Log.Info("Skip animation");
        Start(DealAtOnce);
    }

    public void Lock() => _card.Interactable = false;

    /// <summary>Does what a tap on the card does.</summary>
    public virtual void Take()
    {
        OnGetCallback?.Invoke(this);
        onGet?.Invoke(this);
        _buffData.Activate(_player);
        if (_buffData.SelectedSfx is { } sound) DefaultSoundConfig.PlaySound(sound);
        OnTakenCallback?.Invoke(this);
    }

    protected override void OnCreate() => PlayerInfo.OnSkipRollAnimationChanged += OnSkipChanged;
    protected override void OnDestroy() => PlayerInfo.OnSkipRollAnimationChanged -= OnSkipChanged;

    protected override void OnUpdate()
    {
        if (!_rolls || Time.Now < _nextIcon) return;
        _nextIcon = Time.Now + IconTime;
        if (Database.AllBuffs.Count > 0) _card.Icon.Key = Database.AllBuffs.Values.ElementAt(ViewRng.Range(0, Database.AllBuffs.Count)).IconName;
    }

    protected override void OnDisable() => LoopAudioSource?.Stop();

    void NewAppearAnim(Rarity toTier, float delay)
    {
        _toTier = toTier;
        _card.Interactable = false;
        // Zero scale hides the card until the clip's Pop track takes over. The words stay clear
        // until StopRolling fades them in.
        _card.Scale = Vector2.Zero;
        _card.Words.Alpha = 0;
        _isDealt = false;
        ((UiObject)Object).Alpha = 1;
        // Read once, before the wait. If skipping is switched on meanwhile, OnSkipChanged starts
        // the short clip and _isDealt holds back the later start.
        var skip = BuffRollSkipHandler.IsSkipBuffRollAnimation();
        RunWhileActive(async () =>
        {
            if (delay > 0) await Frame.Seconds(delay);
            // A tap may have been faster.
            if (!_isDealt) Start(skip ? DealAtOnce : Deal + (int)_toTier);
        });
    }

    void Start(string clip)
    {
        _isDealt = true;
        _traitAnim.Play(clip);
    }

    void OnSkipChanged(bool isSkip, bool isEventDungeonCampaign)
    {
        // The setting is told apart for dungeon and campaign, so only a change for the mode being
        // played counts.
        if (isSkip && isEventDungeonCampaign == Globals.IsEventDungeonCampaign && Object.Active) SkipAnimation();
    }

    void OnAnimationEvent(string name, string argument)
    {
        switch (name)
        {
            case nameof(PlayLoopAudio): PlayLoopAudio(); break;
            case nameof(CheckSkipRare): CheckSkipRare(); break;
            case nameof(ChangeFrame): ChangeFrame(argument); break;
            case nameof(StopRolling): StopRolling(); break;
            case nameof(EnableButtonInteract): EnableButtonInteract(); break;
        }
    }

    void PlayLoopAudio()
    {
        _rolls = true;
        // The source can be shared by several cards: the first to roll starts it, and the others
        // find it alive and leave it running.
        if (LoopAudioSource is { Voice.IsAlive: false } source && DefaultSoundConfig.GetSound("UI_Trait_Roll_Loop") is { } clip) source.Play(clip);
    }

    /// <summary>Long climbs begin higher.</summary>
    void CheckSkipRare() => _card.Frame = _toTier switch { Rarity.Common => Rarity.Common, < Rarity.Legendary => Rarity.Uncommon, _ => Rarity.Rare };

    /// <summary>
    /// An unknown key gives index -1, which is raised to 0, the first rarity. The punch before is
    /// completed first, so the tilts don't add up.
    /// </summary>
    void ChangeFrame(string frameKey)
    {
        _card.Frame = (Rarity)Math.Max(0, Array.IndexOf(FrameKeys, frameKey));
        Tween.Complete((this, nameof(ChangeFrame)));
        Tween.PunchRotation(_card, 3, .16f).Id((this, nameof(ChangeFrame)));
    }

    /// <summary>
    /// Sets frame and icon to the real result whatever was shown before, so the short clip can call
    /// it without any roll.
    /// </summary>
    void StopRolling()
    {
        _rolls = false;
        LoopAudioSource?.Stop();
        _card.Frame = _toTier;
        _card.Icon.Key = _buffData.IconName;
        Tween.Complete(_card.Icon);
        Tween.PunchScale(_card.Icon, .3f, .22f);
        Tween.Fade(_card.Words, 1, .14f);
        if (_toTier >= Rarity.Legendary) TriggerLegendVFXAction?.Invoke();
    }

    void EnableButtonInteract() => _card.Interactable = true;

    void UpdateEffectedGearCount()
    {
        var count = Gear.AllGears.Count(gear => gear.InBag && gear.IsHelpedBy(_buffData));
        _card.EffectedGears.Active = count > 0;
        _card.EffectedText.Text = "BATTLEBUFF/Title_EffectedGears";
        _card.EffectedText.Values = [count];
    }

    // ---- clips ----

    static Clip Roll(Rarity tier)
    {
        const float first = .26f, step = .17f;
        // Must match CheckSkipRare, which sets the frame at time 0. Epic begins at Uncommon: Rare
        // comes at .26, Epic at .43, the stop at .60 and the button at .70, in a clip of .76.
        // Legendary begins at Rare and so stops at .60 too.
        var begin = tier switch { Rarity.Common => Rarity.Common, < Rarity.Legendary => Rarity.Uncommon, _ => Rarity.Rare };
        var stop = first + (tier - begin) * step;
        var clip = new Clip(Deal + (int)tier, stop + .16f, Pop())
        {
            new ClipEvent(0, nameof(CheckSkipRare)), new ClipEvent(0, nameof(PlayLoopAudio)),
            new ClipEvent(stop, nameof(StopRolling)), new ClipEvent(stop + .1f, nameof(EnableButtonInteract)),
        };
        for (var frame = begin + 1; frame <= tier; frame++) clip.Add(new ClipEvent(first + (frame - begin - 1) * step, nameof(ChangeFrame), FrameKeys[(int)frame]));
        return clip;
    }

    static Clip AtOnce() => new(DealAtOnce, .2f, Pop()) { new ClipEvent(0, nameof(StopRolling)), new ClipEvent(.08f, nameof(EnableButtonInteract)) };

    /// <summary>
    /// Grows from half size to 1.08 and settles at 1 after .18, which fits even into the short clip
    /// of .2.
    /// </summary>
    static ClipTrack Pop() => ClipTrack.Scale("", new Curve((0, .5f), (.1f, 1.08f), (.18f, 1)));
}
