/*
 * Shows the run's gold with a displayed value that may lag behind the real one. A change of the
 * resource arrives in ListenRewardChanged, which either copies the new amount or starts coins for
 * a gain and a count-down for a loss. OnUpdate writes the displayed value to the label and, once
 * the delay after the last effect is over, sets it back to the real amount. Subclasses can swap
 * the resource, the listener and the coins through the virtual methods.
 */
namespace Game.Combat;

/// <summary>The run's gold. Gains fly to it as coins and count when the first one lands.</summary>
public class GoldBar : Component
{
    const int MostCoins = 10;
    const float AutoUpdateDelay = 2, LossTime = .3f, Scatter = .5f;

    protected int _displayValue;

    /// <summary>
    /// Until this time the displayed value belongs to the effects. Afterwards OnUpdate overwrites
    /// it each frame with the real amount.
    /// </summary>
    double _autoUpdateTime;
    int _shown = -1;
    Tween? _offTween;

    static GoldBar() => Engine.Changed += static () => SpawnPosition = default;

    /// <summary>Where the next coins come from, in the world.</summary>
    public static Vector2 SpawnPosition { get; set; }

    public required Label ValueText { get; init; }
    /// <summary>What the coins fly to.</summary>
    public required UiObject Icon { get; init; }
    /// <summary>The phase in which gains are seen to come.</summary>
    public GamePhase GamePhase { get; init; } = GamePhase.Prepare;
    public bool NoCreateVfx { get; init; }
    /// <summary>Losses are shown at once.</summary>
    public bool DontShowVFX { get; set; }

    public Vector2 CoinDestination => Camera.Main?.CanvasToWorld(Icon.Middle) ?? Vector2.Zero;
    protected virtual Vector2 CoinSpawnPosition => CoinDestination - new Vector2(0, 4);

    public static Pill Build() => Build(static (text, icon) => new GoldBar { ValueText = text, Icon = icon });

    public static Pill Build(Func<Label, UiObject, GoldBar> create)
    {
        var pill = new Pill("coin", "0") { Rect = new(860, 34, 192, 66) };
        pill.Add(create(pill.Label, pill.Icon));
        return pill;
    }

    public virtual void GainGoldWithFX(int amount)
    {
        if (amount < 0 && DontShowVFX)
        {
            _displayValue += amount;
            return;
        }
        // Each new effect pushes the catch-up 2 seconds ahead. Without this OnUpdate would show
        // the new total before the coins land.
        _autoUpdateTime = Time.Now + AutoUpdateDelay;
        if (amount < 0)
        {
            _offTween?.Kill();
            // Counts from what is shown now to the real amount. The end reads that amount again,
            // in case it has changed during the .3 seconds.
            _offTween = Tween.Value(_displayValue, GetAutoUpdateValue(), LossTime, value => _displayValue = (int)MathF.Round(value)).OnDone(() => _displayValue = GetAutoUpdateValue()).Link(this);
            return;
        }
        // One coin for each piece of gold, up to ten: 3 gold send 3 coins, 250 send 10. An amount
        // of 0 sends none.
        for (var i = 0; i < Math.Min(amount, MostCoins); i++)
            CreateCoinFX(amount, i, CoinDestination, SpawnPosition + new Vector2(ViewRng.Range(-Scatter, Scatter), ViewRng.Range(-Scatter, Scatter)));
    }

    public void PlayImpactFX()
    {
        // Finishes a punch that is still running, so that the next one starts from the icon's
        // resting size. The id pairs this bar with the method's name and so leaves other tweens
        // alone.
        Tween.Complete((this, nameof(PlayImpactFX)));
        Tween.PunchScale(Icon, .3f, .2f).Id((this, nameof(PlayImpactFX)));
    }

    protected virtual int GetAutoUpdateValue() => Globals.PlayerInfo.GetResource(ResourceId.CombatGold).Value;

    protected virtual void ListenRewardChanged(OwnedResourceEntity resource, int change)
    {
        if (resource.ResourceId != ResourceId.CombatGold) return;
        if (NoCreateVfx || Globals.GamePhase != GamePhase) _displayValue = resource.Value;
        else GainGoldWithFX(change);
        // Whoever has earned these has nothing to do with the next ones.
        if (!NoCreateVfx) SpawnPosition = CoinSpawnPosition;
    }

    /// <summary>
    /// Only the coin with index 0 carries a callback, and it adds the whole amount. If each coin
    /// did so, 250 gold in ten coins would count as 2500.
    /// </summary>
    protected virtual void CreateCoinFX(int amount, int index, Vector2 destination, Vector2 spawn) => CoinFX.Create(spawn, destination, index > 0 ? null : () =>
    {
        // The bar may be gone by the time the coin lands.
        if (!this.Exists()) return;
        _displayValue += amount;
        PlayImpactFX();
        DefaultSoundConfig.PlaySound("UI_Coin", cooldown: .12f, volume: .5f);
    });

    protected override void OnCreate()
    {
        _displayValue = GetAutoUpdateValue();
        Globals.PlayerInfo.OnResourceChangedEvent += ListenRewardChanged;
        if (!NoCreateVfx) SpawnPosition = CoinSpawnPosition;
    }

    protected override void OnUpdate()
    {
        if (Time.Now >= _autoUpdateTime) _displayValue = GetAutoUpdateValue();
        // The displayed value can dip below zero while losses and coins overlap; the label stays
        // at 0 then.
        var value = Math.Max(0, _displayValue);
        if (value == _shown) return;
        _shown = value;
        ValueText.Text = value.ToString("N0", Globals.Numbers);
    }

    protected override void OnDestroy()
    {
        Globals.PlayerInfo.OnResourceChangedEvent -= ListenRewardChanged;
        _offTween?.Kill();
    }
}
