/*
 * Takes each boss through waiting, introduction and death. AddBoss makes it invulnerable, detaches
 * its own health bar and queues it; OnUpdate later hands it to CreateBossUi, which builds the wide
 * bar, listens for its death and plays the entrance. When a boss dies, OnBossDied clears its bar
 * away and, if no other lives, starts Win. The list holds bosses from AddBoss on, the dictionary
 * only those introduced and not yet fallen.
 */
namespace Game.Combat;

/// <summary>Introduces the bosses of a wave, shows their lives across the screen, and wins the wave when the last one falls.</summary>
public sealed class BossManager : Component
{
    const float BarDelay = 2, BarFade = .2f, BarEnd = .2f, KillingBlowTime = 1.3f;
    const int TutorialHits = 2;
    // The sword that Parcel brings ends the first chapter's boss.
    static readonly int[] TutorialSkills = [3700309, 370030901, 370030902, 370030903];

    readonly List<EnemyController> _bosses = [];
    readonly Dictionary<EnemyController, BossBar> _bossesDict = [];
    readonly Queue<EnemyController> _bossQueue = [];

    public static BossManager? Instance { get; private set; }

    /// <summary>
    /// A static reference would outlive a change of the engine, so it is dropped then.
    /// </summary>
    static BossManager() => Engine.Changed += static () => Instance = null;

    public required UiObject _bossUiContainer { get; init; }
    public required BossEntrance _bossAppearFeedback { get; init; }
    public required Spawner Spawner { get; init; }
    public required FightPhase FightPhase { get; init; }

    public void AddBoss(EnemyController boss)
    {
        // Until it has been introduced, nobody fells it, or makes it look like somebody else.
        boss.Unit.health.GodMode = true;
        if (boss.Unit.health.HealthBar is { } own)
        {
            if (own.Target is { } bar) bar.Active = false;
            own.Target = null;
            own.Hide();
        }
        _bosses.Add(boss);
        _bossQueue.Enqueue(boss);
    }

    /// <summary>
    /// Call AddBoss first: it detaches the old bar from the health, and this attaches the new one
    /// and initializes it again. The death handler is registered before the entrance starts.
    /// </summary>
    public void CreateBossUi(EnemyController boss)
    {
        var (health, bar) = (boss.Unit.health, new BossBar(Texts.Upper(boss.MonsterData.Name)));
        bar.Add(new Row(spacing: 8) { Anchor = Anchor.Bottom, Y = -54, Height = 50, Components = [new StatusImageListView(boss.Object.Require<StatusManager>(), 50)] });
        _bossUiContainer.Add(bar);
        if (health.HealthBar is { } own)
        {
            (own.AlwaysVisible, own.Target, own.HideDelay) = (true, bar, BarEnd);
            own.Initialize();
        }
        _bossesDict[boss] = bar;
        IDialogue.Current?.InvokeBossIntro();
        health.OnDie.Subscribe(_ => OnBossDied(boss)).RegisterTo(health.DestroyToken);
        _bossAppearFeedback.Play(boss);
        bar.Alpha = 0;
        Tween.Fade(bar, 1, BarFade).Delay(BarDelay);
        if (!Globals.IsEventDungeonCampaign && Globals.Campaign is { Index: <= 1 }) FallToTutorialSkill(health);
    }

    /// <summary>
    /// Counts only bosses with a bar, so one that still waits in the queue doesn't show here.
    /// </summary>
    public bool HasBoss => _bossesDict.Count > 0;

    /// <summary>Of the one that has most, 0 to 1; whole while none has come.</summary>
    public float LifeLeft => _bosses.Where(static boss => boss.Exists()).Select(static boss => boss.Unit.health.CurrentHP / boss.Unit.health.MaxHP).DefaultIfEmpty(1).Max();

    public bool AllBossDefeated()
    {
        // Destroyed bosses are removed first, so that their health is not asked. With no boss left
        // in the list the answer is true.
        _bosses.RemoveAll(static boss => !boss.Exists());
        return !_bosses.Exists(static boss => boss.Unit.health.IsAlive());
    }

    protected override void OnCreate() => Instance = this;

    protected override void OnUpdate()
    {
        // Takes at most one boss per frame. One that was destroyed while it waited is dropped
        // without an introduction.
        if (_bossQueue.TryDequeue(out var boss) && boss.Exists()) CreateBossUi(boss);
    }

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }

    static void FallToTutorialSkill(Health health)
    {
        // Each boss gets its own count, held by the handler below.
        var hits = 0;
        health.LostHpEvent.Subscribe(hit =>
        {
            // The order matters: only a hit by one of the listed skills reaches the counter. The
            // first such hit returns with 1 < 2, the second goes on and kills, provided the boss
            // still lives.
            if (hit.Source is not SimpleSkill skill || !TutorialSkills.Contains(skill.Data.Id) || ++hits < TutorialHits || !health.IsAlive()) return;
            health.SetDeadImmediatly(new() { Source = hit.Source, Damage = hit.Value, Position = hit.Position, FloatingTextScale = 1 });
        }).RegisterTo(health.DestroyToken);
    }

    void OnBossDied(EnemyController boss)
    {
        IDialogue.Current?.InvokeBossDefeated();
        if (Globals.GamePhase == GamePhase.Fight && AllBossDefeated())
        {
            // Who has fallen with the boss must rise first.
            if (Globals.GetPlayerUnit(1) is { Unit.health: { } hero } && hero.IsAlive()) FightPhase.Win();
            Run(Win);
        }
        _bossesDict.Remove(boss, out var bar);
        // The bar is taken out of the dictionary at once but stays on the screen for .4 seconds
        // more.
        bar?.Destroy(BarEnd + BarFade);
        boss.Unit.health.SetDamageFeedback(null);
        if (boss.Unit.Model is not { } model) return;
        var effect = Templates.Instantiate(KillingBlow.Template);
        effect.Position = boss.GetTargetPointPosition();
        Object.Scene!.Root.Add(effect);
        _ = effect.Require<KillingBlow>().Animate(model.Object, KillingBlowTime, SKColors.White, SKColors.Black);
    }

    async Task Win()
    {
        await Frame.Seconds(.3);
        // Spawning stops before the team is killed, so that nobody new arrives after it. The .6
        // seconds that follow leave time for the falls before the fight ends.
        Spawner.Stop();
        ListUnits.GetByTeam(Team.TeamB).KillAll();
        await Frame.Seconds(.6);
        FightPhase.SetEndImeddiately();
        Globals.Vibrate(HapticType.Success, .01f);
    }
}
