namespace Game.Combat;

/// <summary>The Bag on a result page, opened: what is found only once lies on gold, what was found on the way in the dark.</summary>
public sealed class ResultLoot
{
    const float Across = 680, LargestFirst = 226, LargestFind = 170, TextRoom = 92, Inset = 12;

    readonly BagFabric _bag;
    readonly List<CurrencyView> _cells = [];

    /// <param name="top">Room above the pockets.</param>
    public ResultLoot(UiRect place, float top, string findsText, IReadOnlyList<ResourceRewardData> first, IReadOnlyList<ResourceRewardData> finds)
    {
        _bag = new() { Rect = place };
        var room = place.Height - top - 80;
        var findsCell = CellFor(finds.Count, LargestFind, first.Count > 0 ? room / 2 : room - TextRoom);
        // What comes only once is never smaller.
        while (first.Count > 0 && finds.Count > 0 && findsCell > 40 && CellFor(first.Count, LargestFirst, room - FindsHeight()) < findsCell) findsCell--;
        if (first.Count > 0)
        {
            var cell = CellFor(first.Count, LargestFirst, room - FindsHeight());
            // Little loot lies in the middle.
            top += Math.Max(0, room - FindsHeight() - Rows(first.Count, cell) * cell) / 2;
            Fill(first, cell, top, isFirst: true);
            top += Rows(first.Count, cell) * cell + TextRoom;
        }
        else top += TextRoom - 14;
        if (finds.Count == 0 && first.Count > 0) return;
        _bag.Add(new Label(findsText, Style.Caption with { Size = 36 }) { Anchor = Anchor.Top, Pivot = new(.5f), Y = -(top - 46) });
        Fill(finds, findsCell, top, isFirst: false, leastRows: first.Count > 0 ? 1 : 2);

        float FindsHeight() => finds.Count == 0 ? 0 : Rows(finds.Count, findsCell) * findsCell + TextRoom;
    }

    public UiObject Bag => _bag;
    /// <summary>In the order in which they appear.</summary>
    public IReadOnlyList<CurrencyView> Cells => _cells;

    /// <summary>The one among the finds.</summary>
    public CurrencyView? FindRewardItemUi(int resourceId) => _cells.Find(cell => cell.Data?.Id == resourceId && cell.Object.Parent is BagPocket { IsGolden: false });

    void Fill(IReadOnlyList<ResourceRewardData> rewards, float cell, float top, bool isFirst, int leastRows = 1)
    {
        var rows = Math.Max(Rows(rewards.Count, cell), leastRows);
        var columns = Math.Max((int)(Across / cell), 1);
        if (rows == 1) columns = Math.Max(rewards.Count, isFirst ? 1 : Math.Min(columns, 4));
        else if (isFirst) columns = (rewards.Count + rows - 1) / rows;
        var pocket = new BagPocket(cell, columns, rows) { IsGolden = isFirst, Anchor = Anchor.Top, Y = -top };
        _bag.Add(pocket);
        for (var i = 0; i < rewards.Count; i++)
        {
            var tile = CurrencyView.Build(cell);
            var view = tile.Require<CurrencyView>();
            view.UpdateInfo(rewards[i].Id, rewards[i].Value);
            // A single thing needs no number.
            if (rewards[i].Value == 1) tile.Caption.Active = false;
            if (!isFirst && Globals.GameplayRewardMultiplier > 1) tile.Add(new UiObject("UpTag", Style.Rise) { Anchor = Anchor.TopRight, Pivot = new(.5f), Position = new(-10, -10), Size = new(.28f * cell) });
            pocket.Place(tile, i % columns, i / columns, Inset);
            _cells.Add(view);
        }
    }

    /// <summary>The largest cells with which all find room.</summary>
    static float CellFor(int count, float largest, float height)
    {
        var cell = largest;
        while (cell > 40 && (int)(Across / cell) * (int)(height / cell + .01f) < count) cell--;
        return cell;
    }

    static int Rows(int count, float cell) => (count + (int)(Across / cell) - 1) / (int)(Across / cell);
}
