/*
 * Init takes the container's children as pages and its position as the first target. Next and
 * Previous go through Turn, which changes the page number and the target together, then slides the
 * container there.
 */
namespace Game;

/// <summary>Turns the pages that lie side by side in a container.</summary>
public sealed class GearPageSlider : Component
{
    Vector2 targetPos;

    public Label? _inventoryAmountText { get; init; }
    public required UiObject levelPagesRect { get; init; }
    /// <summary>From one page to the next.</summary>
    public Vector2 targetStep { get; init; }
    public float tweenTime { get; init; } = .3f;
    public Ease tweenType { get; init; } = Ease.OutQuad;

    public int maxPage { get; private set; }
    public int currentPage { get; private set; } = 1;

    /// <summary>Counts the pages.</summary>
    public void Init()
    {
        (maxPage, targetPos) = (levelPagesRect.Children.Count, levelPagesRect.Position);
        ShowPage();
    }

    public void Next() => Turn(1);
    public void Previous() => Turn(-1);

    protected override void OnStart() => Init();

    void Turn(int way)
    {
        // Pages count from 1 to maxPage, and a turn beyond either end does nothing.
        if (currentPage + way < 1 || currentPage + way > maxPage) return;
        currentPage += way;
        // Steps from the last target, not from where the container is now, so a turn in mid-slide
        // still ends on a page: with a step of (-800, 0), two quick turns from 0 end at -1600.
        targetPos += way * targetStep;
        Tween.Kill(levelPagesRect);
        Tween.Move(levelPagesRect, targetPos, tweenTime).Ease(tweenType);
        ShowPage();
    }

    void ShowPage()
    {
        if (_inventoryAmountText is { } text) text.Text = $"{currentPage}/{maxPage}";
    }
}
