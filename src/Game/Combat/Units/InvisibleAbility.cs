/*
 * SetInvisible starts two clocks. The fixed update counts down _invisibleTime and sets the unit's
 * Visible from it, while the late update counts down _colorTime and turns it into the alpha of the
 * model's colour.
 */
namespace Game.Combat;

/// <summary>Fades a unit's figure out and in again while nobody finds it.</summary>
public sealed class InvisibleAbility : Component
{
    float _invisibleTime, _duration, _colorTime = -99;
    Unit? _unit;

    public float FadeDuration { get; init; } = .2f;
    public float VisibleAlpha { get; init; } = 1;
    public float InvisibleAlpha { get; init; }
    public bool Invisible => _invisibleTime > 0;

    /// <summary>Anew before it has faded in, it stays faded.</summary>
    public void SetInvisible(float duration)
    {
        _duration = duration;
        // Restarting a clock that still runs would put share back to 1 and show the figure before
        // it fades again.
        if (_colorTime <= 0) _colorTime = duration + FadeDuration;
        _invisibleTime = duration;
    }

    protected override void OnStart() => _unit = Object.Get<Unit>();

    protected override void OnFixedUpdate()
    {
        if (_unit is null) return;
        _unit.Visible = !Invisible;
        _invisibleTime -= Time.Delta;
    }

    protected override void OnLateUpdate()
    {
        // Starting at -99, this also keeps the colour untouched until the first SetInvisible.
        if (_colorTime < -FadeDuration - 1) return;
        if (_unit?.Model is { } model)
        {
            // With a duration of 3 and a fade of .2, _colorTime falls from 3.2 to 3 while share
            // goes from 1 to 0. Invisibility ends near .2, share stays 0 until _colorTime passes
            // 0, and reaches 1 at -.2.
            var share = Math.Clamp((Invisible ? _colorTime - _duration : -_colorTime) / FadeDuration, 0, 1);
            model.SetColor(model.GetColor().Fade(InvisibleAlpha + (VisibleAlpha - InvisibleAlpha) * share));
        }
        _colorTime -= Time.Delta;
    }
}
