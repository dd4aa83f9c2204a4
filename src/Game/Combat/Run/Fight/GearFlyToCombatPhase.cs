namespace Game.Combat;

/// <summary>Lets the gears that fight in the air fly out of the bag to their places round the hero.</summary>
public sealed class GearFlyToCombatPhase : Component
{
    // Rows count more than any column.
    const int RowWeight = 1000;
    /// <summary>Of the picture that stays in the bag, for whoever looks into it meanwhile.</summary>
    const float LeftBehind = .35f;

    public required GearOrganizer _gearOrganizer { get; init; }
    public PlayerCpUi? _playerCpUi { get; init; }
    public FeedbackPlayer? _feedback { get; init; }
    public float TimeScale { get; set; } = 1;

    public async Task HideAllOrbitters()
    {
        await Frame.Until(() => _gearOrganizer.Ready);
        foreach (var entry in _gearOrganizer.OrbiterDatas) entry.Orbiter.Hide();
    }

    /// <summary>Doesn't wait until they have landed.</summary>
    public async Task Run()
    {
        var bag = Globals.GetBag(1)!.ContentDropArea;
        if (_playerCpUi is { } power)
        {
            power.Object.Active = false;
            power.UpdateCp(BagGeneralStats.FormatStatValue(bag.BagGeneralStats?.PlayerCp ?? 0, min1: false));
        }
        foreach (var gear in bag.Gears.OrderBy(static gear => gear.DraggingGridPoints.Min(static cell => cell.X - RowWeight * cell.Y)))
        {
            if (_gearOrganizer.OrbiterDatas.FirstOrDefault(entry => entry.Gear == gear)?.Orbiter is not { } orbiter) continue;
            FlyingGear.Send(gear, orbiter, _playerCpUi, TimeScale);
            gear.Renderer.Opacity = LeftBehind;
            gear.Object.GetInChildren<GearShadow>()?.Hide();
        }
        await Frame.Seconds(.1);
        _feedback?.Play();
    }
}
