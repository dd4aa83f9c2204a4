namespace Game;

/// <summary>What other features add to the greeting at home, in this order.</summary>
public enum PostHomeStep
{
    BattlePassBanner,
    /// <summary>Only on request: see <see cref="PostHomeOpenScreens.ChapterPackOffer"/>.</summary>
    ChapterPack,
    AdvertRemoval,
    NewDungeons,
}
