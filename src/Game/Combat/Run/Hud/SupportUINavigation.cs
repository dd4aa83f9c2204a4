/*
 * Holds two panels side by side behind a clipping window and slides one out while the other comes
 * in. The buckles at both edges call TurnRight and TurnLeft, which differ only in the side from
 * which the hidden panel enters. _midTab is the one in view and _otherTab the one outside, and
 * they change roles with each turn.
 */
namespace Game.Combat;

/// <summary>The Bag has two sides: alarms and speed on one, traits and helpers on the other. Its buckles turn it.</summary>
public class SupportUINavigation : Component
{
    const float TabWidth = Screen.Width, TurnDuration = .3f, Edge = 54;

    UiObject _midTab, _otherTab;
    Sequence? _turnTween;

    SupportUINavigation(UiObject left, UiObject right) => (_midTab, _otherTab) = (left, right);

    public static UiObject Build(UiObject left, UiObject right)
    {
        var turn = new SupportUINavigation(left, right);
        // Both are designed for the whole width.
        left.Margin = right.Margin = new(-Edge, 0, -Edge, 0);
        // The second panel starts just outside the window, which clips it from sight.
        right.X = TabWidth;
        return new("BagSides")
        {
            Rect = new(0, 1586, Screen.Width, 334), Components = [turn],
            Children = [new UiObject("Window") { Anchor = Anchor.Stretch, Clips = true, Margin = new(Edge, 0, Edge, 0), Children = [left, right] }, Buckle(-1, turn.TurnRight), Buckle(1, turn.TurnLeft)],
        };
    }

    public void TurnLeft() => Turn(1);
    public void TurnRight() => Turn(-1);

    /// <summary>
    /// Finishes a turn that is under way, so that the panels aren't left halfway.
    /// </summary>
    protected override void OnDisable() => _turnTween?.Complete();

    void Turn(int from)
    {
        // The roles were swapped as soon as the last turn began, so both panels must reach their
        // ends before they are moved again.
        _turnTween?.Complete();
        // The hidden panel may have left on the other side, so it is first put where it is to
        // enter: with 1 it waits on the right and the one in view leaves to the left.
        _otherTab.X = from * TabWidth;
        _turnTween = new Sequence().Append(Tween.MoveX(_midTab, -from * TabWidth, TurnDuration)).Join(Tween.MoveX(_otherTab, 0, TurnDuration));
        _turnTween.Unscaled();
        (_midTab, _otherTab) = (_otherTab, _midTab);
    }

    static Button Buckle(int side, Action turn) => new()
    {
        Rect = Painter.Around(Screen.Width / 2 + side * 492, 208, 60, 108), OnClick = turn,
        Look = (c, box) =>
        {
            c.Block(box, Tone.Gold, 20, 9);
            c.Arrow(box.MidX, box.MidY - 4, side < 0 ? 180 : 0, 26);
        },
    };
}
