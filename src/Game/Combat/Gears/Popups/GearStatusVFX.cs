namespace Game.Combat;

/// <summary>A gear that several neighbours help shines, the more the stronger, and swells with every one that begins to.</summary>
public partial class GearStatusVFX : Component
{
    const int StartLevel = 2;
    const float ScalePercent = .1f, ScaleDuration = .6f, BackDuration = .3f, ShineTime = .9f;
    static readonly float[] Strengths = [.45f, .7f, 1];

    int _pulses;
    Sequence? _scaleTween;
    Gear? _dragged;
    bool _wasInBag;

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

    /// <summary>For a moment, whoever helps it.</summary>
    public void Shine()
    {
        Glow.Show(Gear.GearData);
        Glow.Object.Active = true;
        var light = Glow.Renderer!;
        light.Opacity = 1;
        Tween.To(light, static it => it.Opacity, static (it, opacity) => it.Opacity = opacity, 0, ShineTime).Ease(Ease.InQuad).Link(this).OnDone(() => PlaySynergyEffect(Gear.InBag));
    }

    /// <summary>Further pulses while one runs add to it.</summary>
    public void ScaleUp(int scaleTime)
    {
        _pulses += scaleTime;
        _scaleTween?.Kill();
        _scaleTween = new Sequence()
            .Append(Tween.Scale(Picture, 1 + _pulses * ScalePercent, ScaleDuration).Ease(Ease.InOutQuad))
            .Append(Tween.Scale(Picture, 1, BackDuration).Ease(Ease.InOutQuad))
            .Then(() => _pulses = 0);
        _scaleTween.Link(this);
    }

    public void ResetScale()
    {
        if (_pulses == 0) return;
        _scaleTween?.Kill();
        _pulses = 0;
        Picture.Scale = Vector2.One;
    }

    SceneObject Picture => Gear.Renderer.Object;

    protected override void OnUpdate()
    {
        if (_dragged != Gear.DraggingGear)
        {
            _dragged = Gear.DraggingGear;
            if (_dragged is not null) ResetScale();
        }
        if (VFXLevel == Gear.BuffReceived && _wasInBag == Gear.InBag) return;
        var added = Gear.BuffReceived - VFXLevel;
        (VFXLevel, _wasInBag) = (Gear.BuffReceived, Gear.InBag);
        PlaySynergyEffect(Gear.InBag);
        // What the hand only tries out is shown by other means.
        if (added > 0 && Gear.InBag && _dragged is null) ScaleUp(added);
    }
}
