namespace Game.MailBox;

/// <summary>A letter as the player reads it.</summary>
public sealed class Mail_Content_DTO
{
    public int Id { get; init; }
    /// <summary>Empty for a letter whose row is gone. Its rewards still count.</summary>
    public string Title { get; init; } = "";
    public string Content { get; init; } = "";
    public DateTime SentTime { get; init; }
    /// <summary>Of each kind one sum: what a season leaves behind is long.</summary>
    public List<ResourceRewardData> Rewards { get; init; } = [];
    public bool Read { get; set; }
    public bool Claimed { get; set; }

    public bool HasRewards => Rewards.Count > 0;
    public bool IsClaimable => HasRewards && !Claimed;

    public static Mail_Content_DTO FromSaveData(MailSaveData mail)
    {
        var row = Database.AllMailConfigs.GetValueOrDefault(mail.Id);
        return new()
        {
            Id = mail.Id, Title = row?.TitleKey ?? "", Content = row?.ContentKey ?? "", SentTime = TypeConverter.ConvertEpochToDateTime(mail.SentTimeEpoch),
            Rewards = new RewardPack(0, [.. mail.Rewards.Select(static reward => reward.ToResourceRewardData())]).StackSameId().Rewards, Read = mail.Read, Claimed = mail.Claimed,
        };
    }
}
