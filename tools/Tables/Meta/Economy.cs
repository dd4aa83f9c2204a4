namespace Mislaid.Tables.Meta;

/// <summary>The measure of all gold in the game: what one patrol tick of five minutes brings in each chapter.</summary>
public static class Economy
{
    static readonly int[] PatrolGold = [10, 12, 14, 17, 20, 24, 28, 33, 39, 46, 54, 63];

    public const int Chapters = 12;

    /// <summary>The gold of so many patrol ticks in a chapter. Beyond the last chapter the last one counts.</summary>
    public static int Gold(int chapter, double ticks) =>
        (int)Math.Round(PatrolGold[Math.Clamp(chapter, 1, Chapters) - 1] * ticks, MidpointRounding.AwayFromZero);

    public static int ToTens(double price) => 10 * (int)Math.Round(price / 10, MidpointRounding.AwayFromZero);
}
