/*
 * Watches the global game phase from its start until it is destroyed, and recounts from the gears
 * of bag 1 when the value equals the given phase and that bag is ready.
 */
namespace Game.Combat;

/// <summary>Counts the bag anew when a phase begins.</summary>
public sealed class FetchBagStatsOnPhase(BagGeneralStats bagGeneralStats, GamePhase phase) : Component
{
    protected override void OnStart() => Observable.EveryValueChanged(this, static _ => Globals.GamePhase, DestroyToken).Subscribe(Fetch);

    void Fetch(GamePhase current)
    {
        if (current == phase && Globals.GetBag(1) is { Ready: true } bag) bagGeneralStats.Fetch(bag.ContentDropArea.Gears);
    }
}
