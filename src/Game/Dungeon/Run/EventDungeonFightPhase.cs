/*
 * Runs the fights of a dungeon with its own victory phase and page, and holds back the end until
 * the coins are gone.
 */
using Game.Combat;

namespace Game.EventDungeon;

public sealed class EventDungeonFightPhase : FightPhase
{
    const float LastLook = 2;

    protected override VictoryPhase CreateVictory() => new EventDungeonVictoryPhase();
    protected override string GetVictoryPage() => nameof(UINameType.Page_EventDungeonVictory);

    /// <summary>Every coin counts.</summary>
    protected override async Task OnStartEnd()
    {
        await base.OnStartEnd();
        // Waits until no coin effect is left; a gold cave then lingers 2 more seconds.
        await Frame.Until(static () => GoldCoinFx.Items.Count == 0);
        if (GoldCaveGameplayData.IsGoldCave) await Frame.Seconds(LastLook);
    }
}
