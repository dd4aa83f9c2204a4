using Game.Combat;

namespace Game.EventDungeon;

/// <summary>
/// A run through a gold cave: whenever the damage dealt passes the next share of all its monsters' life, coins fall out of
/// whoever was hit. All coins together are worth the level's gold.
/// </summary>
public static class GoldCaveGameplayData
{
    const int UsualRate = 5;

    static float totalLevelMonsterHp, totalHpDeal;
    static int exchangeRate = UsualRate, totalGold, nextMileStoneIndex, totalCoinDropped;
    static float[] monsterHpMilestone = [];
    static int[] goldCoinWillDrop = [];
    static bool isPauseCalculate;

    static GoldCaveGameplayData() => Engine.Changed += static () =>
    {
        Reset();
        (exchangeRate, totalGold, monsterHpMilestone, goldCoinWillDrop) = (UsualRate, 0, [], []);
    };

    /// <summary>The run is one through a gold cave.</summary>
    public static bool IsGoldCave => EventDungeonRun.Dungeon?.GetEventType() == EventDungeonType.Type_1;

    static OwnedResourceEntity Landed => Globals.PlayerInfo.GoldCaveGoldCoin;

    public static void Init()
    {
        Reset();
        if (!IsGoldCave || EventDungeonRun.Level is not { } level) return;
        totalLevelMonsterHp = Database.GetTotalLevelMonsterHp(level.item.Dungeon_Level_ID);
        totalGold = level.GetAllLevelRewardpacks(containFirstLoot: !level.IsLevelCleared()).SelectMany(static pack => pack.Rewards).FirstOrDefault(static reward => reward.Id == ResourceId.Gold)?.Value ?? 0;
        (monsterHpMilestone, var bounds) = level.GetLevelGoldDropInfo();
        goldCoinWillDrop = Array.ConvertAll(monsterHpMilestone, _ => bounds[0] >= bounds[1] ? bounds[0] : Rng.Range(bounds[0], bounds[1]));
        if (goldCoinWillDrop.Sum() is > 0 and var coins) exchangeRate = (int)MathF.Ceiling((float)totalGold / coins);
    }

    public static void Reset() => (totalLevelMonsterHp, totalHpDeal, nextMileStoneIndex, totalCoinDropped, isPauseCalculate) = (0, 0, 0, 0, false);

    /// <summary>Nothing counts while the player thinks about going on.</summary>
    public static void SetPauseCalculate(bool isPause) => isPauseCalculate = isPause;

    /// <summary>Also of coins that are still on their way.</summary>
    public static int GetGoldFromCoinDropped() => Math.Min(totalCoinDropped * exchangeRate, totalGold);

    /// <summary>What the damage is worth if every bit of it counts, and not only whole coins.</summary>
    public static int GetGoldReceived() => totalLevelMonsterHp > 0 ? (int)Math.Min(MathF.Ceiling(totalHpDeal * totalGold / totalLevelMonsterHp), totalGold) : 0;

    /// <param name="hp">What the hit has taken.</param>
    public static void OnPlayerDealDamage(Health health, float hp)
    {
        if (health.IsPlayer || !Globals.PlayerAlive || isPauseCalculate || nextMileStoneIndex >= monsterHpMilestone.Length || !IsGoldCave) return;
        totalHpDeal += hp;
        while (nextMileStoneIndex < monsterHpMilestone.Length && totalHpDeal >= totalLevelMonsterHp * monsterHpMilestone[nextMileStoneIndex] / 100)
        {
            var coins = goldCoinWillDrop[nextMileStoneIndex++];
            totalCoinDropped += coins;
            DropCoin(health, coins);
        }
    }

    static void DropCoin(Health health, int count)
    {
        if (health.Object.Get<EnemyController>() is not { } monster) return;
        for (var i = 0; i < count; i++)
            GoldCoinFx.Create(monster.Object.WorldPosition, GoldCaveCoinBar.Instance?.CoinDestination ?? monster.GoldBarPosition, static _ => OnCoinFinishedFly());
    }

    static void OnCoinFinishedFly()
    {
        Landed.Value = Math.Min(Landed.Value + exchangeRate, totalGold);
        GoldCaveCoinBar.Instance?.PlayImpactFX();
    }
}
