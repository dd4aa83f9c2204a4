namespace Mislaid.ArtPacker;

/// <summary>One Keeper. Scale is the content table's: it measures the root of width times height, so that long beasts do not swell.</summary>
record Keeper(int Id, string Name, float Scale, params Layer[] Layers)
{
    public string Art => "keeper-" + Id;
}
