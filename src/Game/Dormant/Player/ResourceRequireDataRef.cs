namespace Game;

/// <summary>A cost as it is stored.</summary>
public class ResourceRequireDataRef
{
    public int Id { get; set; }
    public int Value { get; set; }

    public ResourceRequireData ToResourceRequireData() => new(Id, Value);
}
