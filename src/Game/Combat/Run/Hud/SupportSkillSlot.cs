/*
 * Draws a skill's icon on a plate in its rarity's colour, under a veil that shrinks as the skill
 * becomes ready. UpdateInfo gives the slot a skill and Empty takes it away; OnUpdate reads the
 * cooldown from whatever skill is set. The rarity also decides what the frame looks like: null
 * means a free place, drawn as a dashed outline.
 */
namespace Game.Combat;

/// <summary>A skill that works by itself, with the time that it waits.</summary>
public class SupportSkillSlot : Component
{
    readonly Image _iconImg;
    readonly WaitVeil _cooldownImg;
    readonly UiObject _frame;
    readonly float _radius;
    SimpleSkill? _skill;
    Rarity? _rarity;

    protected SupportSkillSlot(float size, float radius)
    {
        _radius = radius;
        _iconImg = new(null, size * .66f) { IsLifted = true, Y = 3 };
        // The margins match the pale field in Draw, so the veil covers just that. The corner is
        // kept at 1 or more because WaitVeil takes 0 for a round field: a radius of 19 gives 11,
        // one of 8 gives 1.
        _cooldownImg = new(Math.Max(1, radius - 8)) { Anchor = Anchor.Stretch, Margin = new(8, 8, 8, 15) };
        _frame = new("Frame", Draw) { Anchor = Anchor.Stretch };
    }

    /// <param name="radius">Half the size for a round one.</param>
    public static UiObject Build(float size, float radius) => (UiObject)SceneObject.Build(() =>
    {
        var slot = new SupportSkillSlot(size, radius);
        return new UiObject("Skill") { Size = new(size), Components = [slot], Children = [slot._frame, slot._iconImg, slot._cooldownImg] };
    });

    /// <summary>
    /// The skill may be null, for something that has an icon but nothing to wait for; the veil then
    /// stays away.
    /// </summary>
    public virtual void UpdateInfo(string iconName, SimpleSkill? skill, Rarity rarity)
    {
        (_skill, _rarity) = (skill, rarity);
        _iconImg.Active = true;
        _iconImg.Key = iconName;
        _frame.Redraw();
    }

    /// <summary>A free place.</summary>
    public void Empty()
    {
        (_skill, _rarity) = (null, null);
        // UpdateInfo switches the icon on again when the place is filled.
        _iconImg.Active = false;
        _cooldownImg.Share = 0;
        _frame.Redraw();
    }

    /// <summary>
    /// Setting this in each update is cheap, since WaitVeil redraws only when the share reaches
    /// another of its steps.
    /// </summary>
    protected override void OnUpdate() => _cooldownImg.Share = _skill.Exists() ? _skill.Cooldown01 : 0;

    void Draw(SKCanvas c, SKRect box)
    {
        if (_rarity is not { } rarity)
        {
            HudArt.Place(_radius)(c, box);
            return;
        }
        var tone = Tone.Rarity((int)rarity);
        c.Block(box, tone, _radius, 7, 4);
        var field = new SKRect(8, 8, box.Right - 8, box.Bottom - 15);
        using var pale = Paints.Vertical(field.Top, field.Bottom, SKColors.White, tone.Light.Mix(SKColors.White, .3f));
        c.DrawRoundRect(field, _radius - 8, _radius - 8, pale);
    }
}
