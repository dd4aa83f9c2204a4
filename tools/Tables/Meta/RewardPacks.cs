using Game.Data;

namespace Mislaid.Tables.Meta;

/// <summary>
/// Gathers the packs that the other subjects name. A pack is granted as it stands: it may hold currencies and items,
/// never a reward bundle, which only the reward queue can open.
/// </summary>
internal sealed class RewardPacks
{
    readonly SortedDictionary<int, ExcelRewardData> _packs = [];

    /// <summary>A pack that gives all its contents. Returns its id.</summary>
    public int Add(int id, params (int Id, int Amount)[] rewards) => Add(id, "", "", rewards);

    /// <summary>A pack that with a chance gives one of its contents.</summary>
    public int AddOneOf(int id, double chance, IEnumerable<int> choices) =>
        Add(id, FormattableString.Invariant($"{chance}"), "1", [.. choices.Select(choice => (choice, 1))]);

    public void AddTo(ContentFiles files) => files.Table("Reward", _packs.Values);

    int Add(int id, string chance, string count, (int Id, int Amount)[] rewards)
    {
        if (rewards.Any(reward => reward.Id is >= Bundles.First and <= Bundles.Last))
            throw new ArgumentException($"Reward pack {id} holds a bundle, which nobody would open.");
        _packs.Add(id, new ExcelRewardData { ID = id, Chances = chance, ReceivedNumber = count, Reward = [.. rewards.SelectMany(reward => new[] { reward.Id, reward.Amount })] });
        return id;
    }
}
