namespace Toybox;

/// <summary>A loaded scene: a name and one live root.</summary>
public sealed class Scene
{
    internal Scene(string name, SceneObject root)
    {
        Name = name;
        Root = root;
        root.OwnScene = this;
    }

    public string Name { get; }
    public SceneObject Root { get; }

    /// <summary>Puts a detached tree below the scene's root; it comes to life in this call.</summary>
    public T Add<T>(T built) where T : SceneObject
    {
        built.SetParent(Root, keepWorld: false);
        return built;
    }

    public override string ToString() => $"Scene {Name}";
}
