/*
 * Registers the builders of the victory, defeat, revive and coin supply pages under their names,
 * so that each can be opened by its UINameType.
 */
[assembly: Feature<ResultFeature>]

namespace Game.Combat;

/// <summary>How runs end.</summary>
sealed class ResultFeature : IFeature
{
    public static void Register()
    {
        Screens.Register(UINameType.Page_CombatVictory, VictoryPhase.Build);
        Screens.Register(UINameType.Page_CombatDefeat, DefeatPhase.Build);
        Screens.Register(UINameType.Page_GameplayRevivePopup, RevivePopup.Build);
        Screens.Register(UINameType.Page_GameplayCoinSupplyPopup, CoinSupplyPopup.Build);
    }
}
