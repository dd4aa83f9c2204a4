namespace Game.EquipmentSystem;

/// <summary>What a fusion brings: a card with the main stat before and after, and one with what the item learns.</summary>
static class FusionGain
{
    public static readonly Vector2 Size = new(300, 160);

    /// <summary>Whole numbers, unless a small gain needs decimals to be seen. So the next level begins with what the last one promised.</summary>
    public static string FormOf(float before, float after)
    {
        if (MathF.Abs(after - before) >= 1) return "0";
        foreach (var form in (ReadOnlySpan<string>)["0.#", "0.##"])
            if (before.ToString(form, Globals.Numbers) != after.ToString(form, Globals.Numbers)) return form;
        return "0.###";
    }

    /// <summary>Halves go to the even neighbour.</summary>
    public static string Write(float value, string form) => (form == "0" ? MathF.Round(value) : value).ToString(form, Globals.Numbers);

    /// <summary>Null for an item without stats.</summary>
    public static UiObject? Stat(EquipmentData main, EquipmentData result)
    {
        var player = Globals.PlayerInfo;
        if (player.GetEquipmentLevelData(main)?.StatModifiers is not [var from, ..] || player.GetEquipmentLevelData(result)?.StatModifiers is not [var to, ..]) return null;
        var (before, after) = (main.GetBaseStatMod() * from.Value, result.GetBaseStatMod() * to.Value);
        var form = FormOf(before, after);
        return new("Gain", Style.Card)
        {
            Size = Size,
            Children =
            [
                new Label(from.Stat.NameLocalized, Style.Quiet) { Y = 42 },
                new Row(12)
                {
                    Y = -22,
                    Children =
                    [
                        new Label(Write(before, form), Style.Heading with { Size = 46 }),
                        new UiObject("Arrow", static (c, box) => c.Arrow(box.MidX, box.MidY, size: 28)) { Size = new(34) },
                        new Label(Write(after, form), Style.Heading with { Size = 64, Color = Palette.GreenDeep }),
                    ],
                },
            ],
        };
    }

    /// <summary>Null when there is nothing new.</summary>
    public static UiObject? Skill(EquipmentData result) => result.AscendSkillDescription == "" ? null : new("News", Style.Card)
    {
        Size = Size,
        Children = [new Label(result.AscendSkillDescription, Style.Body with { Size = 32 }) { Anchor = Anchor.Stretch, Margin = new(18, 22, 18, 18) }, new Chip("FUSE/New", Tone.Green) { Anchor = Anchor.Top, Pivot = new(.5f) }],
    };

    public static Chip Rank(EquipmentData result) =>
        new(Texts.Upper($"EQMGENERIC/Rarity_{result.Rarity}") + (result.RarityLevel > 0 ? $" +{result.RarityLevel}" : ""), Tone.Rarity((int)result.Rarity));
}
