/*
 * Shows how much gold has landed in a gold cave by following the GoldCaveGoldCoin counter, and
 * trades places with the run's purse whenever the world switches between packing and fighting.
 * Instance lets GoldCaveGameplayData aim its flying coins here and play the impact.
 */
using Game.Combat;

namespace Game.EventDungeon;

/// <summary>The gold that was shaken out of a gold cave. In fights it takes the place of the run's own, which buys nothing there.</summary>
public sealed class GoldCaveCoinBar : GoldBar
{
    static GoldCaveCoinBar() => Engine.Changed += static () => Instance = null;

    public static GoldCaveCoinBar? Instance { get; private set; }

    public required UiObject Purse { get; init; }

    UiObject View => (UiObject)Object;

    protected override int GetAutoUpdateValue() => Globals.PlayerInfo.GoldCaveGoldCoin.Value;
    /// <summary>
    /// Left empty because this number follows the counter through OnValueChange, not the player's
    /// resources.
    /// </summary>
    protected override void ListenRewardChanged(OwnedResourceEntity resource, int change) { }

    protected override void OnCreate()
    {
        Instance = this;
        Globals.PlayerInfo.GoldCaveGoldCoin.OnValueChanged += OnValueChange;
        base.OnCreate();
        ShowPurse(isPacking: true);
        if (Object.Scene!.Root.GetInChildren<WorldUI>() is { } world) world.OnMoveEvent += ShowPurse;
    }

    protected override void OnDestroy()
    {
        if (WorldUI.Instance is { } world) world.OnMoveEvent -= ShowPurse;
        Globals.PlayerInfo.GoldCaveGoldCoin.OnValueChanged -= OnValueChange;
        base.OnDestroy();
        // A newer bar may have taken Instance already, and the end of an older one must not clear
        // it.
        if (Instance == this) Instance = null;
    }

    void OnValueChange(int value) => _displayValue = GetAutoUpdateValue();

    void ShowPurse(bool isPacking) => (Purse.Active, View.Alpha) = (isPacking, isPacking ? 0 : 1);
}
