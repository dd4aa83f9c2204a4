namespace Game.Combat.SkillSystem;

/// <summary>
/// Each time the gears are offered. Whom it drew there is kept with the run: whoever leaves and comes back would draw until
/// the best gear has it.
/// </summary>
public sealed class EnterShopComponent : SkillEventComponent
{
    IReadOnlyList<IEffectTarget> _drawn = [];
    int[]? _saved;
    int _wave = -1;

    public EnterShopComponent(SimpleSkill skill) : base(skill) => Listen(PlayerActionEventType.EnterShop, () =>
    {
        if (_saved is null) skill.DoActivateOrCast();
        else
        {
            skill.SetTarget([.. _saved.Where(static place => place >= 0 && place < Gear.AllGears.Count).Select(static place => Gear.AllGears[place])]);
            skill.Cast();
        }
        (_drawn, _saved, _wave) = ([.. skill.Targets], null, Globals.Wave);
        skill.Bag?.ContentDropArea.FetchBagGeneralStats();
    });

    /// <summary>The places of the drawn gears among all that are saved, or null before this wave's draw.</summary>
    public int[]? Drawn
    {
        get => _saved ?? (_wave != Globals.Wave ? null : [.. Gear.AllGears.Where(static gear => !gear.IsDestroyed).Index().Where(gear => _drawn.Contains(gear.Item)).Select(static gear => gear.Index)]);
        set => _saved = value;
    }
}
