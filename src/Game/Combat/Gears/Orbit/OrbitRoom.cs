namespace Game.Combat;

/// <summary>Moves hovering gears apart, by their size, until none lies over another or over the hero. Many make themselves smaller for it.</summary>
static class OrbitRoom
{
    const int Rounds = 80;
    const float Smallest = .6f, Step = .08f;
    // World units that nobody notices.
    const float Touch = .06f;

    // Between the edge of the window and the place where Keepers stop.
    static readonly Vector2 UpperLeft = RunLayout.At(20, 440), LowerRight = RunLayout.At(570, 1340);
    static readonly (Vector2 Place, Vector2 Reach) Hero = (RunLayout.At(236, 1010), new(1.35f, 1.95f));

    public static void Spread(IEnumerable<OrbitingGear> gears)
    {
        OrbitingGear[] all = [.. gears];
        var size = 1 + Step;
        (Vector2 Place, Vector2 Reach)[] standing;
        do
        {
            size -= Step;
            standing = Array.ConvertAll(all, gear => (gear.Object.WorldPosition, size * ReachOf(gear)));
        }
        while (!FindRoom(standing) && size - Step >= Smallest);
        for (var i = 0; i < all.Length; i++) (all[i].Object.WorldPosition, all[i].Shrinking.Scale) = (standing[i].Place, new(size));
    }

    /// <returns>There is enough of it.</returns>
    static bool FindRoom((Vector2 Place, Vector2 Reach)[] gears)
    {
        for (var round = 0; round < Rounds; round++)
        {
            var worst = 0f;
            for (var i = 0; i < gears.Length; i++)
            {
                ref var gear = ref gears[i];
                gear.Place += Push(gear.Place - Hero.Place, gear.Reach + Hero.Reach);
                for (var j = 0; j < i; j++)
                {
                    var push = Push(gear.Place - gears[j].Place, gear.Reach + gears[j].Reach);
                    gear.Place += push / 2;
                    gears[j].Place -= push / 2;
                    worst = MathF.Max(worst, push.Length());
                }
                gear.Place = Vector2.Clamp(gear.Place, new Vector2(UpperLeft.X, LowerRight.Y) + gear.Reach, new Vector2(LowerRight.X, UpperLeft.Y) - gear.Reach);
            }
            if (worst < Touch) return true;
        }
        return false;
    }

    /// <summary>The shortest way out of each other.</summary>
    static Vector2 Push(Vector2 apart, Vector2 room)
    {
        var share = (apart / room).Length();
        return share >= 1 ? Vector2.Zero : share < .01f ? new(0, room.Y) : apart * (1 / share - 1);
    }

    /// <summary>Half its picture, as it is turned: some will soon look at the Keepers.</summary>
    static Vector2 ReachOf(OrbitingGear gear)
    {
        var (sin, cos) = MathF.SinCos((gear.Object.Require<OrbitingRotation>().Enabled ? gear.Picture.Rotation : gear.Picture.WorldRotation) * MathF.PI / 180);
        var (size, turn) = (gear.Renderer.Size / 2, new Vector2(MathF.Abs(cos), MathF.Abs(sin)));
        return new(Vector2.Dot(size, turn), Vector2.Dot(size, new(turn.Y, turn.X)));
    }
}
