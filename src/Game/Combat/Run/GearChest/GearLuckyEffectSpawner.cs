namespace Game.Combat;

/// <summary>Celebrates a gear that came better than it was drawn, as soon as it stands on the shelf.</summary>
public class GearLuckyEffectSpawner : Component
{
    const float Delay = .35f;

    public void ShowLuckEffect(Gear gear) => Run(async () =>
    {
        // New gears are hidden until their turn comes.
        await Frame.Until(() => !gear.Exists() || gear.Object.Scale.X > 0);
        await Frame.Seconds(Delay);
        if (!gear.Exists() || gear.IsDestroyed) return;
        var at = gear.Object.WorldPosition;
        Object.Scene!.Add(new SceneObject("Luck") { Position = at, Components = [new Particles("Confetti"), new AutoDestroy { _lifeTime = 2 }] });
        if (gear.MergeAppearVfx?.CopyAsleep() is { } effect)
        {
            effect.Position = at;
            Object.Scene.Add(effect);
        }
        if (gear.GetMergeSound() is { } sound) SoundManager.Instance.PlaySound(sound, SoundOptions.Default);
        gear.MergeFeedback?.Play();
        GearLuckyEvent.Trigger(gear);
    });
}
