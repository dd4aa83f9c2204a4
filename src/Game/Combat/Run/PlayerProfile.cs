namespace Game.Combat;

/// <summary>A player in a run, and all that is theirs there.</summary>
public class PlayerProfile
{
    /// <param name="bag">None in a proving ground without one.</param>
    public PlayerProfile(int id, PlayerUnit playerUnit, Bag? bag)
    {
        Id = id;
        PlayerUnit = playerUnit;
        playerUnit.SetId(id);
        Bag = bag;
        SkillSwap = new(bag);
        if (bag?.ContentDropArea is not { } content) return;
        PassiveManager.OnPassiveUpdatedEvent += content.FetchBagGeneralStats;
        content.PlayerPassiveManager = PassiveManager;
    }

    public int Id { get; }
    public PlayerUnit PlayerUnit { get; }
    public Bag? Bag { get; }
    public SkillSwapManager SkillSwap { get; }
    public PlayerPassiveManager PassiveManager { get; } = new();
}
