namespace Game;

/// <summary>What a gear is good at: the sign of its first telling tag, on a disc in the colour of its element.</summary>
static class GearSign
{
    static readonly Tone Yellow = Tone.Of("FFF0B0", "FFD84A", "D98F12");
    static readonly (string Tag, string Icon, Tone Tone)[] Signs =
    [
        ("fire", "fire", Tone.Coral), ("ice", "snowflake", Tone.Sky), ("plant", "herb", Tone.Green), ("poison", "herb", Tone.Green), ("electric", "high-voltage", Yellow), ("lightning", "high-voltage", Yellow),
        ("throwable", "dashing-away", Tone.Slate), ("pointy", "pushpin", Tone.Slate), ("support", "red-heart", Tone.Cream),
    ];

    /// <summary>Null for a gear without any.</summary>
    public static UiObject? Build(GearData gear)
    {
        var sign = Signs.FirstOrDefault(sign => gear.Tags.Contains(sign.Tag, StringComparer.OrdinalIgnoreCase));
        return sign.Tag is null ? null : new("Sign", (c, box) =>
        {
            c.Block(box, sign.Tone, box.Width / 2, 4, 4, shadow: false);
            c.Icon(sign.Icon, box.MidX, box.MidY - 2, box.Width * .62f);
        });
    }
}
