/*
 * Listens to the player's actions from OnStart on: the end of a wave brings the loot box out,
 * leaving the buff shop puts it away. Which chest stands in it follows from the rates of the next
 * level's first shop.
 */
namespace Game.Combat;

/// <summary>After a won wave it shows the box of the traits that the next one offers most.</summary>
public sealed class EndWaveFeedback : Component
{
    public required SceneObject _lootBox { get; init; }
    public FeedbackPlayer? _feedback { get; init; }
    public bool _includeFinalWave { get; init; }
    /// <summary>One for each rarity, from common to legendary.</summary>
    public required IReadOnlyList<SceneObject> _chests { get; init; }

    protected override void OnStart()
    {
        _lootBox.Active = false;
        PlayerActionEvent.PlayerActionObserver.Subscribe(OnAction).RegisterTo(DestroyToken);
    }

    void OnAction(PlayerActionEventData action)
    {
        if (action.EventType == PlayerActionEventType.ExitBuffShop) _lootBox.Active = false;
        if (action.EventType != PlayerActionEventType.EndWave || Globals.IsLastLevel && !_includeFinalWave) return;
        if (!Globals.IsLastLevel)
        {
            if (Globals.NextLevel.ShopData.FirstOrDefault() is not { } shop)
            {
                _lootBox.Active = false;
                return;
            }
            float[] rates = [shop.CommonRate, shop.UncommonRate, shop.RareRate, shop.EpicRate, shop.LegendaryRate];
            // Rates and chests are matched by position, so there may be at most five chests. Equal
            // highest rates show more than one: .4, .4, .2, 0, 0 turns on the first two.
            for (var i = 0; i < _chests.Count; i++) _chests[i].Active = rates[i] == rates.Max();
        }
        _lootBox.Active = true;
        _feedback?.Play();
    }
}
