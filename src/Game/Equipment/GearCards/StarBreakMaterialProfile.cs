namespace Game;

/// <summary>How a star card looks: by its tier, and hotter each time its size doubles.</summary>
public class StarBreakMaterialProfile(IEnumerable<StarBreakMaterialProfile.Row> rows)
{
    static StarBreakMaterialProfile? _default;

    readonly List<StarBreakColorData> _starBreakColorDatas = [.. rows.GroupBy(row => row.Index)
        .Select(tier => new StarBreakColorData(tier.Key, [.. tier.Select(row => new StarBreakProfile(ToTone(row.Text), ToTone(row.Background)))]))];

    static StarBreakMaterialProfile() => Engine.Changed += static () => _default = null;

    public static StarBreakMaterialProfile Default => _default ??= new(TableText.ReadResource<Row>("StarBreakMaterialProfile"));

    /// <param name="Index">The tier's id.</param>
    /// <param name="SizeIndex">How often its size has doubled; beyond the last profile it stays at that.</param>
    public StarBreakProfile? GetProfileAtIndex(int Index, int SizeIndex)
    {
        var profiles = _starBreakColorDatas.Find(tier => tier.Index == Index)?.ProfileDatas;
        return profiles?[Math.Clamp(SizeIndex, 0, profiles.Count - 1)];
    }

    static Tone ToTone(string[] colours) => Tone.Of(colours[0], colours[1], colours[2]);

    record StarBreakColorData(int Index, List<StarBreakProfile> ProfileDatas);

    /// <summary>One profile; those of a tier in the order of its sizes.</summary>
    public sealed class Row
    {
        public int Index;
        /// <summary>Light, body and deep tone, each as RRGGBB.</summary>
        public string[] Text = [];
        public string[] Background = [];
    }
}
