/*
 * Describes the look of a rarity as two sprites, a background and a border.
 */
#pragma warning disable CS0067, CS0414, CS9113 // its owner fills it
namespace Game.Combat;

public class BuffUIProfile
{
    public RarityData Get(Rarity rarity) => throw new NotImplementedException();

    public sealed record RarityData(Sprite BackgroundSprite, Sprite BorderSprite);
}
