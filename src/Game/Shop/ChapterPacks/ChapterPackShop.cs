/*
 * Shows the chapter parcels that can be bought, one at a time, with arrows to turn between them.
 * GetLastestPack has to be called to fill the list, and again after anything that changes it, such
 * as a purchase. It and Turn set _currentIndex and leave the drawing to UpdateItemInfo, which
 * replaces the item and sets the arrows.
 */
namespace Game.Shop;

/// <summary>The parcels of the chapters that the player has reached, one at a time. It opens on the newest.</summary>
public sealed class ChapterPackShop : UiObject
{
    readonly Button _turnLeftButton, _turnRightButton;
    readonly Panel _outOfStockUi = new("SoldOut", Style.Sheet)
    {
        Anchor = Anchor.Stretch, Children = [new Image("parcel", 150) { Anchor = Anchor.Left, X = 60 }, new Label("SHOP/ChaptersSoldOut", Style.Heading with { Size = 42 }) { Anchor = Anchor.Stretch, Margin = new(240, 20, 50, 30) }],
    };
    readonly Action<ShopPackData, Button> _buy;
    List<ShopPackData> _visiblePackDatas = [];
    ChapterPackShopItem? _item;
    int _currentIndex;

    public ChapterPackShop(Action<ShopPackData, Button> buy) : base("ChapterPack")
    {
        (_buy, Size) = (buy, new(ShopCells.Width, ChapterPackShopItem.ItemHeight));
        Add(_outOfStockUi);
        (_turnLeftButton, _turnRightButton) = (Arrow("Left", Anchor.Left, 180, -1), Arrow("Right", Anchor.Right, 0, 1));
    }

    /// <summary>Looks at what can be bought now. It takes no room until the first chapter with a parcel is reached.</summary>
    public void GetLastestPack()
    {
        // Taken before the list is replaced. It is null on the first call and after an empty list.
        var shown = _visiblePackDatas.ElementAtOrDefault(_currentIndex);
        _visiblePackDatas = [.. ShopOffers.Of(ShopCategory.ChapterPack).OrderBy(static pack => pack.UnlockAtChapter)];
        // Stays on the same parcel even if its place has moved: with B shown in A, B, C, a list of
        // B, C gives 0. If B is gone, the last one is shown, which is the newest. An empty list
        // gives -1.
        _currentIndex = shown is not null && _visiblePackDatas.IndexOf(shown) is >= 0 and var same ? same : _visiblePackDatas.Count - 1;
        // Asks for unlocked packs, not for those that can be bought, so the section stays and can
        // say that all are sold out.
        Active = Database.AllShopPacks.Values.Any(static pack => pack is { IsActive: true, Category: ShopCategory.ChapterPack } && pack.IsUnlocked());
        _outOfStockUi.Active = _visiblePackDatas.Count == 0;
        Height = _outOfStockUi.Active ? 220 : ChapterPackShopItem.ItemHeight;
        UpdateItemInfo();
    }

    void Turn(int way)
    {
        // Needs a list that isn't empty, since Math.Clamp throws when the upper bound is -1. The
        // arrows are hidden in that case.
        _currentIndex = Math.Clamp(_currentIndex + way, 0, _visiblePackDatas.Count - 1);
        UpdateItemInfo();
    }

    void UpdateItemInfo()
    {
        _item?.Destroy();
        _item = null;
        if (_visiblePackDatas.Count == 0)
        {
            (_turnLeftButton.Active, _turnRightButton.Active) = (false, false);
            return;
        }
        Add(_item = new(_visiblePackDatas[_currentIndex], ShopCells.Width, _buy) { Anchor = Anchor.Center });
        (_turnLeftButton.Active, _turnRightButton.Active) = (_currentIndex > 0, _currentIndex < _visiblePackDatas.Count - 1);
        // The new item was added above the arrows and would cover them.
        _turnLeftButton.MoveToFront();
        _turnRightButton.MoveToFront();
    }

    /// <summary>
    /// The way is -1 or 1 and also sets the side: X becomes 16 at the left edge and -16 at the
    /// right, so both arrows sit equally far inwards.
    /// </summary>
    Button Arrow(string name, Anchor side, float turn, int way)
    {
        var button = new Button(Tone.Gold)
        {
            Name = name, Anchor = side, Pivot = new(.5f), X = -16 * way, Y = 130, Size = new(76, 92), Radius = 26, OnClick = () => Turn(way),
            Children = [new UiObject("Arrow", (c, box) => c.Arrow(box.MidX, box.MidY, turn, 36)) { Size = new(44), Y = 4 }],
        };
        Add(button);
        return button;
    }
}
