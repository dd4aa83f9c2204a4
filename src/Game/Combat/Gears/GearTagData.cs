namespace Game;

public class GearTagData
{
    public string TagName { get; init; } = "";
    /// <summary>The tag is shown as a chip.</summary>
    public bool Show { get; init; }
    public SKColor Color { get; init; }
    public string Name { get; init; } = "";
    public string LocalizedName => Texts.Get(Name);
}
