/*
 * Shows the possible finds of a box as a grid of resource slots in a popup. Build makes the popup
 * with an empty grid, Show fills it from the reward pack of the given id, and Hide, which the card
 * also receives, closes it through the navigator.
 */
namespace Game.BattlePass;

/// <summary>What may lie in one of the boxes after the last level.</summary>
public sealed class BattlePassExtraRewardPanel : Component
{
    public const string ScreenName = "Page_BattlePassExtraRewardPanel";
    /// <summary>The layer of pages that it opens in.</summary>
    public const int ORDER_LAYER = 1;

    const float Slot = 168;

    readonly PopupCard _card;
    readonly Grid gridLayout = new("Rewards", 3, new(Slot), new(24, 24));

    BattlePassExtraRewardPanel() => _card = new("BATTLEPASS/Title_ExtraReward", Hide);

    public static SceneObject Build()
    {
        var panel = new BattlePassExtraRewardPanel();
        panel._card.Add(new Label("BATTLEPASS/Box_Text", Style.Quiet with { Size = 36 }) { Width = 740 });
        panel._card.Add(panel.gridLayout);
        return new Popup(ScreenName, panel._card) { ClosesOutside = true, Components = [panel] };
    }

    public void Show(int rewardId)
    {
        // An id without a pack counts as an empty list, so the popup then opens with its text and
        // no slots.
        foreach (var reward in Database.AllRewardPacks.GetValueOrDefault(rewardId)?.Rewards ?? [])
        {
            var slot = ResourceView.Build(Slot);
            gridLayout.Add(slot);
            slot.Require<ResourceView>().UpdateInfo(reward.Id, reward.Value);
        }
    }

    public void Hide() => UINagivator.Instance?.Close(this);
}
