#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat.SkillSystem;

public class VFXService(PrefabAddressable? prefab, VfxPosition position, Vector2 offset, VfxRotation rotation, float delayAppear, bool parentProjectile, bool autoDestroy) : SafeDisposeable
{
    readonly (PrefabAddressable?, VfxPosition, Vector2, VfxRotation, float, bool, bool) _options = (prefab, position, offset, rotation, delayAppear, parentProjectile, autoDestroy);

    public VFXServiceData Data { get; set; }

    public void CreateVfx(Action<SceneObject>? onCreated) => throw new NotImplementedException();
    public void StopVfx() => throw new NotImplementedException();
    protected override void DoDispose() => throw new NotImplementedException();
}
