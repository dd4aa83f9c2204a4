/*
 * Hangs a sprite on the gear it is executed on and remembers the hung object, so that Cancel can
 * destroy it later.
 */
namespace Game.Combat.SkillSystem;

/// <summary>Hangs a small picture on a gear, until it is taken back.</summary>
public class EMark(string sprite) : IEffect, IEffectCancelable
{
    readonly List<SceneObject> _marks = [];

    public float Intensity { get; set; } = 1;

    internal static void Register() => EffectFactory.Register("MARK", static p => new EMark(p.EffectData.Params.GetString(0)));

    public void Execute(IEffectTarget? target)
    {
        if (target is Gear gear) _marks.Add(gear.Look.Hang(sprite));
    }

    public void Cancel()
    {
        // Something else may have destroyed a mark meanwhile, so each is checked first.
        foreach (var mark in _marks)
            if (mark.Exists()) mark.Destroy();
        _marks.Clear();
    }
}
