/*
 * Flies a temporary picture of a bag gear to its orbiting counterpart and reveals that one on
 * landing. Send builds the picture with this component on it, TakePower moves the power number
 * onto an object of its own, and Fly tweens both along the same path. OnCompletedFlying then shows
 * the real things and destroys the temporary ones.
 */
namespace Game.Combat;

/// <summary>A gear on its way from the bag to its place round the hero. It takes its power along.</summary>
public sealed class FlyingGear : Component
{
    const float Duration = .45f, Rise = 1.6f, Swell = 1.2f;
    const int InFront = 50;

    Gear _inBagGear = null!;
    OrbitingGear _floatGear = null!;
    PlayerCpUi? _playerCpUi;
    SceneObject? _power;

    public static void Send(Gear gear, OrbitingGear to, PlayerCpUi? playerCpUi, float timeScale)
    {
        var (from, target) = (gear.Renderer, to.Renderer);
        var flying = new FlyingGear { _inBagGear = gear, _floatGear = to, _playerCpUi = playerCpUi };
        var picture = new SceneObject("Flying gear")
        {
            Position = from.Object.WorldPosition, Rotation = from.Object.WorldRotation, Scale = from.Object.WorldScale,
            Components = [new SpriteRenderer { Sprite = from.Sprite, Size = from.Size, SortingLayer = "Effects", Order = InFront }, flying],
        };
        Scenes.Active.Add(picture);
        if (gear.Object.GetInChildren<GearStats>() is { CpUi.Active: true } stats) flying.TakePower(stats);
        // Both draw the same gear, in boxes of their own.
        var size = from.Size.Y > 0 && target.Size.Y > 0 ? target.Size.Y * target.Object.WorldScale.Y / from.Size.Y : target.Object.WorldScale.X;
        // The size is a ratio of heights: a target 2 high at world scale 1 and a bag picture 4
        // high give .5. A time scale of 2 halves the flight to .225 seconds.
        flying.Fly(target.Object.WorldPosition, target.Object.WorldRotation, size, Duration / timeScale);
    }

    /// <summary>
    /// Has to come before Fly, which measures the offset of the number from the picture once, at
    /// the start.
    /// </summary>
    void TakePower(GearStats stats)
    {
        _power = new("Power") { Position = stats.CpUi.WorldPosition, Scale = stats.CpUi.WorldScale, Components = [new WorldText(stats.CpText.Text, stats.CpText.Style) { SortingLayer = "Effects", Order = InFront + 1 }] };
        Scenes.Active.Add(_power);
        stats.ShowCpUi(false);
    }

    void Fly(Vector2 to, float rotation, float scale, float duration)
    {
        var (from, start) = (Object.Position, Object.Scale.X);
        var label = _power?.Position - from;
        // Out of the bag in a bow, largest on its way, and turned as it will hover.
        Tween.Value(0, 1, duration, t =>
        {
            Object.Position = Vector2.Lerp(from, to, t) + new Vector2(0, MathF.Sin(t * MathF.PI) * Rise);
            // The sine is 0 at both ends, so bow and swell vanish there. Halfway from scale 1 to
            // .5 it gives .75 * 1.2 = .9.
            Object.Scale = new((start + (scale - start) * t) * (1 + (Swell - 1) * MathF.Sin(t * MathF.PI)));
            if (_power is not null) _power.Position = Object.Position + label!.Value;
        }).Ease(Ease.InOutCubic).Link(this).OnDone(OnCompletedFlying);
        Tween.RotateShort(Object, rotation, duration).Ease(Ease.InOutCubic);
    }

    void OnCompletedFlying()
    {
        // GearFlyToCombatPhase hid this panel before sending, so the first gear to land brings it
        // back. Gear, orbiter and panel may each be gone by now, hence the checks.
        if (_playerCpUi.Exists()) _playerCpUi.Object.Active = true;
        if (_inBagGear.Exists() && _inBagGear.GearData.FlyingGearLandSfx is { Length: > 0 } sound) DefaultSoundConfig.PlaySound(sound);
        if (_floatGear.Exists()) _floatGear.Show();
        _power?.Destroy();
        Object.Destroy();
    }
}
