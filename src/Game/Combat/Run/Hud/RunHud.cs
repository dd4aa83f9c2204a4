namespace Game.Combat;

/// <summary>What stands round the field: at the top always, at the foot what belongs to packing or to the fight.</summary>
public sealed class RunHud : Component
{
    const float FadeTime = .25f;

    readonly UiObject _fight, _packing;

    RunHud(UiObject fight, UiObject packing) => (_fight, _packing) = (fight, packing);

    /// <summary>An element for the run's canvas.</summary>
    public static UiObject Build()
    {
        var alarms = new UiObject("Alarms") { Anchor = Anchor.Stretch, Children = [ActiveSkillUIManager.Build(), CombatSpeedButton.Build()] };
        var helpers = new UiObject("Helpers") { Anchor = Anchor.Stretch, Children = [SupportSkillUIManager.Build(), GearSupportSkillUIManager.Build()] };
        var fight = Foot("Fight", HealthBar.Build(), SkillCooldownOfGearManager.Build(), SupportUINavigation.Build(alarms, helpers));
        var packing = Foot("Packing", BagGeneralStats.Build());
        var hud = new Group("Hud")
        {
            LowHpNotifyUI.Build(), fight, packing, Foot("Power", PlayerCpUi.Build()),
            new UiObject("Top")
            {
                // In sight and in reach also while traits are chosen.
                Anchor = Anchor.Top, Size = new(Screen.Width, RunLayout.DesignHeight), TakesHits = false, SortingOrder = 2,
                Children = [Pause(), LevelProgressBar.Build(), GoldBar.Build(), GearAnalysisUI.Build(), GameplayEnvironmentInfoGroup.Build()],
            },
        };
        hud.Add(new RunHud(fight, packing));
        return hud;
    }

    protected override void OnCreate()
    {
        GamePhaseEvent.Triggered += OnPhase;
        Show(Globals.GamePhase == GamePhase.Fight, 0);
    }

    protected override void OnDestroy() => GamePhaseEvent.Triggered -= OnPhase;

    void OnPhase(GamePhaseEvent change) => Show(change.Phase == GamePhase.Fight, FadeTime);

    void Show(bool isFight, float time)
    {
        Tween.Kill(this);
        Fade(_fight, isFight, time);
        Fade(_packing, !isFight, time);
    }

    void Fade(UiObject part, bool isShown, float time)
    {
        part.Interactable = part.BlocksHits = isShown;
        Tween.To(part, static ui => ui.Alpha, static (ui, alpha) => ui.Alpha = alpha, isShown ? 1 : 0, time).Unscaled().Id(this);
    }

    static UiObject Foot(string name, params UiObject[] parts) => new(name) { Anchor = Anchor.Bottom, Size = new(Screen.Width, RunLayout.DesignHeight), TakesHits = false, Children = parts };

    static Button Pause() => new(Tone.Sky)
    {
        Name = "Pause", Rect = new(28, 26, 84, 84), Radius = 28, OnClick = static () => UINagivator.Instance?.Push(UINameType.Page_GameplayPausePopup),
        Children = [new UiObject("Bars", static (c, box) =>
        {
            using var white = Paints.Fill(SKColors.White);
            c.DrawRoundRect(Painter.Box(0, 0, 13, 38), 4, 4, white);
            c.DrawRoundRect(Painter.Box(23, 0, 13, 38), 4, 4, white);
        }) { Size = new(36, 38), Y = 3 }],
    };
}
