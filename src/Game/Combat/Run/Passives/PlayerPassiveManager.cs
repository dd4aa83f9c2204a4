namespace Game.Combat;

/// <summary>The skills that the player carries through a run, whatever lies in the bag. It only keeps them: they end by themselves.</summary>
public class PlayerPassiveManager
{
    readonly List<PlayerCombatPassiveData> _passives = [];
    readonly List<BuffData> _receivedBuffs = [];

    public IReadOnlyList<PlayerCombatPassiveData> Passives => _passives;
    /// <summary>The traits of this run in the order in which they came.</summary>
    public IReadOnlyList<BuffData> ReceivedBuffs => _receivedBuffs;
    public event Action? OnPassiveUpdatedEvent;

    /// <summary>What the player brings along.</summary>
    public void InitializePassives(List<PlayerSkillData> passives, Unit owner)
    {
        foreach (var (source, skillData) in passives)
        {
            var skill = skillData.CreateSkill(new(owner, null, null, HasUpdate: true));
            skill.EffectController.EffectShareData.Gear = source as IEffectGear;
            _passives.Add(new(source, skill));
        }
    }

    /// <summary>Waits and uses of a saved run. Traits must have come back before.</summary>
    public void LoadSave()
    {
        if (!CombatSaveManager.HasSave) return;
        if (CombatSaveManager.Load()?.PlayerSkillDatas is not { } saved)
        {
            Log.Warning("Player skill save shouldn't be null here.");
            return;
        }
        foreach (var entry in saved)
        {
            if (_passives.Find(passive => passive.Skill.Data.Id == entry.SkillId)?.Skill is not { } skill) continue;
            skill.SetCooldownInFloat(entry.RemainCooldown);
            skill.SetWaveActivateLimit(entry.WaveActivateCounter);
            skill.SetWholeMapActivateLimit(entry.WholeMapActivateCounter);
            skill.ComponentsDo<EnterShopComponent>(shop => shop.Drawn = entry.Drawn);
        }
    }

    public void AddPassive(IReadOnlyCollection<SimpleSkill> skills, object? source)
    {
        foreach (var skill in skills) _passives.Add(new(source, skill));
        if (source is BuffData buff) _receivedBuffs.Add(buff);
        OnPassiveUpdatedEvent?.Invoke();
    }

    public void RemoveFirstPassiveWithSkillId(int id)
    {
        var index = _passives.FindIndex(passive => passive.Skill.Data.Id == id);
        if (index < 0)
        {
            Log.Warning($"Remove buff not found: {id}");
            return;
        }
        _passives.RemoveAt(index);
        OnPassiveUpdatedEvent?.Invoke();
        Log.Info($"Remove buff success: {id}");
    }

    /// <summary>Drops all that came from traits.</summary>
    public void ClearAllCombatBuffs()
    {
        _passives.RemoveAll(static passive => passive.Source is BuffData);
        _receivedBuffs.Clear();
        OnPassiveUpdatedEvent?.Invoke();
    }
}
