namespace Game.Combat.SkillSystem;

/// <summary>Runs the effects of a skill on what it hits, shows the hits, and takes back what can be taken back.</summary>
public class EffectController : Component
{
    readonly List<IEffect> _createdEffects = [];
    readonly Dictionary<string, HitVfx> _hitVfx = [];
    int _running;

    public EffectShareData EffectShareData { get; private set; } = new();
    public IReadOnlyList<EffectData> EffectDatas { get; private set; } = [];
    /// <summary>True within a hit: whatever happens now comes from this skill.</summary>
    public bool IsExecuting => _running > 0;

    public void Initialize(IReadOnlyList<EffectData> effectDatas)
    {
        EffectShareData = new();
        EffectDatas = effectDatas;
        _createdEffects.Clear();
        foreach (var effect in effectDatas)
            if (effect.HitVfxName != "" && !_hitVfx.ContainsKey(effect.HitVfxName)) _hitVfx[effect.HitVfxName] = new(Object, effect.HitVfxName);
    }

    public EffectData AddEffectData(EffectData effectData)
    {
        EffectDatas = [.. EffectDatas, effectData];
        return effectData;
    }

    /// <summary>The skill's own effects.</summary>
    public void Execute(IEffectTarget? target) => Execute(EffectDatas, target, _createdEffects);

    /// <param name="existingEffects">Gets what is created, so that it can be taken back later.</param>
    public void Execute(IReadOnlyList<EffectData> effectDatas, IEffectTarget? target, List<IEffect>? existingEffects)
    {
        _running++;
        try
        {
            for (var i = 0; i < effectDatas.Count; i++) Execute(effectDatas[i], target, existingEffects);
        }
        finally { _running--; }
    }

    public EffectCreationParams CreateEffectParam(EffectData effectData, IEffectTarget? target) => new()
    {
        Caster = EffectShareData.Caster,
        Gear = EffectShareData.Gear,
        EffectSource = EffectShareData.Skill,
        EffectData = effectData,
        Origin = GetOrigin(target),
        Angle = EffectShareData.Angle,
    };

    /// <summary>What the first damage of the skill would take.</summary>
    public float GetIncomingDamage()
    {
        for (var i = 0; i < EffectDatas.Count; i++)
        {
            if (!EffectFactory.IsDamage(EffectDatas[i].Type)) continue;
            var effect = EffectFactory.CreateEffect(new() { Caster = EffectShareData.Caster, Gear = EffectShareData.Gear, EffectData = EffectDatas[i] });
            using (effect as IDisposable) return (effect as EDamage)?.CalculatedDamage ?? 0;
        }
        return 0;
    }

    public void Cancel()
    {
        if (_createdEffects.Count == 0) return;
        // What is taken back may come here again.
        var effects = _createdEffects.ToArray();
        _createdEffects.Clear();
        foreach (var effect in effects)
        {
            (effect as IEffectCancelable)?.Cancel();
            (effect as IDisposable)?.Dispose();
        }
    }

    protected override void OnDestroy()
    {
        Cancel();
        foreach (var vfx in _hitVfx.Values) vfx.Dispose();
    }

    void Execute(EffectData data, IEffectTarget? target, List<IEffect>? existingEffects)
    {
        if (!Helper.Roll01(data.SuccessChance)) return;
        if (EffectFactory.CreateEffect(CreateEffectParam(data, target) with { Effects = existingEffects }) is not { } effect) return;
        effect.Execute(target);
        if (_hitVfx.TryGetValue(data.HitVfxName, out var vfx)) CreateEffectHitVfx(target, vfx);
        if (existingEffects is null) return;
        ForgetLastIfDone(existingEffects);
        existingEffects.Add(effect);
    }

    // Areas repeat the latest effect, so one is kept; but thousands of hits that leave nothing behind are not.
    static void ForgetLastIfDone(List<IEffect> effects)
    {
        if (effects.Count == 0 || effects[^1] is IEffectCancelable) return;
        (effects[^1] as IDisposable)?.Dispose();
        effects.RemoveAt(effects.Count - 1);
    }

    Vector2 GetOrigin(IEffectTarget? target)
    {
        if (EffectShareData.ProjectileObject.Exists())
        {
            var projectile = EffectShareData.ProjectileObject;
            return projectile.Get<VFXEmiterBullet>()?.GetImpactPosition(target) ?? projectile.WorldPosition;
        }
        return target is Component component && component.Exists() ? component.Object.WorldPosition : Vector2.Zero;
    }

    void CreateEffectHitVfx(IEffectTarget? target, HitVfx vfx)
    {
        if (target is INotHitVfxEffectTarget || target is not Component component || !component.Exists()) return;
        vfx.Show(component.GetTargetPointPosition() + Scatter(component), 1 + GetAoeSize(EffectShareData.Caster) + GetAoeSize(EffectShareData.Gear));
    }

    /// <summary>Blows land all over a body, but seldom on its face: late in a run it is struck without a pause, and is still to be known.</summary>
    static Vector2 Scatter(Component target)
    {
        if (target.Object.Get<Unit>()?.Model is not CharacterModelAnimator model) return Vector2.Zero;
        return model.Size * model.Object.WorldScale * new Vector2(ViewRng.Range(-.3f, .3f), ViewRng.Range(-.36f, .04f));
    }

    static float GetAoeSize(IStatOwner? owner) => owner?.StatHolder.GetValue(StatName.AoeSize) ?? 0;
}
