/*
 * Switches effects on and off by their index in vfxObjects. PlayVFX and ActivateVFX look the
 * effect up through Find, which logs a warning and returns null for a bad index or an empty or
 * destroyed entry, and they then do nothing. PlayVFX alone also schedules the switching off.
 */
namespace Game.Combat;

/// <summary>Shows and hides effects when a clip says so.</summary>
public sealed class VFXAnimationEventHandler : Component
{
    public IReadOnlyList<SceneObject?> vfxObjects { get; init; } = [];
    /// <summary>Seconds until a played one goes off again; 0 leaves it on.</summary>
    public float vfxLifetime { get; init; } = 2;

    public void PlayVFX(int index)
    {
        if (Find(index) is not { } effect) return;
        effect.Active = true;
        if (vfxLifetime > 0) Tween.Call(vfxLifetime, () => effect.Active = false).Link(effect);
    }

    /// <summary>
    /// Moves nothing: the effect shows where it already stands.
    /// </summary>
    public void PlayVFXAtPosition(int index) => PlayVFX(index);

    public void ActivateVFX(int index)
    {
        if (Find(index) is { } effect) effect.Active = true;
    }

    public void DeactivateVFX(int index)
    {
        // Makes the same checks as Find, but silently, so hiding an effect that is already gone
        // logs no warning.
        if (index >= 0 && index < vfxObjects.Count && vfxObjects[index] is { IsDestroyed: false } effect) effect.Active = false;
    }

    SceneObject? Find(int index)
    {
        if (index < 0 || index >= vfxObjects.Count)
        {
            Log.Warning($"VFX index {index} is out of range or vfxObjects is null.");
            return null;
        }
        if (vfxObjects[index] is { IsDestroyed: false } effect) return effect;
        Log.Warning($"VFX object at index {index} is null.");
        return null;
    }
}
