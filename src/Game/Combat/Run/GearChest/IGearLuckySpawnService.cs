namespace Game.Combat;

/// <summary>Some of its gears come one merge level higher than they were drawn.</summary>
public interface IGearLuckySpawnService
{
    /// <summary>After the gear was announced.</summary>
    event Action<Gear>? OnGearReceveidLuck;
}
