namespace Game;

/// <summary>What a fight keeps ready: effects by the names of their templates.</summary>
public interface IEffectPool
{
    static IEffectPool() => Engine.Changed += static () => Current = null;

    /// <summary>That of the running fight, or null.</summary>
    static IEffectPool? Current { get; set; }

    bool IsReady(string key);
    /// <summary>Null while the effect is still being loaded.</summary>
    SceneObject? Get(string key, float scale);

    /// <summary>Somebody will need it. Whoever says so also unregisters it.</summary>
    void Register(string key, int initial, int max);
    void Unregister(string key);
}
