namespace Game.Combat;

/// <summary>How strong the packed bag is, for the moment in which its gears come out.</summary>
public class PlayerCpUi : Component
{
    const float Time = 1.8f;

    readonly Label _cpText = new("", Style.Heading with { Size = 50 }) { Wraps = false };
    float _rest;

    UiObject Panel => (UiObject)Object;

    public static UiObject Build()
    {
        var ui = new PlayerCpUi();
        return new("Power", static (c, box) => c.Panel(box, 42))
        {
            Rect = new(360, 1390, 360, 84), Alpha = 0, TakesHits = false, Components = [ui],
            Children = [new Row(spacing: 10) { Y = 4, Children = [new Image("crossed-swords", 62), ui._cpText] }],
        };
    }

    protected override void OnCreate() => _rest = Panel.Y;

    /// <summary>It hangs at the Bag's handle, wherever that is.</summary>
    protected override void OnLateUpdate()
    {
        if (Panel.Alpha > 0 && WorldUI.Instance is { } world) Panel.Y = _rest + (world.Bag.Y - BoardLayout.FightShift) * Camera.CanvasUnits;
    }

    public void UpdateCp(string text)
    {
        _cpText.Text = text;
        Tween.Kill(this);
        Panel.Alpha = 1;
        Tween.To(Panel, static panel => panel.Alpha, static (panel, alpha) => panel.Alpha = alpha, 0, .25f).Delay(Time).Id(this).Link(this);
    }
}
