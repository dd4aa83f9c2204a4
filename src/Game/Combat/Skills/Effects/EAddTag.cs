namespace Game.Combat.SkillSystem;

/// <summary>Makes a gear count as something else, too.</summary>
public class EAddTag(string tag) : IEffect, IEffectCancelable
{
    readonly List<IHasTags> _hasTags = [];

    public float Intensity { get; set; } = 1;

    internal static void Register() => EffectFactory.Register("ADDTAG", static p => new EAddTag(p.EffectData.Params.GetString(0).ToLowerInvariant()));

    public void Execute(IEffectTarget? target)
    {
        if (target is not IHasTags tagged) return;
        tagged.Tags.Add(tag);
        _hasTags.Add(tagged);
        // Its neighbours may see it with other eyes now.
        if (tagged is Gear { InBag: true, Bag: { } bag }) bag.ContentDropArea.FetchPassiveSkills();
    }

    public void Cancel()
    {
        foreach (var tagged in _hasTags) tagged.Tags.Remove(tag);
        _hasTags.Clear();
    }
}
