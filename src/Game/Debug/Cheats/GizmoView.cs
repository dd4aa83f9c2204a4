/*
 * Draws outlines at the units' colliders and at the hero's target point, about ten times a second
 * while the component exists. Each outline lasts as long as the pause between two rounds, so the
 * picture looks steady and still follows movement.
 */
using Game.Combat;

namespace Game.Testing;

/// <summary>Shows where everybody can be hit, and how far the hero's weapons reach.</summary>
sealed class GizmoView : Component
{
    const float Every = .1f, Sight = 60;

    double _next;

    protected override void OnUpdate()
    {
        if (Time.Now < _next) return;
        _next = Time.Now + Every;
        foreach (var unit in ListUnits.GetByTeam(Team.TeamA).Units.Concat(ListUnits.GetByTeam(Team.TeamB).Units))
            if (unit.Object.Get<BoxCollider>() is { } box) GlobalGizmoDrawer.DrawRect(unit.Object.WorldPosition + box.Offset * unit.Object.Scale, box.Size * unit.Object.Scale, Every);
        if (CheatUI.GetPlayer() is not { } hero) return;
        var at = hero.GetTargetPointPosition();
        GlobalGizmoDrawer.DrawCircle(at, .2f, Every);
        // Distinct leaves one cone per range; without a bag there are none.
        var ranges = Globals.GetBag(1)?.ContentDropArea.Gears.SelectMany(static gear => gear.Skills).Select(static skill => skill.Range).Distinct() ?? [];
        foreach (var range in ranges) GlobalGizmoDrawer.DrawCone(at, range, Sight, Every);
    }
}
