/*
 * Shows a bundle's name, description and amount above a scrolling grid of its packs. BuildViewOnly
 * makes a screen that can just be closed, while BuildPlayerChoice adds a RewardBundlePlayerChoice
 * to the same object. UpdateInfo fills either one and then raises OnUpdateInfoEvent, on which the
 * choice relies to begin. OnUpdate keeps the grid's window fitted to the height of the screen.
 */
namespace Game;

/// <summary>What a bundle is and which packs it holds. The same screen lets the player look or choose.</summary>
public sealed class RewardBundleView : Component
{
    const int Columns = 4;
    // What the screen needs beside the packs.
    const float Rest = 830;

    readonly PopupCard _card;
    readonly ItemTile _bundleTile;
    readonly Label _selectionCountText = new("", Style.Body with { Align = SKTextAlign.Left }) { Width = 580 };
    readonly ScrollArea _window = new() { Anchor = Anchor.StretchTop };
    readonly List<RewardBundleRewardItem> _items;
    float _screenHeight;

    RewardBundleView(Action? close)
    {
        _card = new("", close) { Spacing = 30, Padding = new(36, 112, 36, 48) };
        _bundleTile = CurrencyView.Build(150, "x{0}");
        var first = RewardBundleRewardItem.Build();
        _items = [first.Require<RewardBundleRewardItem>()];
        _window.Add(new Grid(Columns, first.Size, new(Style.Gap)) { Padding = 26, Align = Anchor.Top, Children = [first] });
        _card.Add(new Row(28) { Anchor = Anchor.StretchTop, Padding = new(20, 0, 20, 0), Children = [_bundleTile, _selectionCountText] });
        _card.Add(_window);
    }

    /// <summary>Everything has been filled in.</summary>
    public event Action? OnUpdateInfoEvent;

    /// <summary>
    /// Can hold more items than the bundle has packs: surplus ones from an earlier filling are
    /// inactive but stay in the list, so count the active ones.
    /// </summary>
    public IReadOnlyList<RewardBundleRewardItem> Items => _items;
    /// <summary>How many packs there are to give or to choose.</summary>
    public int Amount { get; private set; }

    public void UpdateInfo(RewardBundleData bundle, int amount)
    {
        Amount = amount;
        _card.Title.Text = bundle.NameKey;
        _selectionCountText.Text = bundle.DescKey;
        _bundleTile.Require<CurrencyView>().UpdateInfo(bundle, amount);
        foreach (var (i, pack) in bundle.SubPacks.Index()) _items.GetOrAdd(i).UpdateInfo(pack);
        _items.DeactivateAll(bundle.SubPacks.Count);
        Fit();
        // Has to come last: RewardBundlePlayerChoice reads Amount and counts the active items as
        // soon as it hears this.
        OnUpdateInfoEvent?.Invoke();
    }

    internal static SceneObject BuildViewOnly()
    {
        var view = new RewardBundleView(static () => UINagivator.Instance?.PopModal());
        return new Popup(nameof(UINameType.Modal_RewardBundleViewOnly), view._card) { ClosesOutside = true, Components = [view] };
    }

    internal static SceneObject BuildPlayerChoice()
    {
        var view = new RewardBundleView(close: null);
        var choice = new RewardBundlePlayerChoice();
        // AddTo runs after the constructor has filled the card, so the count and the buttons come
        // after the packs. Both components share one object because the choice looks up its view
        // there.
        return new Popup(nameof(UINameType.Modal_RewardBundlePlayerChoice), view._card) { CloseButton = choice.AddTo(view._card), Components = [view, choice] };
    }

    protected override void OnUpdate()
    {
        // _screenHeight starts at 0, so the first update fits the window as well as each later
        // change of height.
        if (_screenHeight != Engine.Current.Screen.Height) Fit();
    }

    void Fit()
    {
        _screenHeight = Engine.Current.Screen.Height;
        // As high as the packs need, up to what the screen leaves: at a height of 1920 the limit
        // is 1920 - 830 = 1090, so packs of 600 get 600 and packs of 1400 scroll within 1090.
        _window.Height = Math.Min(_window.Content!.PreferredSize.Y, _screenHeight - Rest);
    }
}
