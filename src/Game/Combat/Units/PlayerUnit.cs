namespace Game.Combat;

/// <summary>The hero of a run: carries the player's stats, and knows what follows a defeat.</summary>
public class PlayerUnit : Component, IStatOwner
{
    /// <summary>World units, as she stands in a fight.</summary>
    public const float Height = 3.84f;

    // The first chapter's story needs her.
    const int SafeChapters = 1;
    // How hard a blow of her gears is felt when she strikes along: a quarter of a life.
    const float Strong = .8f;

    int _reviveCount;
    KillingBlow? _killingBowFx;

    public int Id => Unit.Id;
    public Unit Unit => Object.Require<Unit>();
    public IStatHolder StatHolder => Unit.StatHolder;
    /// <summary>Revives allowed in a run.</summary>
    public int MaxRevive { get; init; } = 1;
    /// <summary>Real seconds from her fall to the question what now.</summary>
    public float DelayWhenDeath { get; init; } = 1;
    public SceneObject? KillingBlowPosition { get; init; }
    public FeedbackPlayer? KickOutFeedback => Object.Find("KickOutFeedback")?.Get<FeedbackPlayer>();
    /// <summary>What flies off the field in the end.</summary>
    public SceneObject? KickOutTransform { get; init; }

    protected virtual string GetRevivePopupPage() => nameof(UINameType.Page_GameplayRevivePopup);
    protected virtual string GetDefeatPage() => nameof(UINameType.Page_CombatDefeat);

    /// <summary>Her feet are at the object's place.</summary>
    public static SceneObject Build() => Build(static (figure, place) => new PlayerUnit { KickOutTransform = figure, KillingBlowPosition = place });

    /// <param name="create">Makes the component, of whatever kind, from her figure and the place of the last blow.</param>
    public static SceneObject Build(Func<SceneObject, SceneObject, PlayerUnit> create)
    {
        var figure = HeroModel.Build(Height);
        var middle = figure.Find("Center")!;
        var block = new SceneObject("BlockFeedback") { new FeedbackPlayer { new TweenStep(static (player, _) => Tween.PunchScale(player.Object, .06f, .2f)) { Duration = .2f } } };
        block.Add(ShieldDome.Build(figure.Require<HeroModel>().Size));
        // Beside her, or they would hide how she takes it.
        var healed = new SceneObject("Healed") { Position = new(-1.4f, Height * .9f) };
        FeedbackPlayer relief = Glow(figure, Palette.Hex("8BE04E")), cover = Glow(figure, Palette.Hex("6FC8FF")), drained = new() { new PuffStep("Drained") { Duration = .5f } };
        var health = new Health { FillAtStart = false, HealTextPoint = healed, FloatingTextOffset = new(0, -.5f), HealFeedback = relief, GainShieldFeedback = cover, LifestealFeedback = drained };
        health.SetDamageFeedback(figure.Find("HitFeedback")!.Require<FeedbackPlayer>());
        var head = new SceneObject("Head") { Y = Height };
        var unit = new SceneObject("Player")
        {
            Tag = "Player", Layer = Layers.Player,
            Components =
            [
                new UnitStats(), new Unit { team = Team.TeamA }, health, new BoxCollider { Offset = new(0, 1.7f), Size = new(1.9f, 3.2f) },
                new TargetPoint { Point = middle }, new StatusManager(), new AlimentVisual(), new StatusIconFXSpawner { OverridePosition = head }, new ModelScaleStatApplier { AutoAcquireModel = true }, create(figure, middle),
            ],
            Children = [figure, block, healed, head, new("HealFeedback") { relief }, new("GainShieldFeedback") { cover }, new("LifestealFeedback") { Y = Height / 2, Components = [drained] }, new("ReceiveItemFeedback") { new FeedbackPlayer { new PuffStep("Glint") } },
                new("KickOutFeedback") { new FeedbackPlayer { new PuffStep("Puff") { Offset = new(0, .4f) }, new CallStep(static () => DefaultSoundConfig.PlaySound("Sound_Skill_Throw")) } }, new("HpBarCanvas") { new UnitHealthBar { HasSmallBar = false, AlwaysVisible = true } }],
        };
        health.SetBlockFeedback(block.Require<FeedbackPlayer>());
        return unit;
    }

    /// <summary>She lights up for a moment, as strongly as she feels it.</summary>
    static FeedbackPlayer Glow(SceneObject figure, SKColor colour)
    {
        var light = new SceneObject("Glow");
        figure.Add(light);
        return new() { new HurtStep { Leaning = light, Reach = 0, Colour = colour, Model = figure.Require<HeroModel>() } };
    }

    public void SetId(int id) => Unit.Id = id;

    public void Revive()
    {
        Unit.health.Revive();
        _reviveCount++;
    }

    /// <summary>She leaves the field in a high arc; then the page of the defeat opens.</summary>
    public async Task KickOut(string defeatPage)
    {
        KickOutFeedback?.Play();
        if (KickOutTransform is { } figure)
        {
            _ = Tween.Jump(figure, figure.Position - new Vector2(10, 0), 3, 1, 1.2f).Link(this);
            _ = Tween.Rotate(figure, 360, .3f).Relative().Ease(Ease.Linear).Loops(-1).Link(this);
            await Frame.Seconds(1, DestroyToken);
        }
        await Open(defeatPage);
    }

    public void FadeKillingBow()
    {
        if (_killingBowFx.Exists()) _killingBowFx.FadeOut();
        _killingBowFx = null;
    }

    protected override void OnCreate()
    {
        if (Unit.health is not { } health) return;
        foreach (var stat in Globals.PlayerInfo.Stats) StatHolder.Set((StatName)stat.Id, new(stat));
        health.LinkStats(StatHolder.Get(StatName.MaxHealth), StatHolder.Get(StatName.MaxShield));
        health.OnDie.Subscribe(_ => Run(Fall));
        health.OnRevive.Subscribe(_ =>
        {
            Globals.PlayerAlive = true;
            Unit.Model?.PlayIdleAnimation();
        });
        Unit.DealDamageEvent.Subscribe(static blow =>
        {
            if ((blow.DamageData.Crit || blow.Target.Blow(blow.DamageData.Damage) >= Strong) && blow.Caster.Model is HeroModel hero) hero.StrikeAlong(blow.Target.Object.WorldPosition);
        });
        health.SetMaxCurrentHp();
        // Test runs want to know when she falls.
        health.CanNotBellow1 = Globals.PlayerInfo.GetMainCampaignProgress() <= SafeChapters && !Globals.AutoNextWaveIfDefeated;
    }

    protected override void OnStart() => Globals.PlayerAlive = true;

    async Task Fall()
    {
        if (Globals.AutoNextWaveIfDefeated)
        {
            Globals.NextCombatWave();
            await Frame.Next();
            await Frame.Next();
            Revive();
            return;
        }
        Globals.PlayerAlive = false;
        Globals.Vibrate(HapticType.Warning, .01f);
        Unit.Model?.PlayDieAnimation();
        var effect = Templates.Instantiate(KillingBlow.Template);
        effect.Position = (KillingBlowPosition ?? Object).WorldPosition;
        Scenes.Active.Add(effect);
        _killingBowFx = effect.Require<KillingBlow>();
        if (Unit.Model is { } model) _ = _killingBowFx.Animate(model.Object, -1, SKColors.Red, SKColors.Black);
        IDialogue.Current?.InvokeReviveAvailable(Globals.GetCurrentCampaign()?.Index ?? 0, Globals.Wave, MaxRevive - _reviveCount);
        await Frame.RealSeconds(DelayWhenDeath);
        if (_reviveCount < MaxRevive)
        {
            await Open(GetRevivePopupPage());
            return;
        }
        FadeKillingBow();
        await KickOut(GetDefeatPage());
    }

    /// <summary>While another page moves the screens take none, and she can't wait for ever.</summary>
    static async Task Open(string page)
    {
        if (UINagivator.Instance is not { } navigator) return;
        await Frame.Until(() => !navigator.Exists() || !navigator.PageContainers[0].IsInTransition);
        if (navigator.Exists()) navigator.Push(page);
    }
}
