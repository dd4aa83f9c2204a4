/*
 * Shows one skill as a round button and fires it on a tap. OnUpdate turns the state of Skill into
 * glow, veil and seconds; Click checks the readiness and the targets, then Activate fires the
 * skill and keeps the button enlarged until casting ends. Skill has to be set before UpdateInfo,
 * which reads its readiness. The animations carry the same id, so Refuse and Activate can finish
 * one that is still running.
 */
namespace Game.Combat;

/// <summary>A gear that waits for a tap. Ready it glows; else a veil and the seconds tell how long it still thinks.</summary>
public class ActiveSkillButton : Component
{
    public const float Side = 188;
    /// <summary>
    /// A Cooldown01 of 1 gives a veil of .95; the full 1 is left to casting.
    /// </summary>
    const float ClickPause = .2f, ThresholdFinishCooldown = .95f;

    readonly Image _skillIcon = new(null, 122) { Y = 4 };
    readonly WaitVeil _cooldown = new() { Size = new(Side - 32), Y = 4 };
    readonly Label _cooldownCounterText = new("", Style.Caption with { Size = 68, Outline = 11 }) { Y = 4, Wraps = false };
    readonly UiObject _activateableVfx = new("Ready", static (c, box) =>
    {
        using var glow = Paints.Blurred(Palette.GoldLight, 20);
        c.DrawCircle(box.MidX, box.MidY, box.Width / 2 + 16, glow);
    })
    { Anchor = Anchor.Stretch, Overhang = 90, Active = false };

    readonly UiObject _face;
    Rarity _rarity;
    double _clickTime = double.MinValue;
    /// <summary>
    /// No real count is -1, so the first Show writes the text.
    /// </summary>
    int _seconds = -1;
    bool? _wasReady;

    ActiveSkillButton() => _face = new("Face", Draw) { Anchor = Anchor.Stretch };

    public SimpleSkill? Skill { get; set; }
    Button Button => (Button)Object;

    public static Button Build()
    {
        var face = new ActiveSkillButton();
        var button = new Button { Size = new(Side), Overhang = 90, Components = [face], Children = [face._activateableVfx, face._face, face._skillIcon, face._cooldown, face._cooldownCounterText] };
        button.OnClick = face.Click;
        return button;
    }

    public void UpdateInfo(string skillIconName, string sourceIconName, Rarity sourceRarity)
    {
        _skillIcon.Key = skillIconName.Length > 0 ? skillIconName : sourceIconName;
        _rarity = sourceRarity;
        _face.Redraw();
        // A skill that is ready when it is handed over raises no alarm: OnUpdate sounds it only
        // after a false.
        _wasReady = IsReady();
        Button.Interactable = true;
    }

    public bool IsReady() => Skill.Exists() && Skill is { CooldownReady: true, InCastingTime: false };

    protected override void OnUpdate()
    {
        var isReady = IsReady();
        _activateableVfx.Active = isReady;
        // Casting comes before the cooldown because IsReady is false in both. With 2.1 seconds
        // left and Cooldown01 at .5, the label says 3 and the veil is .475.
        if (!Skill.Exists()) Show(0, 0);
        else if (Skill.InCastingTime) Show(1, 0);
        else if (!isReady) Show(Skill.Cooldown01 * ThresholdFinishCooldown, (int)MathF.Ceiling(Skill.RemainTime));
        else Show(0, 0);
        if (isReady && _wasReady == false)
        {
            DefaultSoundConfig.PlaySound("Sound_Skill_Alarm");
            Tween.PunchScale(Object, .12f, .3f).Id(this);
        }
        _wasReady = isReady;
    }

    void Show(float share, int seconds)
    {
        _cooldown.Share = share;
        if (seconds == _seconds) return;
        _seconds = seconds;
        _cooldownCounterText.Text = seconds > 0 ? seconds.ToString(CultureInfo.InvariantCulture) : "";
    }

    void Click()
    {
        // Swallowed taps don't renew the pause, as the time is noted only after this check.
        if (Time.Now - _clickTime < ClickPause) return;
        _clickTime = Time.Now;
        if (!IsReady())
        {
            if (Skill.Exists() && !Skill.InCastingTime) Refuse("COMBAT/Toast_SkillNotReady");
            return;
        }
        Skill!.FindTarget();
        if (Skill.Targets.Count > 0) Run(Activate);
        else Refuse("COMBAT/Toast_NobodyInReach");
    }

    void Refuse(string why)
    {
        Tween.Complete(this);
        Tween.ShakePosition(Object, new(12), .1f).Unscaled().Id(this);
        ToastNotification.Show(GameMessageType.Toast, why, 1);
    }

    async Task Activate()
    {
        // Held locally, since HideActiveSkillUI may set Skill to null during the waits below.
        var skill = Skill!;
        skill.DoActivateOrCast();
        Tween.Complete(this);
        await Tween.Scale(Object, 1.2f, .2f).Unscaled().Id(this);
        // Also ends when the skill is gone; otherwise the button would stay at 1.2.
        await Frame.Until(() => !skill.Exists() || !skill.InCastingTime);
        await Tween.Scale(Object, 1, .5f).Unscaled().Id(this);
    }

    void Draw(SKCanvas c, SKRect box)
    {
        var tone = Tone.Rarity((int)_rarity);
        var radius = box.Width / 2;
        c.Block(box, tone, radius);
        c.Well(new(box.Left + 16, box.Top + 14, box.Right - 16, box.Bottom - 20), tone.Deep.Mix(Palette.Plum, .35f), radius - 16);
    }
}
