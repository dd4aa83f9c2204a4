namespace Game.Combat;

/// <summary>How strong the packed bag is, for the moment in which its gears come out.</summary>
public class PlayerCpUi : Component
{
    const float Time = 1.8f;

    readonly Label _cpText = new("", Style.Heading with { Size = 50 }) { Wraps = false };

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

    public void UpdateCp(string text)
    {
        _cpText.Text = text;
        Tween.Kill(this);
        Panel.Alpha = 1;
        Tween.To(Panel, static panel => panel.Alpha, static (panel, alpha) => panel.Alpha = alpha, 0, .25f).Delay(Time).Id(this).Link(this);
    }
}
