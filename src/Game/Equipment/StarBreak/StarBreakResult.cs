namespace Game;

/// <summary>A parcel that was opened, tap by tap. All is drawn before the first one.</summary>
public sealed class StarBreakResult
{
    /// <summary>Its tier, and one more for each that it rose to.</summary>
    public List<int> Ids { get; } = [];
    public List<BreakResultType> BreakResults { get; } = [];
    /// <summary>The size of each growth.</summary>
    public List<int> SizeResult { get; } = [];
    /// <summary>Cards before the first tap, then after each.</summary>
    public List<int> Values { get; } = [];
    public int FinalValue => Values[^1];
}
