namespace Game.Combat;

/// <summary>The player who gathers what was dropped.</summary>
static class DropArrival
{
    const string Feedback = "ReceiveItemFeedback";
    const int Player = 1;

    public static PlayerUnit? PlayerUnit => Globals.GetPlayerUnit(Player);

    public static void Play(Vector2 at) => (PlayerUnit?.Object.Find(Feedback)?.Get<FeedbackPlayer>())?.Play(at);
}
