namespace Game;

/// <summary>Sheets lie side by side like rooms, in the order of their registration, and one of them is shown.</summary>
public sealed class SheetContainer() : ScreenContainer("Sheets")
{
    const float SlideTime = .25f;

    readonly List<GameScreen> _sheets = [];

    /// <summary>The one shown, or the one that is coming.</summary>
    public GameScreen? ActiveSheet { get; private set; }

    /// <summary>Builds a sheet, so that it can be shown at once later. Each takes a frame of its own.</summary>
    public async Task Register(string key)
    {
        await Frame.Next();
        if (!_sheets.Exists(sheet => sheet.Name == key) && Build(key) is { } sheet) _sheets.Add(sheet);
    }

    /// <returns>Whether it is coming: it must be registered, and no other may be on its way.</returns>
    public bool Show(string key, bool animate)
    {
        if (IsInTransition) return false;
        if (_sheets.Find(sheet => sheet.Name == key) is not { } next)
        {
            Log.Error($"The sheet \"{key}\" is not registered");
            return false;
        }
        var before = ActiveSheet;
        if (before == next) return true;
        ActiveSheet = next;
        next.Active = true;
        var moves = new Sequence();
        if (before is not null)
        {
            var way = _sheets.IndexOf(next) > _sheets.IndexOf(before) ? Size.X : -Size.X;
            next.X = way;
            moves.Join(Slide(next, 0)).Join(Slide(before, -way));
        }
        Play(moves, animate, () =>
        {
            if (before is null) return;
            before.Active = false;
            before.X = 0;
        });
        return true;
    }

    static Tween Slide(GameScreen sheet, float to) => Tween.MoveX(sheet, to, SlideTime).Ease(Ease.OutCubic);
}
