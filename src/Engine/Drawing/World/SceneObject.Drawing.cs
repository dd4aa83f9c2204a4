namespace Toybox;

public partial class SceneObject
{
    /// <summary>Set while a group on this very object is switched on, so that renderers find it on their way up.</summary>
    internal DrawGroup? DrawGroup { get; set; }
}
