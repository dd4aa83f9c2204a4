namespace Game.Combat;

/// <summary>The dome around the hero, for as long as there is a shield. It bursts with the last of it.</summary>
public sealed class ShieldView : Component
{
    public const string Name = "VFX Shield Hit";
    const float Burst = .2f;

    Tween? _hiding;

    /// <summary>Grows out and fades when the shield breaks.</summary>
    public void Follow(float shield)
    {
        if (shield > 0)
        {
            if (_hiding is not null)
            {
                _hiding.Kill();
                _hiding = null;
                Object.Active = false;
            }
            Object.Scale = Vector2.One;
            SetOpacity(1);
            Object.Active = true;
            return;
        }
        if (_hiding is not null || !Object.Active) return;
        Tween.Scale(Object, 1.25f, Burst).Ease(Ease.OutCubic).Id(this);
        _hiding = Tween.Value(1, 0, Burst, SetOpacity).OnDone(() =>
        {
            _hiding = null;
            Object.Active = false;
        });
    }

    protected override void OnDestroy() => _hiding?.Kill();

    void SetOpacity(float opacity)
    {
        foreach (var renderer in Object.GetAllInChildren<Renderer>(includeInactive: true)) renderer.Opacity = opacity;
    }
}
