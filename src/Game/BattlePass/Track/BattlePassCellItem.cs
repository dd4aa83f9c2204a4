namespace Game.BattlePass;

/// <summary>A level of the season: its number, and what each track gives for it.</summary>
public sealed class BattlePassCellItem : UiObject
{
    public const float RowHeight = 176;

    readonly EventStageView stageView = new() { Anchor = Anchor.Left, Pivot = new(.5f), X = PassColumns.Rail };
    readonly (BattlePassTrack Track, EventCellRewardView View)[] _cells;
    readonly UiObject blackMask;
    int _stage;

    public BattlePassCellItem(PassColumns columns, BattlePassLevelData level) : base($"Level {level.Pass_Level}")
    {
        (Anchor, Height, LevelData) = (Anchor.StretchTop, RowHeight, level);
        _cells = [.. columns.Tracks.Select(static track => (track, new EventCellRewardView()))];
        Add(new UiObject("Rail", (c, box) => PassColumns.DrawRail(c, box.Height, StageUnlocked ? box.Height : 0)) { Anchor = Anchor.StretchLeft, Pivot = Anchor.Left });
        Add(stageView);
        foreach (var (i, (track, view)) in _cells.Index())
        {
            view.Rect = new(columns.LeftOf(i), 0, columns.Width, RowHeight);
            view.OnItemClicked += () =>
            {
                if (CanClick) OnClaim?.Invoke(this, track);
            };
            Add(view);
        }
        blackMask = new("Mask", static (c, box) =>
        {
            using var dark = Paints.Fill(Palette.Hex("4E3280").Fade(.28f));
            c.DrawRect(box, dark);
        })
        { Anchor = Anchor.BottomLeft, X = PassColumns.Left, Size = new(PassColumns.AllColumns, RowHeight) };
        Add(blackMask);
    }

    public BattlePassLevelData LevelData { get; }
    public bool StageUnlocked { get; private set; }
    /// <summary>A reward is on its way: until then nothing else of this row.</summary>
    public bool CanClick { get; set; } = true;
    /// <summary>The player wants what a track has for the level.</summary>
    public Action<BattlePassCellItem, BattlePassTrack>? OnClaim { get; set; }

    public void UpdateData(BattlePassPayload payload, bool stageUnlocked)
    {
        (StageUnlocked, CanClick, _stage) = (stageUnlocked, true, LevelData.Pass_Level);
        foreach (var (track, view) in _cells)
            // What was left at the season's end came by mail.
            if (Database.AllRewardPacks.GetValueOrDefault(LevelData.RewardIdOf(track.Type)) is { } pack) view.Init(pack, track.IsOwned(payload), stageUnlocked, payload.IsSessionEnded && stageUnlocked || track.IsClaimed(payload, _stage));
        stageView.Init(stageUnlocked, _stage);
        (blackMask.Active, blackMask.Height) = (!stageUnlocked, RowHeight);
        (Find("Rail") as UiObject)!.Redraw();
    }

    /// <summary>The level lights up from above.</summary>
    public void FillBlackMask(float duration)
    {
        blackMask.Active = true;
        Tween.Height(blackMask, 0, duration).OnDone(() => blackMask.Active = false);
    }
}
