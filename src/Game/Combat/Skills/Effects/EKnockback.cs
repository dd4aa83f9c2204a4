namespace Game.Combat.SkillSystem;

/// <summary>Pushes a monster back up the lane. What it was about to do is lost.</summary>
/// <param name="speed">World units in a second.</param>
public class EKnockback(float distance, float speed) : IEffect
{
    public float Intensity { get; set; } = 1;

    internal static void Register() => EffectFactory.Register("KNOCKBACK", static p => new EKnockback(p.EffectData.Params.GetFloat(0), p.EffectData.Params.GetFloat(1)));

    public void Execute(IEffectTarget? target)
    {
        if (target is not Unit unit || !unit.Exists() || !unit.Object.ActiveInHierarchy || unit.Object.Get<EnemyController>() is not { CanBeKnockedback: true } monster) return;
        var way = distance * Math.Clamp(1 - monster.MonsterData.KnockbackResistance, 0, 1);
        if (way == 0 || speed <= 0) return;
        Tween.Kill(monster.Object);
        monster.SetKnockbackState(true);
        Tween.Move(monster.Object, new(way, 0), MathF.Abs(way) / speed).Relative().OnFixedSteps().OnDone(() =>
        {
            if (monster.Exists()) monster.SetKnockbackState(false);
        });
        monster.LastKnockbackTime = Time.Now;
    }
}
