namespace Game;

/// <summary>Marks the root of a bag's layout: the squares that a fresh bag has, and those that can be bought.</summary>
public sealed class LayoutType : Component
{
    public LayoutPool pool;
    public SceneObject? bagVisualSpam;
}
