namespace Game;

// How a trait begins to act.
public partial class BuffData
{
    public bool IsUnlocked =>
        CampaignIDUnlock == 0
        || Globals.PlayerInfo.IsBuffUnlocked(Id)
        || Globals.PlayerInfo.IsCampaignCompleted(CampaignIDUnlock)
        || Globals.PlayerInfo.IsLevelCompleted(LevelIDUnlock);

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
