namespace Toybox.Synth;

/// <param name="Group">The name of the recipe's file.</param>
/// <param name="Loudness">The group's, in LUFS.</param>
/// <param name="Text">The recipe as written, by which the cache knows whether it has changed.</param>
public sealed record RecipeEntry(string Group, Recipe Recipe, float Loudness, string Text);
