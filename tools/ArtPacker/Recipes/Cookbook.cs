namespace Mislaid.ArtPacker;

/// <summary>All recipes by the key of their sprite.</summary>
sealed class Cookbook
{
    readonly Dictionary<string, Recipe> _recipes = [];

    public Cookbook(Drawings drawings)
    {
        Drawings = drawings;
        ThingParts.Register(drawings);
        KeeperParts.Register(drawings);
        HeroParts.Register(drawings);
        HeroBodies.Register(drawings);
        PropParts.Register(drawings);
        GearParts.Register(drawings);
        foreach (var recipe in Things.Recipes.Concat(Gears.Recipes).Concat(Keepers.Recipes).Concat(Heroes.All.SelectMany(static hero => hero.Recipes))) _recipes.Add(recipe.Key, recipe);
    }

    public Drawings Drawings { get; }
    public IReadOnlyDictionary<string, Recipe> Recipes => _recipes;

    /// <summary>What a name means in a landscape: a recipe of ours, else a single picture.</summary>
    public Layer[] Layers(string name) => Props.All.GetValueOrDefault(name) ?? _recipes.GetValueOrDefault(name)?.Layers ?? [new(name)];
}
