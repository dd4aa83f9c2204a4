namespace Game.Combat;

/// <summary>What a cell of the bag gives to the gears that lie on it.</summary>
public class SlotBuffContainer : Component
{
    readonly Dictionary<object, List<ISlotBuff>> _buffContainer = [];
    readonly HashSet<Gear> _gears = [];

    /// <summary>Gears that lie here already don't get it.</summary>
    public void AddBuffToContainer(ISlotBuff buff, object source)
    {
        if (!_buffContainer.TryGetValue(source, out var buffs)) _buffContainer[source] = buffs = [];
        buffs.Add(buff);
    }

    public void RemoveBuffFromContainer(object source)
    {
        if (!_buffContainer.Remove(source, out var buffs)) return;
        foreach (var buff in buffs)
            foreach (var gear in _gears) if (gear.Exists()) buff.Remove(gear);
    }

    public void ApplyBuffToGear(Gear gear)
    {
        if (!_gears.Add(gear)) return;
        foreach (var buffs in _buffContainer.Values)
            foreach (var buff in buffs) buff.Apply(gear);
    }

    public void RemoveAllBuffFromGear(Gear gear)
    {
        // It is a guest no longer, so that it gets everything anew when it comes back.
        if (_gears.Remove(gear)) RemoveAllBuffFromGearPassCheck(gear);
    }

    public void RemoveAllBuffFromGearPassCheck(Gear gear)
    {
        foreach (var buffs in _buffContainer.Values)
            foreach (var buff in buffs) buff.Remove(gear);
    }
}
