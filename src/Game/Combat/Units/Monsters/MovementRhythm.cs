namespace Game.Combat;

/// <summary>The rhythm in which a monster walks: a data asset, by time and speed.</summary>
public sealed class MovementRhythm
{
    const string Folder = "ScriptableObjects/MonsterMovementCurves/";

    Curve? _curve;

    public static Curve Linear => Get("Linear");

    public (float Time, float Speed)[] Keys => [.. Points.Select(point => (point[0], point[1]))];
    /// <summary>Each a time and the speed then.</summary>
    public float[][] Points { get; init; } = [[0, 1], [1, 1]];

    /// <param name="name">Empty for a steady pace.</param>
    public static Curve Get(string name)
    {
        var rhythm = DataAsset.Get<MovementRhythm>(Folder + (name == "" ? "Linear" : name));
        return rhythm._curve ??= new(rhythm.Keys);
    }
}
