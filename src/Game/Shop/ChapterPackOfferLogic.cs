namespace Game.Shop;

/// <summary>Which chapter pack the home offers by itself.</summary>
public enum ChapterPackOfferLogic
{
    None = 0,
    LowestPrice = 1,
    New = 2,
    HighestPrice = 3,
    Newest = 4,
}
