/*
 * Lets ProgressPointUI fill, scale, pool and listen to a milestone without knowing how it is
 * drawn.
 */
namespace Game.ProgressPointSystem;

/// <summary>A milestone on a bar.</summary>
public interface IProgressItem
{
    ProgressData? Data { get; }
    SceneObject Object { get; }
    event Action<IProgressItem>? OnClaimedEvent;
    void UpdateInfo(ProgressData data, bool isClaimed, bool canClaim);
    void SetContentScale(float value);
}
