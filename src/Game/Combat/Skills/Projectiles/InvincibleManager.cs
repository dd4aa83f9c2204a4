namespace Game.Combat.SkillSystem;

/// <summary>Whom a projectile has just hit, and until when it leaves them alone.</summary>
public sealed class InvincibleManager
{
    readonly Dictionary<SceneObject, double> _datas = [];
    readonly List<SceneObject> _keysToRemove = [];

    public bool Has(SceneObject target) => _datas.TryGetValue(target, out var until) && Time.Now < until;

    public void Add(SceneObject target, float duration) => _datas[target] = Time.Now + duration;

    /// <param name="all">Otherwise only those that are gone.</param>
    public void Clear(bool all)
    {
        if (all)
        {
            _datas.Clear();
            return;
        }
        foreach (var target in _datas.Keys)
            if (!target.Exists()) _keysToRemove.Add(target);
        foreach (var target in _keysToRemove) _datas.Remove(target);
        _keysToRemove.Clear();
    }
}
