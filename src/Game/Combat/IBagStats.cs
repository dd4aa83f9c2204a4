namespace Game.Combat;

/// <summary>The numbers that the bag's panel shows.</summary>
public interface IBagStats
{
    float PlayerCp { get; }

    void Fetch(IEnumerable<IBagGridItem> items);
    /// <summary>Shows what these would change against the numbers of the last fetch.</summary>
    void Compare(IEnumerable<IBagGridItem> items);
    void AddSynercyText(string text);
    void ClearSynercyText();
}
