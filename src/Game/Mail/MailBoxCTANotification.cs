/*
 * Shows the badge while a saved mail is unclaimed and has rewards. It checks once on start and
 * then, if _hasEventListener is set, each second of the engine's game time until the component is
 * destroyed.
 */
namespace Game.MailBox;

/// <summary>The badge on the mailbox, while a letter still holds something.</summary>
public sealed class MailBoxCTANotification : Component
{
    public required UiObject _notification { get; init; }
    public bool _hasEventListener { get; init; } = true;

    public static bool HasUnclaimedMailRewards() => Globals.PlayerInfo.GetAllMails().Exists(mail => mail is { Claimed: false, Rewards.Count: > 0 });

    public void Check() => _notification.Active = HasUnclaimedMailRewards();

    protected override void OnStart()
    {
        Check();
        if (_hasEventListener) Observable.Interval(TimeSpan.FromSeconds(1), Engine.Current.GameTime).Subscribe(_ => Check()).RegisterTo(DestroyToken);
    }
}
