namespace Toybox;

/// <summary>
/// A creature in parts, back to front, at rest. Draw first the rims of all parts, then all backs, then all faces: the
/// outline then runs around the whole creature, however its parts stand.
/// </summary>
/// <param name="Height">Natural height in canvas units.</param>
public sealed record Rig(string Key, float Height, IReadOnlyList<RigPart> Parts)
{
    public int IndexOf(string name)
    {
        for (var i = 0; i < Parts.Count; i++)
            if (Parts[i].Name == name) return i;
        return -1;
    }
}
