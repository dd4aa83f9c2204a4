namespace Game;

/// <summary>How the tags of gears are shown.</summary>
static class GearTagConfig
{
    public static SKColor GetColor(string tag) => Database.AllGearTags.GetValueOrDefault(tag.ToLowerInvariant())?.Color ?? SKColors.Black;

    /// <summary>Those of a gear that are worth telling.</summary>
    public static IEnumerable<Chip> ChipsOf(GearData gear) =>
        gear.Tags.Select(static tag => Database.AllGearTags.GetValueOrDefault(tag.ToLowerInvariant())).OfType<GearTagData>().Where(static tag => tag.Show).Select(static tag =>
        {
            var color = GetColor(tag.TagName);
            return new Chip(tag.LocalizedName, new(color.Mix(SKColors.White, .4f), color, color.Mix(Palette.Plum, .35f)));
        });
}
