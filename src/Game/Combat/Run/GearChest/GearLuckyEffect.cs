namespace Game.Combat;

/// <summary>Says over a gear that it came out better than it was asked for.</summary>
public sealed class GearLuckyEffect : Component
{
    protected override void OnEnable() => GearLuckyEvent.Triggered += Show;
    protected override void OnDisable() => GearLuckyEvent.Triggered -= Show;

    static void Show(GearLuckyEvent luck) =>
        FloatingTextSpawner.Instance?.CreateSynercyText(luck.Gear.Object, Texts.Get("BATTLE/Lucky"), new(luck.Gear.Object.WorldPosition, luck.Gear.Object.WorldZ), variant: 1, color: Palette.GoldLight);
}
