namespace Game.Combat;

/// <summary>A gear that several neighbours help shines, the more the stronger.</summary>
public class GearStatusVFX : Component
{
    const int StartLevel = 2;
    static readonly float[] Strengths = [.45f, .7f, 1];

    /// <summary>Round its plate.</summary>
    public required GearShape Glow { get; init; }
    /// <summary>How many buffs it has.</summary>
    public int VFXLevel { get; private set; }

    Gear Gear => field ??= Object.Require<Gear>();

    public void PlaySynergyEffect(bool value)
    {
        var isOn = value && VFXLevel > StartLevel;
        Glow.Object.Active = isOn;
        if (!isOn) return;
        Glow.Show(Gear.GearData);
        Glow.Renderer!.Opacity = Strengths[Math.Min(VFXLevel - StartLevel - 1, Strengths.Length - 1)];
    }

    public void ResetScale() => Gear.Look.Rest();

    protected override void OnUpdate()
    {
        var level = Gear.InBag ? Gear.BuffReceived : 0;
        if (level == VFXLevel) return;
        VFXLevel = level;
        PlaySynergyEffect(level > 0);
    }
}
