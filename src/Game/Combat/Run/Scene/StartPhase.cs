/*
 * Counts the level start, then waits until the assets are loaded, the bag of player 1 is ready and
 * the gear loader is done; only then it opens the reward phase and switches its own object off.
 */
namespace Game.Combat;

/// <summary>Begins the run as soon as everything of it is there.</summary>
public sealed class StartPhase : Component
{
    public required RewardPhase RewardPhase { get; init; }
    public required GearSaveLoader GearLoader { get; init; }

    protected override void OnStart() => Run(async () =>
    {
        Globals.TrackLevelStart();
        IDialogue.Current?.SetDialogueVariable("$dungeon_id", Globals.GetCurrentCampaign()!.Id);
        await Frame.Until(() => LoadingScreen.AssetLoaded && Globals.GetBag(1) is { Ready: true } && GearLoader.IsDone);
        RewardPhase.Open();
        Object.Active = false;
    });
}
