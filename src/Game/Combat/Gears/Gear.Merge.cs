namespace Game.Combat;

// What it is worth, and how it becomes more.
public partial class Gear
{
    public float Power => StatHolder.GetValue(StatName.None);

    public bool CanMerged(IMergeableItem? other) =>
        other is Gear gear && !IsDestroyed && !gear.IsDestroyed && MergeTo is not null && gear.MergeTo is not null && gear.Id == Id;

    public void SetMergeable(IMergeableItem? item)
    {
        MergeableGear = item as Gear;
        // A gear in the hand is on no board that would take back what its last place gave.
        if (MergeableGear is not null && InDragging) CancelEffects();
    }

    /// <summary>It becomes its next level where it lies.</summary>
    public void Upgrade(int value)
    {
        if (Draggable.DropArea is not { } area || Owner is null) return;
        area.UpgradeGear(this, Owner);
        UpgradedFeedback?.Play();
        GearLuckyEvent.Trigger(this);
    }

    /// <summary>Keeps what those before it had been given for good.</summary>
    public void ReceiveStats(params ReadOnlySpan<Gear> gears)
    {
        for (var stat = StatName.None; stat < StatName.Last; stat++)
            foreach (var gear in gears) StatHolder.Get(stat).AddModifiers(gear.StatHolder.Get(stat));
    }

    /// <summary>One that was made where others lay takes its place there in the next frame, if it is still there then.</summary>
    /// <param name="area">Where it goes, whatever lies below it; left out, whoever takes it there.</param>
    internal void LandNextFrame(DropArea? area, Action then) => Run(async () =>
    {
        await Frame.Next();
        if (IsDestroyed) return;
        UpdateDraggingGridPoints();
        // Whoever has taken it meanwhile lets it fall.
        if (area.Exists() && !InDragging)
        {
            area.DropGearHere(this);
            Drop();
        }
        else Draggable.DropNInvoke();
        then();
    });

    void SetData(GearData data)
    {
        _gearData = data;
        StatHolder.Get(StatName.None).BaseValue = data.GearPower;
        foreach (var modifier in data.GetGearUpgradeData().StatModifiers)
        {
            var stat = StatHolder.Get((StatName)modifier.StatId);
            stat.RemoveAllModifiersFromSource(GearUpgradeStatSource.Global);
            stat.AddModifier(new(modifier.Value, ModificationType.PercentAdd, GearUpgradeStatSource.Global));
        }
        HasAtkSprite = data.AtkSpriteName != "";
        (_atkSprite ??= AddHolder<SpriteAddressable>()).SetSprite(data.AtkSpriteName);
        (_uiSprite ??= AddHolder<SpriteAddressable>()).SetSprite(data.UiIconPath);
        (_mergeVfx ??= AddHolder<PrefabAddressable>()).SetPrefab(data.MergeAppearVfxName);
    }

    T AddHolder<T>() where T : Component, new() => Object.Add<T>();
}
