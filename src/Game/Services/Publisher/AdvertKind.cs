namespace BrelvoInternal;

public enum AdvertKind
{
    /// <summary>Between two parts of the game.</summary>
    Interstitial,
    /// <summary>Asked for by the player, who is rewarded for watching it to its end.</summary>
    Rewarded,
}
