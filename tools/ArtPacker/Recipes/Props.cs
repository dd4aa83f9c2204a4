namespace Mislaid.ArtPacker;

/// <summary>Icons that stand in a landscape in other colours or another way up.</summary>
static class Props
{
    public static readonly Dictionary<string, Layer[]> All = new()
    {
        ["umbrella-tree"] = [new Layer("umbrella", 0, 0, 1, 0, 0, 60, .9f, 1.1f)],
        ["umbrella-tree-2"] = [new Layer("umbrella", 0, 0, 1, 0, 0, 260, .8f, 1.2f)],
        ["umbrella-tree-3"] = [new Layer("umbrella", 0, 0, 1, 0, 0, 120, .8f, 1.2f)],
        ["frozen-glove"] = [new Layer("gloves", 0, 0, 1, 0, 0, -50, .7f, 1.3f)],
        ["icicle-ring"] = [new Layer("ring", 0, 0, 1, 180)],
        ["lighthouse"] = [new Layer("flashlight", 0, 0, 1, 45)],
    };
}
