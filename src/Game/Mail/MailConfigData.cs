namespace Game.MailBox;

public class MailConfigData
{
    public int Id { get; init; }
    public string TitleKey { get; init; } = "";
    public string ContentKey { get; init; } = "";
    public RewardPack Rewards { get; init; } = new(0);
    /// <summary>Delivered by itself between the two days.</summary>
    public bool FromStart { get; init; }
    /// <summary>Seconds since 1970 in universal time; 0 leaves the side open.</summary>
    public long StartDay { get; init; }
    public long EndDay { get; init; }
}
