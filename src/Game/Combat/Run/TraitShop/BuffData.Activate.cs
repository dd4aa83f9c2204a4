namespace Game;

// How a trait begins to act.
public partial class BuffData
{
    public bool IsUnlocked =>
        CampaignIDUnlock == 0
        || Globals.PlayerInfo.IsBuffUnlocked(Id)
        || Globals.PlayerInfo.IsCampaignCompleted(CampaignIDUnlock)
        || Globals.PlayerInfo.IsLevelCompleted(LevelIDUnlock);

    /// <summary>It brings something between this wave and the next: nothing, when there is none.</summary>
    public bool PaysAfterWaves => SkillDatas.Any(static skill =>
        skill.PassiveOptions.GetString(0).Equals("endwave", StringComparison.OrdinalIgnoreCase)
        || skill.EffectDatas.Any(static effect => effect.Type == "STATBUFF" && effect.Params.GetInt(0) == (int)StatName.GoldGainPerWave));

    public List<SimpleSkill> CreateSkillInstances(Unit owner) =>
        [.. SkillDatas.Select(skill => skill.CreateSkill(new(owner, null, null, HasUpdate: true), static _ => { }))];

    /// <summary>Gives it to the player for the rest of the run.</summary>
    public void Activate(Unit player)
    {
        var skills = CreateSkillInstances(player);
        Globals.GetPlayer(player.Id)?.PassiveManager.AddPassive(skills, this);
        SupportSkillUIManager.Instance.OrNull()?.Add(this, skills.FindLast(static skill => !skill.Data.ManualCast), skills.FindAll(static skill => skill.Data.ManualCast));
    }
}
