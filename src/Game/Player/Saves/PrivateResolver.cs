/*
 * Adjusts the Newtonsoft.Json contracts with which SaveLoadManagerMethodJson writes and reads
 * records. Properties with a non-public setter become writable, float and double members go
 * through FiniteNumber, and lists of reference types are rid of nulls once they are filled.
 */
using System.Collections;
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Game;

/// <summary>Lets a reader restore members that only their own class may set, and keeps out what no code can calculate with.</summary>
public class PrivateResolver : DefaultContractResolver
{
    protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
    {
        var property = base.CreateProperty(member, memberSerialization);
        // Counts a setter of any visibility, private and init ones too; a property with no setter
        // gains nothing here.
        property.Writable |= member is PropertyInfo { SetMethod: not null };
        if (property.PropertyType == typeof(double) || property.PropertyType == typeof(float)) property.ValueProvider = new FiniteNumber(property.ValueProvider!);
        return property;
    }

    protected override JsonArrayContract CreateArrayContract(Type objectType)
    {
        var contract = base.CreateArrayContract(objectType);
        if (contract.CollectionItemType is { IsValueType: false }) contract.OnDeserializedCallbacks.Add(static (list, _) => DropNulls((IList)list));
        return contract;
    }

    static void DropNulls(IList list)
    {
        // Arrays can't shrink: RemoveAt would throw, so their nulls stay.
        if (list.IsFixedSize) return;
        // Backwards, so that a removal shifts only entries already checked.
        for (var i = list.Count - 1; i >= 0; i--)
            if (list[i] is null) list.RemoveAt(i);
    }

    sealed class FiniteNumber(IValueProvider member) : IValueProvider
    {
        public object? GetValue(object target) => member.GetValue(target);

        public void SetValue(object target, object? value)
        {
            // NaN and infinities are passed over, so the member keeps what its constructor gave
            // it.
            if (double.IsFinite(Convert.ToDouble(value, CultureInfo.InvariantCulture))) member.SetValue(target, value);
        }
    }
}
