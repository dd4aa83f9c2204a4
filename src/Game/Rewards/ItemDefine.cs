namespace Game;

/// <summary>An entry of a reward list that still has to be resolved.</summary>
/// <param name="Id">Of a resource, a reward pack or a reward bundle.</param>
/// <param name="Amount">For a bundle, how many of its packs it gives.</param>
/// <param name="IsUp">A multiplier raised the amount.</param>
public readonly record struct ItemDefine(int Id, int Amount, bool IsUp = false);
