namespace Mislaid.ContentCheck;

/// <summary>What a cell may name.</summary>
/// <param name="Are">Says what they are and where they are kept, after "must be".</param>
sealed record Names(Func<string, bool> Has, string Are)
{
    /// <summary>The wrong ones. One often stands in many cells, and its first place is enough to mend it.</summary>
    public HashSet<string> Missed { get; } = [];
}
