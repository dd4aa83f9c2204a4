/*
 * Registers the builders of monsters, killing blows, keeper models and ailment marks under their
 * template keys.
 */
[assembly: Feature<UnitsFeature>]

namespace Game.Combat;

/// <summary>What those who fight add to the game.</summary>
sealed class UnitsFeature : IFeature
{
    public static void Register()
    {
        Templates.Register(MonsterTemplate.Key, MonsterTemplate.Build);
        Templates.Register(KillingBlow.Template, KillingBlow.Build);
        Templates.RegisterFamily(KeeperModel.Key, KeeperModel.Build);
        // Cuts the prefix off, so that the builder gets only what follows HexKey.
        Templates.RegisterFamily(KeeperModel.HexKey, static key => KeeperModel.Build(key[KeeperModel.HexKey.Length..]));
        AilmentMark.RegisterTemplates();
    }
}
