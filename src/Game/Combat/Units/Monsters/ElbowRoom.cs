namespace Game.Combat;

/// <summary>
/// Lets Keepers queue beside and behind each other. Who came first stays, later ones go round, and nobody moves a boss. It
/// changes neither when they strike nor who is hit: reach counts from where they would stand alone, and who swings or shoots
/// through that place still hits them.
/// </summary>
public sealed class ElbowRoom : Component
{
    // How much of a figure wants to be seen, to each side of its middle.
    const float Width = .42f, Height = .3f;
    // World units a second: how fast they go round for each unit that they are too near, and how fast they close up again.
    const float Yielding = 6, ClosingUp = .8f;
    const float Farthest = 4.6f;

    readonly List<(Vector2 Middle, Vector2 Reach)> _standing = [];

    protected override void OnFixedUpdate()
    {
        _standing.Clear();
        Stand(bosses: true);
        Stand(bosses: false);
    }

    void Stand(bool bosses)
    {
        foreach (var unit in ListUnits.GetByTeam(Team.TeamB).Units)
        {
            if (unit.Model is not CharacterModelAnimator model || unit.Object.Get<EnemyController>() is not { } keeper || keeper.IsBoss != bosses) continue;
            var size = model.Size * unit.Object.Scale.Y;
            var (middle, reach) = (new Vector2(0, size.Y / 2), size * new Vector2(Width, Height));
            if (!bosses && !keeper.IsPushed)
            {
                unit.StepAside(GoRound(unit, middle, reach));
                StretchHitBox(keeper);
            }
            _standing.Add((unit.Object.Position + middle, reach));
        }
    }

    Vector2 GoRound(Unit unit, Vector2 middle, Vector2 reach)
    {
        var (push, side) = (Vector2.Zero, 1);
        foreach (var other in _standing)
        {
            var (way, room) = (unit.Object.Position + middle - other.Middle, reach + other.Reach);
            side = -side;
            var near = 1 - (way / room).Length();
            if (near <= 0) continue;
            // Nobody gets nearer to the hero by it.
            if (way.X < .1f) way = new(.1f, way.Y == 0 ? side : way.Y);
            push += near * room * Vector2.Normalize(way / room);
        }
        var (place, far) = (unit.Place, unit.Aside.Length());
        var aside = unit.Aside + Time.Delta * Yielding * push;
        if (far > 0) aside -= unit.Aside / far * MathF.Min(ClosingUp, 2 * far) * Time.Delta;
        return new(Math.Clamp(aside.X, 0, MathF.Max(0, Farthest - place.X)), Field.Keep(place.Y + aside.Y) - place.Y);
    }

    static void StretchHitBox(EnemyController keeper)
    {
        var (box, row, way) = (keeper.Object.Require<BoxCollider>(), keeper.MonsterData, keeper.Unit.Aside / keeper.Object.Scale);
        (box.Offset, box.Size) = (row.ColliderOffset - way / 2, row.ColliderSize + Vector2.Abs(way));
    }
}
