namespace Game.Combat;

/// <summary>Whatever can lie on the shelf.</summary>
public interface ICounterItem
{
    SceneObject GetTranform();
    /// <summary>In units of the shelf.</summary>
    float GetWidth();
    /// <summary>It has just been put on the shelf.</summary>
    void OnDrop();
}
