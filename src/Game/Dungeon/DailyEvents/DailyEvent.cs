using Game.Combat;

namespace Game.EventDungeon;

/// <summary>A daily event as the player has it. It is played in the scene of the dungeons, but is none of them.</summary>
public sealed class DailyEvent(EventUnlockData data)
{
    static DailyEvent() => Engine.Changed += static () => Played = null;

    /// <summary>Its level waits for a victory.</summary>
    public static DailyEvent? Played { get; private set; }

    public EventUnlockData Data { get; } = data;
    public EventTicketData Ticket { get; } = Database.AllEventTickets[data.Id];
    public OwnedResourceEntity Progress { get; } = Globals.PlayerInfo.GetResource(data.ProgressId);
    public OwnedResourceEntity Tickets => Globals.PlayerInfo.GetResource(Ticket.TicketId);

    /// <summary>Who has won the last one plays it again.</summary>
    public int Level => Math.Min(Progress.Value, Levels.Keys.DefaultIfEmpty(0).Max());
    public bool IsNew => Progress.Value <= Level;
    public EventDungeonData.DungeonLevel? Current => Levels.GetValueOrDefault(Level);
    /// <summary>The last one that was won.</summary>
    public EventDungeonData.DungeonLevel? Previous => Levels.GetValueOrDefault(Progress.Value - 1);
    /// <summary>The dungeon's level whose Keepers wait there.</summary>
    public EventDungeonViewState? Place => Database.GetEventDungeonUnlockViewStates().SelectMany(static dungeon => dungeon.GetLevels()).FirstOrDefault(level => level.item.Dungeon_Level_ID == Current?.LevelId);
    public bool IsUnlocked => Data.UnlockChapterId <= 0 || Database.GetCampaign(Data.UnlockChapterId) is { } chapter && Globals.PlayerInfo.GetMainCampaignProgress() >= chapter.Index;

    IReadOnlyDictionary<int, EventDungeonData.DungeonLevel> Levels => Database.AllEventDungeons[Data.Id].LevelData;
    string Placement => Globals.GetRewardPlacementOfDungeon(Data.Id);

    public static RewardPack RewardOf(EventDungeonData.DungeonLevel level) => Database.AllRewardPacks.GetValueOrDefault(level.RewardId) ?? new(level.RewardId);
    public static SkillData? HeroBuffOf(EventDungeonData.DungeonLevel? level) => Database.AllSkills.GetValueOrDefault(level?.HeroBuffId ?? 0);
    public static SkillData? MonsterBuffOf(EventDungeonData.DungeonLevel? level) => Database.AllSkills.GetValueOrDefault(level?.MonsterBuffId ?? 0);

    public async Task<Sprite?> LoadBanner() => Data.Banner is { } key ? await Database.GetAddressableSprite(key) : null;

    /// <returns>False without a ticket, or while another scene is coming.</returns>
    public bool Challenge()
    {
        if (Tickets.Value <= 0 || Current is not { } level || !AdditiveSceneLoader.LoadScene(EventDungeonScene.Name, LoadingSceneSettings.Default)) return false;
        CombatSaveManager.ClearSave();
        var campaign = new Campaign { Id = Data.Id, Name = Data.EventName, Index = Level, LevelId = level.LevelId, RewardId = level.RewardId, ReducedRewardId = level.RewardId, BackgroundPath = Place?.item.InGameBackground ?? "" };
        Globals.SetEventDungeonCampaign(campaign, Level, wave: 0, isContinuing: false);
        Globals.ProgressResource = Progress;
        if (HeroBuffOf(level) is { } heroBuff) Globals.AddPlayerBuff(heroBuff, level);
        if (MonsterBuffOf(level) is { } monsterBuff) Globals.AddMonsterBuff(monsterBuff, Team.TeamB);
        Pay();
        Played = this;
        return true;
    }

    public bool SweepPrevious()
    {
        if (Tickets.Value <= 0 || Previous is not { } level) return false;
        Pay();
        RewardReceivedPopup.Show(RewardOf(level).Reward(Placement));
        return true;
    }

    /// <summary>The run has ended, and its page has booked what it pays.</summary>
    public void End(bool isWon)
    {
        if (Played != this || Current is not { } level) return;
        Played = null;
        Globals.RemovePlayerBuffs(level);
        if (isWon && IsNew) Globals.PlayerInfo.ReceiveResource(Progress, 1, "none");
    }

    void Pay()
    {
        Globals.PlayerInfo.ReceiveResource(Tickets, -1, "dungeon");
        // Those that take the same tickets show how many are left.
        foreach (var dungeon in Database.GetEventDungeonUnlockViewStates())
            if (dungeon.item.Ticket_ID == Ticket.TicketId) dungeon.SetRemainTickets(Tickets.Value, notify: true);
    }
}
