using Newtonsoft.Json;

namespace Game;

/// <summary>One owned piece of equipment, or one gear. Two of the same kind are two.</summary>
public sealed class OwnedItemEntity(int itemId) : IEffectGear, IEquatable<OwnedItemEntity>
{
    IStatHolder? _statHolder;

    /// <summary>New at every start: what is stored is the kind of item.</summary>
    public Guid UniqueId { get; private set; } = Guid.NewGuid();
    public int ItemId { get; private set; } = itemId;
    [JsonIgnore] public IStatHolder StatHolder => _statHolder ??= CreateStatHolder();

    public T? GetResourceEntity<T>() where T : ResourceEntity => Database.GetResource<T>(ItemId);
    public T? GetGear<T>() where T : class => Database.GetGearResource<T>(ItemId);

    public bool Equals(OwnedItemEntity? other) => other is not null && UniqueId == other.UniqueId;
    public override bool Equals(object? obj) => Equals(obj as OwnedItemEntity);
    public override int GetHashCode() => UniqueId.GetHashCode();

    public static bool operator ==(OwnedItemEntity? a, OwnedItemEntity? b) => Equals(a, b);
    public static bool operator !=(OwnedItemEntity? a, OwnedItemEntity? b) => !Equals(a, b);

    NonBehaviourStatHolder CreateStatHolder()
    {
        var holder = new NonBehaviourStatHolder();
        holder.Get(StatName.None).BaseValue = GetResourceEntity<EquipmentData>()?.Power ?? 0;
        holder.Get(StatName.Attack).BaseValue = 1;
        return holder;
    }
}
