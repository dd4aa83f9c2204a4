namespace Game.Combat;

/// <summary>What stands round the field: at the top always, at the foot what belongs to the fight. The fight itself shows that when the bag has closed.</summary>
public sealed class RunHud : Component
{
    const float FadeTime = .25f;

    RunHud(UiObject fight) => Fight = fight;

    public UiObject Fight { get; }

    /// <summary>An element for the run's canvas.</summary>
    public static UiObject Build()
    {
        var alarms = new UiObject("Alarms") { Anchor = Anchor.Stretch, Children = [ActiveSkillUIManager.Build(), CombatSpeedButton.Build()] };
        var helpers = new UiObject("Helpers") { Anchor = Anchor.Stretch, Children = [SupportSkillUIManager.Build(), GearSupportSkillUIManager.Build()] };
        var fight = Foot("Fight", HealthBar.Build(), SkillCooldownOfGearManager.Build(), SupportUINavigation.Build(alarms, helpers));
        var hud = new Group("Hud")
        {
            LowHpNotifyUI.Build(), fight, Foot("Power", PlayerCpUi.Build()),
            new UiObject("Top")
            {
                // In sight and in reach also while traits are chosen.
                Anchor = Anchor.Top, Size = new(Screen.Width, RunLayout.DesignHeight), TakesHits = false, SortingOrder = 2,
                Children = [BackgroundUIDim.Build(), PauseButton.Build(), LevelProgressBar.Build(), GoldBar.Build(), GearAnalysisUI.Build(), GameplayEnvironmentInfoGroup.Build()],
            },
        };
        hud.Add(new RunHud(fight));
        return hud;
    }

    protected override void OnCreate()
    {
        GamePhaseEvent.Triggered += OnPhase;
        (Fight.Alpha, Fight.Interactable, Fight.BlocksHits) = (0, false, false);
    }

    protected override void OnDestroy() => GamePhaseEvent.Triggered -= OnPhase;

    void OnPhase(GamePhaseEvent change)
    {
        if (change.Phase == GamePhase.Fight) return;
        Tween.Kill(Fight);
        Fight.Interactable = Fight.BlocksHits = false;
        Tween.Fade(Fight, 0, FadeTime).Unscaled();
    }

    static UiObject Foot(string name, params UiObject[] parts) => new(name) { Anchor = Anchor.Bottom, Size = new(Screen.Width, RunLayout.DesignHeight), TakesHits = false, Children = parts };
}
