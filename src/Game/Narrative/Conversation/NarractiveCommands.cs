using Game.Combat;

namespace Game.DialougeSystem;

/// <summary>What a conversation can do to the run.</summary>
public sealed class NarractiveCommands : Component
{
    const float Arrives = .5f;

    public required DialogueRunner Runner { get; init; }

    [DialogueCommand("cast_skill")]
    public void CastSkill(int skillId)
    {
        if (Globals.GetPlayerUnit(1) is { } player) Database.AllSkills[skillId].CreateSkill(new(player.Unit, null, null, HasUpdate: true)).DoActivateOrCast();
    }

    /// <summary>Puts a new gear on the shelf.</summary>
    [DialogueCommand("spawn_gear")]
    public void SpawnGear(int gearId)
    {
        if (Globals.GetPlayerUnit(1) is not { } player || CounterDropArea.Instance is not { } counter) return;
        var gear = GearUtility.Create(Database.AllGears[gearId], player.Unit, null);
        gear.Object.WorldPosition = counter.GetContainerCenter();
        // Nobody catches it on its way.
        gear.SetInteractable(false);
        counter.DropGearHere(gear);
        Run(async () =>
        {
            await Frame.Seconds(Arrives);
            if (gear.Exists()) gear.SetInteractable(true);
        });
    }

    [DialogueCommand("close")]
    public void Close() => Object.Parent!.Active = false;

    /// <summary>The game waits until this is taken back, or until the conversation ends.</summary>
    [DialogueCommand("pause")]
    public void Pause(bool pause) => Runner.IsPaused = pause;
}
