/*
 * Adds the received amount when both currency and shop category match, so 50 received at once
 * count as 50.
 */
namespace Game.QuestSystem;

public sealed class QuestBehaviourShopIAPReceived : QuestBehaviourCounter, ITrackShopIAPReceived
{
    public List<int> CurrencyIds = [];
    public List<string> ShopCategories = [];

    public void Track(int currencyId, int amount, string category)
    {
        if (Matches(CurrencyIds, currencyId) && Matches(ShopCategories, category)) Increase(amount);
    }
}
