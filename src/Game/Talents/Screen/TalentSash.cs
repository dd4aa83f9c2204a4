namespace Game.Talent;

/// <summary>The sash on which the talents are sewn from the bottom up: by practice on the left, the special ones beside them.</summary>
public sealed class TalentSash : UiObject
{
    public const float Across = 640;
    const float Step = 192, Foot = 772, Head = 420, NormalX = 210, SpecialX = 456;
    static readonly SKColor Worn = Palette.Hex("2FB9AE"), Ahead = Palette.Hex("5A9DB8");

    readonly List<TalentItem> _normal = [], _special = [];
    readonly Dictionary<TalentData, int> _rows = [];
    readonly List<UiObject> _markers = [];
    readonly SortedDictionary<int, int> _chapters = [];

    public TalentSash() : base("Sash")
    {
        var talents = TalentGlobal.DataProvider.GetAllTalentDatas();
        foreach (var talent in talents.OfType<TalentDataNormal>())
        {
            _rows[talent] = talent.Order;
            _normal.Add(new(talent, new(NormalX, HeightOf(talent.Order))));
            if (talent.RequireLevel > talents[0].RequireLevel) _chapters.TryAdd(talent.RequireLevel, talent.Order);
        }
        PlaceSpecials(talents);
        foreach (var item in _normal.Concat(_special))
        {
            item.OnItemClickedEvent += clicked => OnItemClickedEvent?.Invoke(clicked);
            Add(item);
        }
        Size = new(Across, HeightOf(_normal.Count - 1) + Head);
        Refresh();
    }

    public event Action<TalentItem>? OnItemClickedEvent;

    /// <summary>From the sash's foot.</summary>
    public static float HeightOf(float row) => Foot + row * Step;
    public float HeightOf(TalentItem item) => HeightOf(_rows[item.Data]);

    public TalentItem? NextNormal => _normal.Find(static item => item.Data.IsCurrent);
    public TalentItem LastNormal => _normal[^1];
    public TalentItem? NextSpecial => _special.Find(static item => item.Data.IsCurrent);
    public int RowOf(TalentItem item) => _rows[item.Data];

    /// <summary>Also when the player has won a chapter or gold since.</summary>
    public void Refresh()
    {
        foreach (var item in _normal.Concat(_special)) item.Refresh();
        foreach (var marker in _markers) marker.Destroy();
        _markers.Clear();
        var progress = TalentGlobal.DataProvider.GetMainCampaignProgress();
        var next = _chapters.Keys.FirstOrDefault(level => level > progress);
        foreach (var (level, order) in _chapters)
        {
            var marker = Marker(level, order, isReached: progress >= level, isLimit: level == next);
            _markers.Add(marker);
            Add(marker);
            // Behind the badges.
            marker.SiblingIndex = 0;
        }
        Redraw();
    }

    // The specials of a chapter end beside its last normal talent: beyond that runs the next chapter's line.
    void PlaceSpecials(IReadOnlyList<TalentData> talents)
    {
        foreach (var chapter in talents.OfType<TalentDataSpecial>().GroupBy(static talent => talent.RequireLevel))
        {
            if (_normal.FindLast(item => item.Data.RequireLevel == chapter.Key) is not { } last)
            {
                Log.Error($"The special talents of chapter {chapter.Key} have no place: no normal one needs it");
                continue;
            }
            var row = last.Data.Order - chapter.Count();
            foreach (var talent in chapter)
            {
                _rows[talent] = ++row;
                _special.Add(new(talent, new(SpecialX, HeightOf(row))));
            }
        }
    }

    /// <summary>Where the talents of a chapter begin: a seam across the sash, with a tab at its edge.</summary>
    static UiObject Marker(int level, int order, bool isReached, bool isLimit) => new UiObject("Chapter", (c, box) =>
    {
        using var seam = Paints.Stroke(isLimit ? Palette.Plum : SKColors.White.Fade(.35f), isLimit ? 10 : 4);
        c.DrawLine(box.Left, box.MidY, box.Right, box.MidY, seam);
    })
    {
        Anchor = Anchor.StretchBottom, Pivot = new(.5f), Height = 56, Y = HeightOf(order - .5f),
        Children =
        [
            new Row(10)
            {
                Anchor = Anchor.Right, X = isReached ? 130 : 200, Size = new(isReached ? 240 : 310, 56), Padding = new(0, 0, 0, 4), Look = Style.Pill,
                Children =
                [
                    new Image(isReached ? "unlocked" : "locked", 38),
                    new Label(isReached ? "TALENTVIEW/Chapter" : "TALENTVIEW/Title_Requirement_2", Style.Number with { Size = 32, Color = isReached ? Palette.GoldLight : SKColors.White }) { Values = [level - 1] },
                ],
            },
        ],
    };

    protected override void OnDraw(SKCanvas c)
    {
        var box = SKRect.Create(Size.X, Size.Y);
        var (normal, special) = (Sewn(NextNormal, _normal), Sewn(NextSpecial, _special));
        using (var soft = Paints.Blurred(Palette.PlumDeep.Fade(.45f), 14)) c.DrawRect(new(box.Left - 12, box.Top, box.Right + 4, box.Bottom), soft);
        using (var ink = Paints.Fill(Palette.Plum)) c.DrawRect(new(box.Left - 5, box.Top, box.Right + 5, box.Bottom), ink);
        // Bright as far as it is worn, paler where the badges are still to come.
        using (var cloth = Paints.Vertical(normal - Step * 1.6f, normal - Step * .5f, Ahead, Worn)) c.DrawRect(box, cloth);
        using (var seam = Paints.Dashed(SKColors.White.Fade(.55f), 5, 22, 16))
            foreach (var x in new[] { box.Left + 20, box.Right - 20 }) c.DrawLine(x, box.Top, x, box.Bottom, seam);
        Thread(c, NormalX, box, normal);
        Thread(c, SpecialX, box, special);
    }

    /// <summary>How high the last learnt talent of a track sits, from the sash's top.</summary>
    float Sewn(TalentItem? next, List<TalentItem> track)
    {
        var learnt = (next is null ? track.Count : track.IndexOf(next)) - 1;
        return learnt < 0 ? Size.Y : Size.Y - HeightOf(track[learnt]);
    }

    /// <summary>Gold as far as the badges are sewn on, above it only the marks of the chalk.</summary>
    static void Thread(SKCanvas c, float x, SKRect box, float sewn)
    {
        using (var chalk = Paints.Dashed(SKColors.White.Fade(.5f), 6, 16, 18)) c.DrawLine(x, sewn, x, box.Top, chalk);
        using (var ink = Paints.Stroke(Palette.Plum, 24)) c.DrawLine(x, sewn, x, box.Bottom, ink);
        using var gold = Paints.Stroke(Palette.Gold, 14);
        c.DrawLine(x, sewn, x, box.Bottom, gold);
    }
}
