namespace Game.Data;

// Cells that name something, or of which a part may be left out: whatever is, is told.
public sealed partial class RawDataStorage
{
    // Known once the texts are read. Only asked when the tables are checked: at play an unknown sound is silence.
    Func<string, bool>? _hasSound;

    /// <summary>Effects with semicolons between them, each "type,tag,chance,hit effect" and then its parameters.</summary>
    public static List<EffectData> GetEffectDatas(string text) => text.Split(';').Select(effect =>
    {
        var parts = effect.Split(',');
        if (parts.Length < 4) throw new FormatException($"'{effect}' is no effect: write type,tag,chance,hit effect.");
        return new EffectData(parts[0], parts[1], parts[2], parts[3], parts[4..]);
    }).ToList();

    RewardPack ToRewards(string text, int packId = 0)
    {
        var pack = ResourceRewardDataExtensions.ToRewardPack(text, packId);
        if (report != null) TellLost(CellFormats.ToTexts(text).Length, pack.Rewards.Count);
        return pack;
    }

    RewardPack ToRewards(int[] pairs)
    {
        var pack = new RewardPack(0, pairs);
        TellLost((pairs.Length + 1) / 2, pack.Rewards.Count);
        return pack;
    }

    List<ResourceRequireData> ToCosts(string text)
    {
        var costs = ResourceRequireDataExtensions.ToIngameCost(text);
        if (report != null) TellLost(CellFormats.ToTexts(text).Length, costs.Count);
        return costs;
    }

    List<ResourceRequireData> ToCosts(int[] pairs) => ToPairs(pairs, (id, value) => new ResourceRequireData(id, value));

    /// <summary>What each pair of numbers makes; an odd last number is left out.</summary>
    List<T> ToPairs<TNumber, T>(TNumber[] numbers, Func<TNumber, TNumber, T> convert)
    {
        var pairs = new List<T>(numbers.Length / 2);
        for (var i = 0; i + 1 < numbers.Length; i += 2) pairs.Add(convert(numbers[i], numbers[i + 1]));
        TellLost((numbers.Length + 1) / 2, pairs.Count);
        return pairs;
    }

    /// <summary>The records that the ids name. The others are left out.</summary>
    List<T> Find<T>(IReadOnlyDictionary<int, T> records, IEnumerable<int> ids)
    {
        var found = new List<T>();
        foreach (var id in ids)
        {
            if (records.TryGetValue(id, out var record)) found.Add(record);
            else Tell($"{id} names nothing and is left out");
        }
        return found;
    }

    /// <summary>The record that an id names, or null. 0 means none.</summary>
    T? FindOne<T>(IReadOnlyDictionary<int, T> records, int id) where T : class
    {
        var record = records.GetValueOrDefault(id);
        if (record == null && id != 0) Tell($"{id} names nothing and is left out");
        return record;
    }

    static T Get<T>(IReadOnlyDictionary<int, T> records, int id) =>
        records.TryGetValue(id, out var record) ? record : throw new KeyNotFoundException($"{id} names nothing.");

    T ToMember<T>(int number) where T : struct, Enum
    {
        var member = (T)Enum.ToObject(typeof(T), number);
        if (report != null && !Enum.IsDefined(member)) Tell($"{number} is not one of {string.Join(", ", Enum.GetNames<T>())}");
        return member;
    }

    GearGridData ToGrid(string name)
    {
        if (Grids.TryGetValue(name, out var grid)) return grid;
        Tell($"there is no shape '{name}': a single cell takes its place");
        return new();
    }

    SKColor ToColor(string text)
    {
        if (CellFormats.TryToColor(text, out var color)) return color;
        Tell($"'{text}' is no colour: white takes its place");
        return SKColors.White;
    }

    /// <summary>Name of a sound, or null.</summary>
    string? ToSound(string name)
    {
        if (name == "") return null;
        if (report == null || _hasSound == null || _hasSound(name)) return name;
        Tell($"there is no sound '{name}'");
        return null;
    }

    /// <summary>Key of a sprite, or null.</summary>
    static string? ToIcon(string name) => name == "" ? null : name;

    void TellLost(int written, int kept)
    {
        if (kept < written) Tell($"{written - kept} of {written} entries are left out");
    }
}
