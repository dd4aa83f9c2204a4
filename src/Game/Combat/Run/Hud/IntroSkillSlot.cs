/*
 * Shows one skill as a square tile whose icon, tint, padlock and face colour all follow
 * SkillSlotState. Setting that state redraws nothing, so a caller sets it first and then calls
 * UpdateInfo, which brings the parts into line. Unlock does both for a slot that was already
 * filled and adds the animation.
 */
namespace Game.Combat;

/// <summary>A skill that a gear has, will have at its highest level, or doesn't have.</summary>
public class IntroSkillSlot : Component
{
    const float Size = 146;

    readonly Image _skillIcon = new(null, Size * .66f) { Y = 4 };
    readonly Image _lockUI = new("locked", 60) { Name = "Lock", Anchor = Anchor.TopRight, Position = new(14, 12) };
    readonly UiObject _face;
    Rarity _rarity;

    IntroSkillSlot() => _face = new("Face", Draw) { Anchor = Anchor.Stretch };

    public IntroSkillSlotState SkillSlotState { get; set; }

    public static UiObject Build()
    {
        var slot = new IntroSkillSlot();
        return new("SkillSlot") { Size = new(Size), Components = [slot], Children = [slot._face, slot._skillIcon, slot._lockUI] };
    }

    public void UpdateInfo(string iconName, Rarity rarity)
    {
        _rarity = rarity;
        // A disabled slot keeps its former key, because the icon is hidden by the next line
        // anyway.
        if (SkillSlotState != IntroSkillSlotState.Disable) _skillIcon.Key = iconName;
        _skillIcon.Active = SkillSlotState != IntroSkillSlotState.Disable;
        _skillIcon.Tint = SkillSlotState == IntroSkillSlotState.Locked ? SKColors.White.Fade(.5f) : SKColors.White;
        _lockUI.Active = SkillSlotState != IntroSkillSlotState.Disable;
        _lockUI.Key = SkillSlotState == IntroSkillSlotState.Unlocked ? "unlocked" : "locked";
        _face.Redraw();
    }

    /// <summary>Its lock springs open.</summary>
    public void Unlock()
    {
        SkillSlotState = IntroSkillSlotState.Unlocked;
        // The icon and rarity from the last UpdateInfo are passed in again, so only the state
        // changes. The rarity was kept for this, as a locked face is drawn without it.
        UpdateInfo(_skillIcon.Key ?? "", _rarity);
        Tween.PunchScale(Object, .25f, .35f, vibrato: 6).Unscaled();
        Tween.PunchRotation(_lockUI, 24, .5f, vibrato: 6).Unscaled();
    }

    void Draw(SKCanvas c, SKRect box)
    {
        // The rarity's colour is held back until the skill is unlocked.
        var tone = SkillSlotState == IntroSkillSlotState.Unlocked ? Tone.Rarity((int)_rarity) : Tone.Slate;
        c.Block(box, tone, 30, 7);
        using var pale = Paints.Fill(tone.Light.Mix(SKColors.White, .5f));
        c.DrawRoundRect(new(10, 10, box.Right - 10, box.Bottom - 17), 21, 21, pale);
    }
}
