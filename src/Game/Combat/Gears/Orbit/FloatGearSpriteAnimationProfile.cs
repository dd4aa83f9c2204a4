namespace Game.Combat;

/// <summary>Pictures that a gear shows one after the other while it attacks.</summary>
public sealed class FloatGearSpriteAnimationProfile
{
    public const string Folder = "FloatGearAnimation/";

    public string BaseSprite { get; init; } = "";
    public string[] MultiplierSprites { get; init; } = [];
    public int FrameRate { get; init; } = 20;
    public bool Loop { get; init; }
}
