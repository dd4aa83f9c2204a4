/*
 * Shows the wave's number, a bar with the run's progress and the picture of the final boss.
 * OnStart looks up the boss, fills in the first values and subscribes to the player's actions;
 * entering a shop or starting a wave then leads to Refresh, which writes the text and lets the bar
 * glide on through UpdateProgressPercent. The subscription is kept in a field so that OnDestroy
 * can end it.
 */
namespace Game.Combat;

/// <summary>Which wave it is, how far the run has come, and who waits at its end.</summary>
public class LevelProgressBar : Component
{
    readonly Label _waveTxt = new("", Style.Number with { Size = 42 }) { Rect = new(30, 4, 284, 52), Wraps = false };
    readonly UiObject _progress;
    readonly Image _boss = new(null, 92) { Rect = new(328, -6, 92, 92) };
    IDisposable? _listening;
    float _share;

    LevelProgressBar() => _progress = new("Progress", DrawProgress) { Rect = new(36, 56, 318, 14) };

    public static UiObject Build()
    {
        var bar = new LevelProgressBar();
        return new("Wave", static (c, box) => c.Block(box, Tone.Plum, 42, 5, 5)) { Rect = new(330, 26, 420, 84), Components = [bar], Children = [bar._waveTxt, bar._progress, bar._boss] };
    }

    /// <summary>The share of the run that is behind the player, waves and parts of them.</summary>
    public void UpdateProgressPercent(float percent)
    {
        // Only one glide may run at a time. The next one starts from _share, the value now on
        // screen, so the bar doesn't jump when it is interrupted.
        Tween.Kill(this);
        Tween.Value(_share, percent, .2f, share =>
        {
            _share = share;
            _progress.Redraw();
        }).Id(this).Link(this);
    }

    protected override void OnStart()
    {
        // The boss is looked for in the last wave only. The key stays null without a campaign,
        // without waves, or when no monster there has a boss bar.
        _boss.Key = Globals.GetCurrentCampaign()?.LevelDatas is { Length: > 0 } waves ? BossOf(waves[^1]) : null;
        // Nobody waits: the room is theirs.
        if (_boss.Key is null) (_waveTxt.Rect, _progress.Rect) = (new(30, 4, 360, 52), new(36, 56, 348, 14));
        Refresh();
        _listening = PlayerActionEvent.PlayerActionObserver.Where(static action => action.EventType is PlayerActionEventType.EnterBuffShop or PlayerActionEventType.EnterShop or PlayerActionEventType.StartWave).Subscribe(_ => Refresh());
    }

    protected override void OnDestroy() => _listening?.Dispose();

    /// <summary>A dot for every wave with traits, a large one where there are several picks.</summary>
    void DrawProgress(SKCanvas c, SKRect box)
    {
        // Dots sit in the middle of their wave's stretch: with 10 waves on a width of 318 the
        // first is at 15.9, while the bar in that wave reaches 31.8, so the current wave's dot is
        // already covered.
        c.Bar(box, _share, Tone.Gold, 0);
        var waves = Globals.GetCurrentCampaign()?.LevelDatas ?? [];
        using var dot = Paints.Fill(SKColors.White.Fade(.85f));
        for (var i = 0; i < waves.Length; i++)
            if (waves[i].ShopData.Count is > 0 and var picks) c.DrawCircle(box.Left + box.Width * (i + .5f) / waves.Length, box.MidY, picks > 1 ? 5.5f : 3, dot);
    }

    void Refresh()
    {
        if (Globals.IsEventDungeonCampaign) _waveTxt.Text = Globals.GetCurrentCampaign()!.LocalizedName;
        else _waveTxt.Text = Texts.Compose(static () => $"{Texts.Get("BATTLE/Wave")} {Globals.Wave + 1}<size=32><color=#CDB4DC> /{Globals.LevelCount}</color></size>");
        // Globals.Wave counts from zero and the current wave counts as reached: Wave 4 of 20 gives
        // 5 / 20 = .25. Without levels the bar stays empty instead of dividing by zero.
        UpdateProgressPercent(Globals.LevelCount > 0 ? (Globals.Wave + 1f) / Globals.LevelCount : 0);
    }

    static string? BossOf(LevelData wave) => Database.AllSpawns[wave.SpawnId].Select(static spawn => spawn.GetMonsterData()).FirstOrDefault(static monster => monster.HasBossBar)?.ModelPath;
}
