/*
 * Fades a red rim over the screen in when the hero's health falls below the threshold during a
 * fight, and out again when either no longer holds. OnStart fetches the health once; OnUpdate
 * tests it and starts a tween only when the answer changes.
 */
namespace Game.Combat;

/// <summary>The edge of the screen glows red while the hero is nearly beaten.</summary>
public class LowHpNotifyUI : Component
{
    const float WarningThreshold = .3f, FadeTime = .2f;

    Health? _playerHealth;
    bool _isWarning;

    UiObject Warning => (UiObject)Object;

    public static UiObject Build() => new("LowHp", static (c, box) =>
    {
        using var red = Paints.Radial(new(box.MidX, box.MidY), box.Height * .62f, Palette.Coral.Fade(0), Palette.Coral.Fade(0), Palette.CoralDeep.Fade(.62f));
        c.DrawRect(box, red);
    })
    { Anchor = Anchor.Stretch, Alpha = 0, TakesHits = false, Components = [new LowHpNotifyUI()] };

    protected override void OnStart() => _playerHealth = Globals.GetPlayerUnit(1)?.Unit.health;

    protected override void OnUpdate()
    {
        if (!_playerHealth.Exists()) return;
        // Another phase counts as not low, so the glow also goes when the fight ends with a weak
        // hero.
        var isLow = Globals.GamePhase == GamePhase.Fight && _playerHealth.CurrentHP / _playerHealth.MaxHP < WarningThreshold;
        // Without this the fade would be killed and begun anew in every update.
        if (isLow == _isWarning) return;
        _isWarning = isLow;
        Tween.Kill(this);
        Tween.To(Warning, static ui => ui.Alpha, static (ui, alpha) => ui.Alpha = alpha, isLow ? 1 : 0, FadeTime).Id(this);
    }
}
