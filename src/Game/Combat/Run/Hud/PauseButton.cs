namespace Game.Combat;

/// <summary>Lets the run stand still; Escape is the same as a tap on it. A run that is decided can't be left any more.</summary>
public sealed class PauseButton : Component
{
    internal static Button Build()
    {
        var pause = new PauseButton();
        return new(Tone.Sky)
        {
            Name = "Pause", Rect = new(28, 26, 84, 84), Radius = 28, OnClick = Open, Components = [pause],
            Children = [new UiObject("Bars", static (c, box) =>
            {
                using var white = Paints.Fill(SKColors.White);
                c.DrawRoundRect(Painter.Box(0, 0, 13, 38), 4, 4, white);
                c.DrawRoundRect(Painter.Box(23, 0, 13, 38), 4, 4, white);
            }) { Size = new(36, 38), Y = 3 }],
        };
    }

    protected override void OnEnable() => Ui.Back += OnBack;
    protected override void OnDisable() => Ui.Back -= OnBack;

    static void Open()
    {
        if (Globals.PlayerAlive && FightPhase.Instance is not { Victory: not null }) UINagivator.Instance?.Push(UINameType.Page_GameplayPausePopup);
    }

    /// <summary>Only where a tap would get to it: Escape first closes what is open, or lets go of a gear.</summary>
    void OnBack()
    {
        var button = (Button)Object;
        if (UINagivator.Instance is not { } navigator || Gear.DraggingGear is not null || !button.IsInteractable) return;
        // What is told about a gear lets taps through.
        if (!navigator.IsClear && navigator.FrontScreen is not { BlocksHits: false }) return;
        for (SceneObject? at = Ui.At(button.Middle); at is not null; at = at.Parent)
            if (at == button) button.Click();
    }
}
