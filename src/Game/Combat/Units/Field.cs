namespace Game.Combat;

/// <summary>The ground of a fight. Whoever stands lower stands nearer: in front of the others, and larger.</summary>
public static class Field
{
    // Where Keepers come from, far and near, and how large they are there.
    const float Far = 1.9f, Near = -3.92f, FarScale = .88f, NearScale = 1.15f;

    /// <summary>The z of somebody whose feet are there.</summary>
    public static float Depth(float y) => y;

    /// <summary>Feet that go no farther than the ground does.</summary>
    public static float Keep(float y) => Math.Clamp(y, Near, Far);

    public static float ScaleAt(float y) => FarScale + (NearScale - FarScale) * Math.Clamp((Far - y) / (Far - Near), 0, 1);
}
