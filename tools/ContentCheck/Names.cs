namespace Mislaid.ContentCheck;

/// <summary>What a cell may name.</summary>
/// <param name="Are">Says what they are and where they are kept, after "must be".</param>
sealed record Names(Func<string, bool> Has, string Are);
