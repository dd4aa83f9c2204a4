using System.Numerics;

namespace Toybox;

/// <summary>Moves its object steadily, in the fixed steps.</summary>
public sealed class Body : Component
{
    /// <summary>World units per second.</summary>
    public Vector2 Velocity { get; set; }

    protected override void OnFixedUpdate()
    {
        if (Velocity != Vector2.Zero) Object.WorldPosition += Velocity * Time.FixedStep;
    }
}
