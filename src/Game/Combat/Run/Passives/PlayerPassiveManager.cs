#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class PlayerPassiveManager
{
    readonly List<PlayerCombatPassiveData> _passives = [];
    readonly List<BuffData> _receivedBuffs = [];

    public IReadOnlyList<PlayerCombatPassiveData> Passives => _passives;
    public IReadOnlyList<BuffData> ReceivedBuffs => _receivedBuffs;
    public event Action? OnPassiveUpdatedEvent;

    public void InitializePassives(List<PlayerSkillData> skills, Unit owner) => throw new NotImplementedException();
    public void LoadSave() => throw new NotImplementedException();
}
