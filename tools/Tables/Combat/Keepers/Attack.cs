namespace Mislaid.Tables.Combat.Keepers;

/// <summary>How a Keeper hits. Without a projectile it strikes where it stands; null effects are plain damage of its element.</summary>
internal sealed record Attack(string Behaviour = "Empty", string Sprite = "", string Sound = "")
{
    public string? Effects { get; init; }

    public int Shots { get; init; } = 1;

    /// <summary>Degrees between shots that fly side by side; 0 lets them follow each other.</summary>
    public double Fan { get; init; }
}
