/*
 * Listens to the casts of a gear's active skill and, for each one, puts a template on the
 * component's own object, shrinks it to nothing and destroys it.
 */
namespace Game.Combat;

/// <summary>Flashes on a floating gear while it casts.</summary>
public sealed class OrbitingVfx : Component
{
    IDisposable? _casts;
    SkillVfxData? _vfxData;

    public IReadOnlyList<SkillVfxData> SkillVfxList { get; init; } = [.. DataAsset.Get<Dictionary<int, SkillVfxData>>("CastFlashes").Values];
    public float VfxDuration { get; init; } = .4f;
    public Vector2 VfxOffset { get; init; }

    public void SetVfx(Gear gear)
    {
        // The old subscription goes first, so a gear without a skill, or without an entry in the
        // list, leaves no flash tied to the former gear.
        _casts?.Dispose();
        _casts = null;
        if (gear.ActiveSkill is not { } skill) return;
        _vfxData = SkillVfxList.FirstOrDefault(vfx => vfx.SkillId == skill.Data.Id);
        if (_vfxData is not null) _casts = skill.OnCast.Subscribe(PlaySkillVFX);
    }

    public void PlaySkillVFX(SkillCastData cast)
    {
        if (_vfxData is null || !Object.ActiveInHierarchy) return;
        var vfx = Templates.Instantiate(_vfxData.VfxTemplate, Object);
        (vfx.WorldPosition, vfx.WorldRotation, vfx.Scale) = (Object.WorldPosition + VfxOffset, 0, Vector2.One);
        Tween.Scale(vfx, 0, VfxDuration).OnDone(vfx.Destroy);
    }

    protected override void OnDestroy() => _casts?.Dispose();
}
