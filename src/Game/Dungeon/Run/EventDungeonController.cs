/*
 * Prepares a dungeon run and forwards damage events to the gold cave's count. Its handlers sit on
 * static events, so OnDestroy must remove both.
 */
using Game.Combat;

namespace Game.EventDungeon;

/// <summary>Counts the coins of a gold cave.</summary>
public sealed class EventDungeonController : DungeonController
{
    protected override void OnCreate()
    {
        Engine.Current.Platform.KeepsScreenAwake = true;
        Database.Initialize();
        Health.onTakeDamage += OnTakeDamage;
        GamePhaseEvent.Triggered += OnPhase;
    }

    protected override void OnStart()
    {
        // Other dungeons and daily events have no count to start.
        if (GoldCaveGameplayData.IsGoldCave) GoldCaveGameplayData.Init();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Health.onTakeDamage -= OnTakeDamage;
        GamePhaseEvent.Triggered -= OnPhase;
    }

    static void OnTakeDamage(Health health, float hp) => GoldCaveGameplayData.OnPlayerDealDamage(health, hp);

    static void OnPhase(GamePhaseEvent change)
    {
        // Coins left from the last fight are cleared before the next one is prepared.
        if (change.Phase == GamePhase.Prepare) GoldCoinFx.Clean();
    }
}
