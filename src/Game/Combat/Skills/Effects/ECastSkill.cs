/*
 * Starts a further skill when a hit lands and sees to its end. Execute refuses rows that lead back
 * to themselves, creates the skill, aims it and casts it. With a duration it runs until a timer
 * ends it; a single cast is timed out only if its effects leave nothing to cancel. Cancel destroys
 * those still listed.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Casts another skill on the spot: once, or for as long as it lasts.</summary>
public class ECastSkill(ECastSkillParams param) : IEffect, IEffectCancelable
{
    const string Key = "CASTSKILL";
    // What a single cast may still have under way.
    const float Aftermath = 1;

    /// <summary>
    /// Answers of CastsItself by skill id, kept across instances until Engine.Changed empties them.
    /// </summary>
    static readonly Dictionary<int, bool> Rings = [];

    readonly List<SimpleSkill> _activeSkills = [];

    static ECastSkill() => Engine.Changed += Rings.Clear;

    public float Intensity { get; set; } = 1;

    internal static void Register() => EffectFactory.Register(Key, static p => new ECastSkill(new()
    {
        Skill = Database.AllSkills.GetValueOrDefault(p.EffectData.Params.GetInt(0)), Duration = p.EffectData.Params.GetFloat(1), UseTargetOfParent = p.EffectData.Params.GetBool(2, true),
        Caster = p.Caster as Unit, Gear = p.Gear,
    }));

    public void Execute(IEffectTarget? target)
    {
        if (param.Skill is not { } row || !param.Caster.Exists() || CastsItself(row)) return;
        var skill = row.CreateSkill(new(param.Caster, param.Gear as Gear, param.Muzzle, HasUpdate: param.Duration > 0), created => created.EffectController.EffectShareData.Gear = param.Gear);
        if (param.Gear is not null) skill.Shooter.Options.Gear = param.Gear;
        if (param.UseTargetOfParent) skill.SetTarget(target is null ? [] : [target]);
        else skill.FindTarget();
        // Skills ended by their timer are still listed here; dropping them keeps the list short.
        _activeSkills.RemoveAll(static old => !old.Exists());
        _activeSkills.Add(skill);
        if (param.Duration > 0)
        {
            skill.DoActivateOrCast();
            EndAfter(skill, param.Duration);
        }
        else
        {
            skill.Cast();
            // Long fights would gather thousands that have nothing left to take back.
            if (!skill.Data.EffectDatas.Any(LeavesSomething)) EndAfter(skill, skill.CastingDuration + skill.ProjectileDuration + Aftermath);
        }
    }

    public void Cancel()
    {
        foreach (var skill in _activeSkills) Destroy(skill);
        _activeSkills.Clear();
    }

    static void EndAfter(SimpleSkill skill, float seconds) => Tween.Call(seconds, () => Destroy(skill)).OnFixedSteps().Link(skill);

    static void Destroy(SimpleSkill skill)
    {
        // Timer and Cancel can both reach the same skill; the later one finds it gone.
        if (!skill.Exists()) return;
        skill.Cancel();
        skill.Object.Destroy();
    }

    static bool LeavesSomething(EffectData data)
    {
        // A throwaway effect, made without a caster, just to learn its type.
        var effect = EffectFactory.CreateEffect(new() { EffectData = data, NonCrit = true });
        (effect as IDisposable)?.Dispose();
        return effect is IEffectCancelable;
    }

    /// <summary>Directly or in a ring: it would never come to an end.</summary>
    static bool CastsItself(SkillData row)
    {
        if (Rings.TryGetValue(row.Id, out var known)) return known;
        // Walks through cast and projectile skills. If 5 casts 7 and 7 casts 5, the walk from 5
        // opens 7, meets 5 again and stops. The seen set ends rings that don't contain the row
        // itself.
        var (seen, open) = (new HashSet<int>(), new Stack<SkillData>([row]));
        var found = false;
        while (!found && open.TryPop(out var next))
            foreach (var id in next.EffectDatas.Where(static effect => effect.Type == Key).Select(static effect => effect.Params.GetInt(0)).Concat(next.ProjectileSkills))
            {
                found |= id == row.Id;
                if (seen.Add(id) && Database.AllSkills.TryGetValue(id, out var cast)) open.Push(cast);
            }
        if (found) Log.Error($"[CastSkill] Skill {row.Id} casts itself");
        // Both answers are stored, so the error is logged once per id until the cache is cleared.
        return Rings[row.Id] = found;
    }
}
