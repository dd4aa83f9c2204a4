namespace Game.Combat.SkillSystem;

/// <summary>Does something more at the start of each cast: a list of effects as in the skills' own cells.</summary>
public class OnCastDoEffect : SkillEventComponent
{
    readonly List<EffectData> _effects;
    readonly List<IEffect> _created = [];

    public OnCastDoEffect(SimpleSkill skill) : base(skill)
    {
        var data = skill.Data.ComponentData;
        _effects = RawDataStorage.GetEffectDatas(data[(data.IndexOf(';') + 1)..]);
        Listen(skill.OnCast, _ =>
        {
            // What earlier casts did stays.
            _created.Clear();
            skill.EffectController.Execute(_effects, skill.Targets.Count > 0 ? skill.Targets[0] : null, _created);
        });
    }

    protected override void DoDispose()
    {
        base.DoDispose();
        foreach (var effect in _created) (effect as IEffectCancelable)?.Cancel();
        _created.Clear();
    }
}
