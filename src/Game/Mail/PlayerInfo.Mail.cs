/*
 * Keeps the player's mails: adds them, marks them read, claimed or deleted, and removes them. A
 * change to the list behind Mails is followed by SaveMail, which Change and ChangeAll skip when no
 * mail passes their test. Deleting only sets a flag, so HasMail still finds the id; RemoveMailById
 * and ResetMailBox really drop entries, after which the same id can be added again.
 */
namespace Game;

// The mailbox.
public partial class PlayerInfo
{
    List<MailSaveData> Mails => PlayerDataMail.Mails;

    /// <param name="id">Above 0 a mail comes once only, even if it was deleted since.</param>
    public void AddMail(int id, IEnumerable<ResourceRewardData> rewards)
    {
        // Ids of 0 or less skip this test, so several mails may share one; GetMail then finds just
        // the first.
        if (id > 0 && HasMail(id)) return;
        AddMail(new()
        {
            Id = id,
            SentTimeEpoch = GetTimeNowInLong(),
            Rewards = [.. rewards.Select(reward => new ResourceRewardDataRef { Id = reward.Id, Value = reward.Value })],
        });
    }

    public void AddMail(MailSaveData mail)
    {
        Mails.Add(mail);
        SaveMail();
    }

    /// <summary>Also a deleted one.</summary>
    public bool HasMail(int id) => GetMail(id) is not null;
    public MailSaveData? GetMail(int id) => Mails.Find(mail => mail.Id == id);
    public long GetMailSentEpoch(int id) => GetMail(id)?.SentTimeEpoch ?? -1;
    /// <summary>Without the deleted ones.</summary>
    public List<MailSaveData> GetAllMails() => Mails.FindAll(mail => !mail.Deleted);

    /// <summary>Makes room for another one.</summary>
    /// <returns>What was still to be claimed.</returns>
    public List<ResourceRewardData> RemoveMailById(int id)
    {
        // ToList runs the query now: left lazy, it would read the list after RemoveAll and find
        // nothing.
        var left = Mails.Where(mail => mail.Id == id && IsClaimable(mail)).SelectMany(static mail => mail.Rewards).Select(static reward => reward.ToResourceRewardData()).ToList();
        Mails.RemoveAll(mail => mail.Id == id);
        SaveMail();
        return left;
    }

    public void ResetMailBox()
    {
        Mails.Clear();
        SaveMail();
    }

    public void SetMailRead(int id) => Change(GetMail(id), mail => !mail.Read, mail => mail.Read = true);
    public void SetMailClaimed(int id) => Change(GetMail(id), IsClaimable, mail => mail.Claimed = true);
    public void DeleteMail(int id) => Change(GetMail(id), mail => !mail.Deleted, mail => mail.Deleted = true);

    public void SetAllMailRead() => ChangeAll(mail => !mail.Read, mail => mail.Read = true);
    /// <summary>
    /// Sets Read too, so DeleteAllReadMail can take these mails next.
    /// </summary>
    public void SetAllMailClaimed() => ChangeAll(IsClaimable, mail => mail.Read = mail.Claimed = true);
    /// <summary>What still holds rewards stays.</summary>
    public void DeleteAllReadMail() => ChangeAll(mail => mail.Read && (mail.Claimed || mail.Rewards.Count == 0), mail => mail.Deleted = true);

    public bool HasUnreadMails() => Mails.Exists(mail => !mail.Read);
    public int GetUnreadCount() => Mails.Count(mail => !mail.Read);

    /// <summary>
    /// A deleted mail fails here, so deleting one gives up its unclaimed rewards.
    /// </summary>
    static bool IsClaimable(MailSaveData mail) => mail is { Claimed: false, Deleted: false };

    void Change(MailSaveData? mail, Predicate<MailSaveData> test, Action<MailSaveData> change)
    {
        if (mail is null || !test(mail)) return;
        change(mail);
        SaveMail();
    }

    void ChangeAll(Predicate<MailSaveData> test, Action<MailSaveData> change)
    {
        // The matches are collected before any changes, and their count decides on one save for
        // the lot or none.
        var mails = Mails.FindAll(test);
        mails.ForEach(change);
        if (mails.Count > 0) SaveMail();
    }
}
