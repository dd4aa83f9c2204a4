/*
 * Joins the sash, the card and the scrolling. When the tab is enabled, Follower builds the sash or
 * refreshes it, waits a frame and scrolls to the talent that GetLatest picks. A tapped badge goes
 * through ShowInfoPopupAtItem to the card, and the card's learn event comes back to
 * OnTalentUpgraded. GetLatest and the scrolling need _sash, which is null until the first
 * enabling.
 */
namespace Game.Talent;

/// <summary>The talents' tab: a sash that scrolls behind its rail, and a card that follows the chosen badge.</summary>
public sealed class TalentPanel2 : GameScreen
{
    /// <summary>
    /// NextHeight has to stay above CardTop: a badge brought to 772 then counts as visible, and the
    /// back button goes away after the scroll.
    /// </summary>
    const float RailTop = 176, NextHeight = 772, ScrollDuration = .3f, CardTop = 480, Applause = .6f;

    readonly ScrollArea _scrollRect = new("Window") { Anchor = Anchor.Stretch, Margin = new(0, RailTop + 20, 0, 0) };
    readonly TalentItemInfoPopup _itemInfoPopup = new();
    readonly Button _backToLastestButton = new(Tone.Gold) { Name = "Back", Anchor = Anchor.BottomRight, Position = new(-50, 520), Size = new(120, 112), Radius = 36, Active = false, Children = [new UiObject("Arrow", static (c, box) => c.Arrow(box.MidX, box.MidY, size: 44)) { Rotation = -90, Size = new(50), Y = 4 }] };
    TalentSash? _sash;
    bool _ignoreRecommendSpecialThisOpen;

    public TalentPanel2() : base(nameof(UINameType.Sheet_Talent))
    {
        Add(_scrollRect);
        Add(new UiObject("Rail", DrawRail) { Anchor = Anchor.Top, Size = new(TalentSash.Across + 100, 44), Y = -RailTop });
        Add(new Image { Anchor = Anchor.Bottom, X = -378, Y = 462, Size = new(300, 300), Components = [new HeroPicture("-cheer")] });
        Add(_backToLastestButton);
        Add(_itemInfoPopup);
        Add(new Follower(this));
        _backToLastestButton.OnClick = () => ScrollToLastest(ScrollDuration);
        _itemInfoPopup.OnTalentUpgradedEvent += OnTalentUpgraded;
    }

    /// <summary>Whichever track's next talent is due. A special one that the player has passed by is not offered again in this visit.</summary>
    public TalentItem? GetLatest()
    {
        // A special talent competes only while it can be learnt at once. With the normal one at
        // row 3 and the special at 5, the special wins; with both at 5, the normal; with the
        // normal at 7, the special again, unless the flag is set.
        if (_sash!.NextSpecial is not { } special || !special.IsUpgradeable()) return _sash.NextNormal ?? _sash.NextSpecial;
        if (_sash.NextNormal is not { } normal) return special;
        var (a, b) = (_sash.RowOf(normal), _sash.RowOf(special));
        return a == b || (a >= b && _ignoreRecommendSpecialThisOpen) ? normal : special;
    }

    /// <summary>Whoever has learnt all of them sees the last.</summary>
    public void ScrollToLastest(float duration) => ShowInfoPopupAtItem(GetLatest() ?? _sash!.LastNormal, duration);

    /// <summary>For testers: how the next special talent is sewn on, without learning it.</summary>
    public void TestSpecialAnimation()
    {
        if (_sash?.NextSpecial is not { } next) return;
        ShowInfoPopupAtItem(next, 0);
        next.Flash();
    }

    /// <summary>
    /// Asks for the offset from the sash's top that puts the badge NextHeight above the window's
    /// bottom. With a sash of 5000, a window of 1500 and a badge at 964, that is 5000 - 964 - 1500
    /// + 772 = 3308.
    /// </summary>
    void ShowInfoPopupAtItem(TalentItem item, float duration)
    {
        _itemInfoPopup.UpdateInfo(item);
        // Just above the card.
        _scrollRect.ScrollTo(_sash!.Size.Y - _sash.HeightOf(item) - _scrollRect.Size.Y + NextHeight, duration);
    }

    void OnTalentUpgraded(TalentItem item)
    {
        var talent = item.Data;
        // Comes before the refresh, because the badges and NextNormal or NextSpecial read the
        // progress that this raises.
        TalentGlobal.Learn(talent);
        DefaultSoundConfig.PlaySound("UI_Equipment_Upgrade_Available");
        _sash!.Refresh();
        item.Flash();
        // Set when a normal talent is learnt above the waiting special one: special at row 4,
        // normal of order 5. Further normal talents keep it set, and learning a special one clears
        // it.
        _ignoreRecommendSpecialThisOpen = talent is TalentDataNormal && (_ignoreRecommendSpecialThisOpen || _sash.NextSpecial is { } special && _sash.RowOf(special) < talent.Order);
        TalentGlobal.RaiseOnUpgradeTalent(talent.Id);
        // Its own track goes on, after a moment: no tap in a row learns what nobody has chosen.
        _itemInfoPopup.UpdateInfo(item);
        this.Require<Follower>().GoOn(item, talent is TalentDataNormal ? _sash.NextNormal : _sash.NextSpecial);
    }

    static void DrawRail(SKCanvas c, SKRect box)
    {
        var wood = Tone.Of("FFDCA6", "F2BD7E", "AE6842");
        c.Block(box, wood, box.Height / 2, 10);
        foreach (var x in new[] { box.Left + 6, box.Right - 6 }) c.Block(Painter.Around(x, box.MidY - 2, 62, 62), wood, 31, 10, shadow: false);
    }

    sealed class Follower(TalentPanel2 panel) : Component
    {
        /// <summary>
        /// The sash is kept between visits and only refreshed, while the flag starts anew, so a
        /// special talent passed by earlier is offered again.
        /// </summary>
        protected override void OnEnable() => Run(async () =>
        {
            panel._ignoreRecommendSpecialThisOpen = false;
            if (panel._sash is { } known) known.Refresh();
            else
            {
                panel._sash = new();
                panel._sash.OnItemClickedEvent += item => panel.ShowInfoPopupAtItem(item, ScrollDuration);
                panel._scrollRect.Add(panel._sash);
            }
            // The window must know its size.
            await Frame.Next();
            panel.ScrollToLastest(0);
        });

        public void GoOn(TalentItem learnt, TalentItem? next) => RunWhileActive(async () =>
        {
            await Frame.RealSeconds(Applause);
            // Does nothing at the end of a track, or if the player has chosen another badge during
            // the pause.
            if (next is not null && panel._itemInfoPopup.CurrentItem == learnt) panel.ShowInfoPopupAtItem(next, ScrollDuration);
        });

        protected override void OnUpdate()
        {
            if (panel._sash is not { } sash || panel.GetLatest() is not { } latest) return;
            // The inverse of the sum in ShowInfoPopupAtItem: the badge's height above the window's
            // bottom. Below CardTop or above the window's top edge, the back button appears.
            var height = sash.HeightOf(latest) - (sash.Size.Y - panel._scrollRect.Offset - panel._scrollRect.Size.Y);
            panel._backToLastestButton.Active = height < CardTop || height > panel._scrollRect.Size.Y;
        }
    }
}
