/*
 * Shows a freshly merged gear with its skill, which is unlocked before the player's eyes. FillCard
 * builds the card and plans the unlocking, while the base class runs the flight. Fly takes .2, .5
 * and .12 seconds, .82 in all, and OnArrived follows with shaking and sound.
 */
namespace Game.Combat;

/// <summary>Two gears have become one of the highest level: the run holds its breath for it.</summary>
public sealed class GearLevel5Popup() : GearShowPopup("GEARSHOW/Pack")
{
    public const string ScreenName = "Modal_GearLevel5Popup";

    const float FlyOutDuration = .2f, FlyOutJumpPower = 300, RecoveryDuration = 1.5f, UnlockAfter = .7f;

    /// <summary>
    /// Set by SkillPart while the card is filled; PlayFlashVFX needs it later.
    /// </summary>
    IntroSkillSlot _slot = null!;

    public void UpdateInfo(Gear gear, Action onPopComplete) => Show(gear, onPopComplete);

    internal static SceneObject Build() => Build(ScreenName, new GearLevel5Popup());

    protected override string Pill(GearData data) => Texts.Get("GEARSHOW/Level", data.MergeLevel);

    protected override void FillCard(UiObject card, Gear gear)
    {
        var data = gear.GearData;
        card.Add(Description(data, new(50, 86, 800, 96)));
        card.Add(SkillPart(data, new(44, 200, 812, 200), IntroSkillSlotState.Unlocked, out _slot));
        card.Add(SynergyPart(data, new(44, 428, 812, 168)));
        // Without a skill the slot stays disabled, and no unlocking may be planned for it.
        if (Skill is null) return;
        // Its lock springs open while one looks.
        _slot.SkillSlotState = IntroSkillSlotState.Locked;
        // Only the slot goes back to locked. Frame and heading were built as unlocked and already
        // announce the new skill. The icon is set again after the state, in the order that
        // SkillPart keeps as well.
        _slot.UpdateInfo(data.Display_Skill5Icon, Rarity.Mystic);
        // Runs in real time, so a slowed or halted game doesn't hold it up.
        Tween.Call(UnlockAfter, PlayFlashVFX).Unscaled().Link(this);
    }

    void PlayFlashVFX()
    {
        _slot.Unlock();
        DefaultSoundConfig.PlaySound("UI_Trait_Take");
    }

    // It leaps over its place, hangs there for a moment, and comes down with all its weight.
    protected override Sequence Fly(UiObject picture, Vector2 home, float size) => new Sequence()
        .Append(Tween.Jump(picture, home + new Vector2(0, 25), FlyOutJumpPower, 1, FlyOutDuration))
        .Join(Tween.Scale(picture, size * 1.1f, FlyOutDuration))
        .Join(Tween.Rotate(picture, 5, FlyOutDuration))
        .Append(Tween.Move(picture, home + new Vector2(0, 50), .5f).Ease(Ease.OutExpo))
        .Join(Tween.Scale(picture, size * 1.3f, .5f).Ease(Ease.OutExpo))
        .Join(Tween.Rotate(picture, 15, .5f).Ease(Ease.OutExpo))
        .Append(Tween.Move(picture, home, .12f))
        .Join(Tween.Scale(picture, size, .12f))
        .Join(Tween.Rotate(picture, 0, .12f));

    protected override void OnArrived(Gear gear)
    {
        Tween.ShakePosition(gear.Renderer.Object, new(.1f), RecoveryDuration, vibrato: 15, randomness: 45);
        Tween.ShakeRotation(gear.Renderer.Object, 10, RecoveryDuration, vibrato: 15, randomness: 45);
        Camera.Main?.Object.Get<CameraShaker>()?.ShakeCamera(.3f, .14f, 60, useUnscaledTime: true);
        DefaultSoundConfig.PlaySound("Sound_Gear_Land");
    }
}
