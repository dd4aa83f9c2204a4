/*
 * Lines up buttons for skills that carry an ActiveSkillButtonComponent, over three drawn places.
 * ShowActiveSkillUI offers the skills of the hero's item passives first, then those of the given
 * gears, and fades the row in; HideActiveSkillUI takes back what was activated and lets go of the
 * skills. Buttons are created on demand and stay in the list for the next showing.
 */
namespace Game.Combat;

/// <summary>The skills that wait for a tap: alarms, and what the hero's own things can do.</summary>
public class ActiveSkillUIManager : Component
{
    const float DelayAppear = .8f, FadeTime = .2f;
    const int Places = 3;

    readonly List<Button> _buttons = [];
    readonly UiObject _row, _places;

    ActiveSkillUIManager(UiObject row, UiObject places) => (_row, _places) = (row, places);

    public IReadOnlyList<Button> Buttons => _buttons;

    public static UiObject Build()
    {
        var row = new Row("Alarms", spacing: 28) { Anchor = Anchor.Stretch, Pivot = Anchor.Left, Align = Anchor.Left, Alpha = 0, Interactable = false };
        var places = new UiObject("Places", static (c, box) =>
        {
            // The step of 216 is a button's 188 plus the row's spacing of 28, so the centres at
            // 94, 310 and 526 match three unscaled buttons.
            for (var i = 0; i < Places; i++) HudArt.Place(88)(c, Painter.Around(94 + i * 216, box.MidY, 176, 176));
        })
        { Anchor = Anchor.Stretch };
        var group = new UiObject("Skills") { Rect = new(102, 84, 652, 188), Children = [places, row] };
        group.Add(new ActiveSkillUIManager(row, places));
        // For chapters nothing lies in these places.
        group.GetOrAdd<PointerEvents>().Clicked += _ => TooltipPopup.Show("", "COMBAT/TapPlace", group, new(0, 80), TooltipType.Middle);
        return group;
    }

    public void ShowActiveSkillUI(IEnumerable<Gear> gears)
    {
        // Skills that wait for nobody use up a place, too.
        var (place, shown) = (0, 0);
        // Passives from other sources, or without a visual, are not offered and take no index.
        foreach (var passive in Globals.GetPassiveManager(1)?.Passives ?? [])
            if (passive.Source is OwnedItemEntity item && item.GetResourceEntity<ResourceEntityHasVisual>() is { } visual) Offer(passive.Skill, visual.IconName, visual.Rarity);
        foreach (var gear in gears)
            foreach (var skill in gear.Skills) Offer(skill, gear.SkillIconName, gear.Rarity);
        // Buttons from an earlier, longer showing would otherwise stay visible.
        for (var i = place; i < _buttons.Count; i++) _buttons[i].Active = false;
        HudArt.Squeeze(_row, shown, Places);
        // Smaller buttons don't cover them.
        _places.Active = shown <= Places;
        // With nothing to tap, the row stays untouchable and transparent, as Build or the last
        // hiding left it.
        if (shown == 0) return;
        _row.Interactable = true;
        Fade(1, DelayAppear);

        void Offer(SimpleSkill skill, string icon, Rarity rarity)
        {
            var at = place++;
            var isActive = skill.Components.Exists(static component => component is ActiveSkillButtonComponent);
            if (!isActive)
            {
                if (at < _buttons.Count) _buttons[at].Active = false;
                return;
            }
            // Indices skipped by passive skills are filled with inactive buttons. If the first
            // skill needs no tap and the second does, the second makes buttons 0 and 1 and shows
            // only 1.
            while (at >= _buttons.Count)
            {
                var added = ActiveSkillButton.Build();
                added.Active = false;
                _buttons.Add(added);
                _row.Add(added);
            }
            shown++;
            _buttons[at].Active = true;
            var face = _buttons[at].Require<ActiveSkillButton>();
            // Must precede UpdateInfo, which asks this skill whether it is ready.
            face.Skill = skill;
            face.UpdateInfo(skill.Data.Icon, icon, rarity);
        }
    }

    public void HideActiveSkillUI()
    {
        foreach (var button in _buttons)
        {
            var face = button.Require<ActiveSkillButton>();
            if (face.Skill.Exists()) face.Skill.UndoActivateOrCast();
            face.Skill = null;
            button.Active = false;
        }
        _row.Interactable = false;
        Fade(0, 0);
    }

    void Fade(float alpha, float delay)
    {
        // Without this, an appearance still waiting out its delay could bring the row back after
        // it was hidden.
        Tween.Kill(this);
        Tween.To(_row, static row => row.Alpha, static (row, value) => row.Alpha = value, alpha, FadeTime).Delay(delay).Id(this);
    }
}
