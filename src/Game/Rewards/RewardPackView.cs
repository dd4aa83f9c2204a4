/*
 * Lists the contents of a reward pack in a grid of tiles. Push opens the page and has UpdateInfo
 * fill it from the pack's table, so it shows each possible reward with its full amount, not the
 * result of a draw.
 */
namespace Game;

/// <summary>Shows what is inside of a pack, without giving it.</summary>
public sealed class RewardPackView : Component
{
    const int Columns = 4;

    readonly List<CurrencyView> _items;
    readonly PopupCard _card;

    RewardPackView()
    {
        _card = new("REWARD/Inside", close: () => UINagivator.Instance?.Close(this));
        var first = CurrencyView.Build();
        _card.Add(new Grid(Columns, new(176), new(Style.Gap)) { Align = Anchor.Top, Children = [first] });
        _items = [first.Require<CurrencyView>()];
    }

    public static void Push(RewardPack rewardPack) => UINagivator.Instance?.Push<RewardPackView>(UINameType.Page_RewardPopupShowOnly, 0, page => page.UpdateInfo(rewardPack));

    public void UpdateInfo(RewardPack rewardPack)
    {
        _items.DeactivateAll();
        // Counts filled tiles instead of rewards, so one without a visual resource leaves no gap:
        // if the second of three is missing, the others take tiles 0 and 1.
        var used = 0;
        foreach (var reward in rewardPack.Rewards)
            if (Database.GetResource<ResourceEntityHasVisual>(reward.Id) is { } resource) _items.GetOrAdd(used++).UpdateInfo(resource, reward.Value);
    }

    internal static SceneObject Build()
    {
        var page = new RewardPackView();
        return new Popup(nameof(UINameType.Page_RewardPopupShowOnly), page._card) { ClosesOutside = true, Components = [page] };
    }
}
