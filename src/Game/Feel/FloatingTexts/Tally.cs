namespace Game;

/// <summary>A number that grows while the same goes on: whoever is burnt ten times in a second reads one sum.</summary>
/// <param name="By">What it comes from. Others have their own numbers.</param>
/// <param name="Sign">Stands before the number.</param>
public readonly record struct Tally(SceneObject Source, object? By, float Amount, string Sign, SKColor Color, float FontSize, FontStyles FontStyles, float DurationScale)
{
    public string Content => Sign + LargeNumberFormatterFloat.Format(MathF.Max(Amount, 1));
}
