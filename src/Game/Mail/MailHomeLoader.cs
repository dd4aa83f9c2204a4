namespace Game.MailBox;

/// <summary>Delivers the letters of the table when the home opens.</summary>
public sealed class MailHomeLoader : Component
{
    protected override void OnStart() => LoadStartMail();

    /// <summary>Each comes once in its time. A row that got a later time comes anew, in the place of the old letter, with what was left in that.</summary>
    public static void LoadStartMail()
    {
        var now = ToUnix(NetworkTime.TimeNow);
        var player = Globals.PlayerInfo;
        foreach (var row in Database.AllMailConfigs.Values)
        {
            if (!row.FromStart || !IsInDateRange(row, now)) continue;
            if (player.GetMail(row.Id) is { } mail && (row.StartDay <= 0 || SentAt(mail) >= row.StartDay)) continue;
            player.AddMail(row.Id, [.. row.Rewards.Rewards, .. player.RemoveMailById(row.Id)]);
        }
    }

    public static bool IsInDateRange(MailConfigData config, long nowEpoch) =>
        (config.StartDay <= 0 || nowEpoch >= config.StartDay) && (config.EndDay <= 0 || config.EndDay >= nowEpoch);

    // Letters keep the time of the local clock, rows universal time.
    static long SentAt(MailSaveData mail) => ToUnix(TypeConverter.ConvertEpochToDateTime(mail.SentTimeEpoch));
    static long ToUnix(DateTime local) => new DateTimeOffset(DateTime.SpecifyKind(local, DateTimeKind.Local)).ToUnixTimeSeconds();
}
