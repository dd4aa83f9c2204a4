/*
 * Keeps the mailbox and the quest counters, both as lists of entries looked up by id. A mail goes
 * through flags for read, claimed and deleted; Change and ChangeAll set them where a test allows
 * it and queue the record only then. A quest gets its entry with the first write, and reading one
 * without an entry gives 0 or false.
 */
namespace Game;

// The mailbox, and what quests have counted.
public partial class PlayerInfo
{
    List<MailSaveData> Mails => PlayerDataMail.Mails;

    /// <param name="id">Above 0 a mail comes once only, even if it was deleted since.</param>
    public void AddMail(int id, IEnumerable<ResourceRewardData> rewards)
    {
        // Ids of 0 and below skip the check, so several mails may share one.
        if (id > 0 && HasMail(id)) return;
        AddMail(new()
        {
            Id = id,
            SentTimeEpoch = GetTimeNowInLong(),
            Rewards = [.. rewards.Select(reward => new ResourceRewardDataRef { Id = reward.Id, Value = reward.Value })],
        });
    }

    /// <summary>
    /// Adds without looking at the id; the check for a repeated one is in the other overload.
    /// </summary>
    public void AddMail(MailSaveData mail)
    {
        Mails.Add(mail);
        SaveMail();
    }

    /// <summary>Also a deleted one.</summary>
    public bool HasMail(int id) => GetMail(id) is not null;
    /// <summary>
    /// The first match in the list, with deleted mails included; AddMail relies on that to keep a
    /// deleted mail from coming back.
    /// </summary>
    public MailSaveData? GetMail(int id) => Mails.Find(mail => mail.Id == id);
    public long GetMailSentEpoch(int id) => GetMail(id)?.SentTimeEpoch ?? -1;
    /// <summary>Without the deleted ones.</summary>
    public List<MailSaveData> GetAllMails() => Mails.FindAll(mail => !mail.Deleted);

    /// <summary>
    /// Takes the entry itself out, unlike DeleteMail, so a mail with this id can be added again.
    /// </summary>
    public void RemoveMailById(int id)
    {
        Mails.RemoveAll(mail => mail.Id == id);
        SaveMail();
    }

    public void ResetMailBox()
    {
        Mails.Clear();
        SaveMail();
    }

    public void SetMailRead(int id) => Change(GetMail(id), mail => !mail.Read, mail => mail.Read = true);
    /// <summary>
    /// Sets the mark only; granting the rewards is up to the caller. A mail already claimed or
    /// deleted stays as it is.
    /// </summary>
    public void SetMailClaimed(int id) => Change(GetMail(id), IsClaimable, mail => mail.Claimed = true);
    public void DeleteMail(int id) => Change(GetMail(id), mail => !mail.Deleted, mail => mail.Deleted = true);

    public void SetAllMailRead() => ChangeAll(mail => !mail.Read, mail => mail.Read = true);
    /// <summary>
    /// Marks them read as well, so that DeleteAllReadMail can clear them afterwards.
    /// </summary>
    public void SetAllMailClaimed() => ChangeAll(IsClaimable, mail => mail.Read = mail.Claimed = true);
    /// <summary>What still holds rewards stays.</summary>
    public void DeleteAllReadMail() => ChangeAll(mail => mail.Read && (mail.Claimed || mail.Rewards.Count == 0), mail => mail.Deleted = true);

    public bool HasUnreadMails() => Mails.Exists(mail => !mail.Read);
    public int GetUnreadCount() => Mails.Count(mail => !mail.Read);

    static bool IsClaimable(MailSaveData mail) => mail is { Claimed: false, Deleted: false };

    void Change(MailSaveData? mail, Predicate<MailSaveData> test, Action<MailSaveData> change)
    {
        if (mail is null || !test(mail)) return;
        change(mail);
        SaveMail();
    }

    void ChangeAll(Predicate<MailSaveData> test, Action<MailSaveData> change)
    {
        // The matches are collected before the first change, and one save covers them all.
        var mails = Mails.FindAll(test);
        mails.ForEach(change);
        if (mails.Count > 0) SaveMail();
    }

    public event Action<int>? OnQuestCompletedEvent;

    public PlayerDataQuestProgress? FindExisting(int questId) => PlayerDataQuest.Quests.Find(quest => quest.QuestId == questId);
    public int GetQuestProgress(int questId) => FindExisting(questId)?.CurrentProgress ?? 0;

    public void SetQuestProgress(int questId, int value)
    {
        FindOrAddQuest(questId).CurrentProgress = value;
        SaveQuest();
    }

    /// <summary>For counters that change often: nothing is saved by it.</summary>
    public Action<int> GetQuestProgressSetter(int questId)
    {
        // The entry is looked up once and the setter writes straight into it. The caller has to
        // call SaveQuest for the value to be kept, and needs a new setter after
        // RemoveQuestProgress has taken the entry out.
        var quest = FindOrAddQuest(questId);
        return value => quest.CurrentProgress = value;
    }

    public void RemoveQuestProgress(Predicate<int> questIdMatch)
    {
        PlayerDataQuest.Quests.RemoveAll(quest => questIdMatch(quest.QuestId));
        SaveQuest();
    }

    /// <summary>
    /// Every call counts, also a second one on the same day. Listeners run last and find the quest
    /// already stamped and counted.
    /// </summary>
    public void CompleteQuest(int questId)
    {
        var quest = FindOrAddQuest(questId);
        quest.LatestCompletedTime = GetTimeNowInLong();
        quest.CompletedCount++;
        SaveQuest();
        OnQuestCompletedEvent?.Invoke(questId);
    }

    /// <summary>It can be completed anew. How often it was stays.</summary>
    public void ResetQuestCompletedTime(int questId)
    {
        if (FindExisting(questId) is not { } quest) return;
        // A time of 0 reads as the first day of the epoch, so IsQuestCompletedToday turns false
        // while IsQuestEverCompleted stays true.
        quest.LatestCompletedTime = quest.CurrentProgress = 0;
        SaveQuest();
    }

    public bool IsQuestEverCompleted(int questId) => FindExisting(questId) is { CompletedCount: > 0 };
    public DateTime GetLatestQuestCompletedTime(int questId) => TypeConverter.ConvertEpochToDateTime(FindExisting(questId)?.LatestCompletedTime ?? 0);
    public bool IsQuestCompletedToday(int questId) => GetLatestQuestCompletedTime(questId).Date == NetworkTime.TimeNow.Date;

    /// <summary>
    /// Compares days, not hours: a stamp of 23:59 makes a new day at 0:00. A stamp from a later day
    /// gives false, which is why ForgetFutureTimes moves it back.
    /// </summary>
    public bool IsNewDailyQuestDay() => TypeConverter.ConvertEpochToDateTime(PlayerDataQuest.LatestDailyQuestCheckinTime).Date < NetworkTime.TimeNow.Date;

    public void UpdateLatestDailyQuestCheckinTime()
    {
        PlayerDataQuest.LatestDailyQuestCheckinTime = GetTimeNowInLong();
        SaveQuest();
    }

    /// <summary>
    /// Queues nothing itself; saving a new entry is left to the caller.
    /// </summary>
    PlayerDataQuestProgress FindOrAddQuest(int questId)
    {
        if (FindExisting(questId) is { } existing) return existing;
        var quest = new PlayerDataQuestProgress { QuestId = questId };
        PlayerDataQuest.Quests.Add(quest);
        return quest;
    }
}
