namespace Game;

/// <summary>How a source of rewards presents itself.</summary>
public interface IRewardVisual
{
    Sprite Icon { get; }
    string LocalizedName { get; }
    string LocalizedDesc { get; }
}
