namespace Game.EquipmentSystem;

public class AscendData
{
    public int Id { get; init; }
    /// <summary>First the fragments, then the other costs.</summary>
    public List<ResourceRequireData> AscendRequires { get; init; } = [];

    public ResourceRequireData FragmentData => AscendRequires[0];
}
