namespace Game.Combat;

/// <summary>What no number shall cover: the Keepers' bars and faces, and all that stands above the field.</summary>
static class KeptInSight
{
    static readonly float Highest = RunLayout.At(0, 300).Y;

    public static bool Touches(Vector2 middle, Vector2 size)
    {
        if (middle.Y + size.Y / 2 > Highest) return true;
        foreach (var unit in ListUnits.GetByTeam(Team.TeamB).Units)
        {
            if (unit.health?.HealthBar is { IsSmallBarShown: true } bar && Meet(bar.Object.WorldPosition, SmallBar.Size)) return true;
            if (unit.Model is not CharacterModelAnimator { Size: var body }) continue;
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
