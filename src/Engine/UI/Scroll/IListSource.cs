namespace Toybox;

/// <summary>What a <see cref="RecyclingList"/> shows.</summary>
public interface IListSource
{
    int Count { get; }
    /// <summary>The height of an entry; in a sideways list its width.</summary>
    float SizeOf(int index);
    /// <summary>A filled view for an entry, taken from <see cref="RecyclingList.Take"/>.</summary>
    UiObject ViewOf(RecyclingList list, int index);
}
