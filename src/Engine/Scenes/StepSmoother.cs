using System.Numerics;

namespace Toybox;

/// <summary>
/// Shows what moves in fixed steps between them, so that it glides at any frame rate. It belongs on an object below the
/// one that moves, with the pictures, and keeps that object's place.
/// </summary>
public sealed class StepSmoother : Component
{
    // Whoever gets farther in a step was put there.
    const float Leap = 1.5f;

    Vector2 _rest, _from, _to;

    protected override void OnCreate() => _rest = Object.Position;

    protected override void OnEnable() => Begin();

    protected override void OnFixedUpdate()
    {
        if (Object.Parent is not { } mover) return;
        (_from, _to) = (_to, mover.WorldPosition);
        if (Vector2.DistanceSquared(_from, _to) > Leap * Leap) _from = _to;
    }

    protected override void OnLateUpdate()
    {
        if (Object.Parent is not { } mover) return;
        var late = Vector2.Lerp(_from, _to, Time.StepPart) - mover.WorldPosition;
        Object.Position = _rest + (late.LengthSquared() < 1e-8f ? Vector2.Zero : mover.ToLocal(mover.WorldPosition + late));
    }

    protected override void OnDisable() => Object.Position = _rest;

    /// <summary>Forgets the way so far.</summary>
    public void Begin() => _from = _to = Object.Parent?.WorldPosition ?? Vector2.Zero;
}
