using System.Numerics;
using Toybox;

/// <summary>Moves its object steadily, in the fixed steps.</summary>
sealed class Body : Component
{
    /// <summary>World units per second.</summary>
    public Vector2 Velocity { get; set; }

    protected override void OnFixedUpdate()
    {
        if (Velocity != Vector2.Zero) Object.WorldPosition += Velocity * Time.FixedStep;
    }
}
