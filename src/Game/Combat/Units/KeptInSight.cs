namespace Game.Combat;

/// <summary>What of the Keepers no number shall cover: their bars, and a boss's face.</summary>
static class KeptInSight
{
    public static bool Touches(Vector2 middle, Vector2 size)
    {
        foreach (var unit in ListUnits.GetByTeam(Team.TeamB).Units)
        {
            if (unit.health?.HealthBar is { IsSmallBarShown: true } bar && Meet(bar.Object.WorldPosition, SmallBar.Size)) return true;
            if (unit.Model is not CharacterModelAnimator { Size: var body } || unit.Object.Get<EnemyController>()?.IsBoss != true) continue;
            // They look to the left.
            body *= unit.Object.Scale.Y;
            if (Meet(unit.Object.WorldPosition + body * new Vector2(-.22f, .7f), body * new Vector2(.5f, .5f))) return true;
        }
        return false;

        bool Meet(Vector2 at, Vector2 room)
        {
            var apart = Vector2.Abs(at - middle) * 2;
            return apart.X < size.X + room.X && apart.Y < size.Y + room.Y;
        }
    }
}
