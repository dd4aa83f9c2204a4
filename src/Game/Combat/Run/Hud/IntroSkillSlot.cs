namespace Game.Combat;

/// <summary>A skill that a gear has, will have at its highest level, or doesn't have.</summary>
public class IntroSkillSlot : Component
{
    readonly Image _skillIcon = new(null, 72) { Y = 3 };
    readonly UiObject _face, _lockUI = new Image("locked", 44) { Name = "Lock", Anchor = Anchor.BottomRight };
    Rarity _rarity;

    IntroSkillSlot() => _face = new("Face", Draw) { Anchor = Anchor.Stretch };

    public IntroSkillSlotState SkillSlotState { get; set; }

    public static UiObject Build()
    {
        var slot = new IntroSkillSlot();
        return new("SkillSlot") { Size = new(108), Components = [slot], Children = [slot._face, slot._skillIcon, slot._lockUI] };
    }

    public void UpdateInfo(string iconName, Rarity rarity)
    {
        _rarity = rarity;
        if (SkillSlotState != IntroSkillSlotState.Disable) _skillIcon.Key = iconName;
        _skillIcon.Active = SkillSlotState != IntroSkillSlotState.Disable;
        _skillIcon.Tint = SkillSlotState == IntroSkillSlotState.Locked ? SKColors.White.Fade(.5f) : SKColors.White;
        _lockUI.Active = SkillSlotState == IntroSkillSlotState.Locked;
        _face.Redraw();
    }

    void Draw(SKCanvas c, SKRect box)
    {
        var tone = SkillSlotState == IntroSkillSlotState.Unlocked ? Tone.Rarity((int)_rarity) : Tone.Slate;
        c.Block(box, tone, 28, 6, 4);
        using var pale = Paints.Fill(tone.Light.Mix(SKColors.White, .5f));
        c.DrawRoundRect(new(8, 8, box.Right - 8, box.Bottom - 14), 20, 20, pale);
    }
}
