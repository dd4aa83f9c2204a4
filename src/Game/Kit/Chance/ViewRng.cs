namespace Game;

/// <summary>The chance of what is only seen or heard. A shake more or less changes no fight.</summary>
public static class ViewRng
{
    static Random Source => Engine.IsRunning ? Engine.Current.ViewRandom : Random.Shared;

    /// <summary>From min to the number before max; min when both are equal.</summary>
    public static int Range(int min, int max) => Source.Next(min, max);

    public static float Range(float min, float max) => min + (max - min) * Source.NextSingle();
}
