namespace Game.Combat;

/// <summary>The player who gathers what was dropped.</summary>
static class DropArrival
{
    const string Feedback = "ReceiveItemFeedback";
    const int Player = 1;

    public static Component? PlayerUnit => Globals.GetPlayer(Player)?.PlayerUnit as Component;

    public static void Play(Vector2 at) => (PlayerUnit?.Object.Find(Feedback)?.Get<FeedbackPlayer>())?.Play(at);
}
