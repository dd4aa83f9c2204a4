namespace Game.Combat;

/// <summary>Builds Keepers: everything that a monster's row asks for by its picture's key.</summary>
public static class KeeperModel
{
    public const string Key = "keeper-", HexKey = "HexMonsterModels/";
    /// <summary>World units of a square that a Keeper of scale 1 would fill.</summary>
    public const float Side = 2;

    /// <summary>World units at scale 1. Long beasts are lower, tall ones narrower.</summary>
    public static Vector2 SizeOf(string key)
    {
        var natural = Sprites.Get(key).Size;
        var root = MathF.Sqrt(natural.Height / natural.Width);
        return new(Side / root, Side * root);
    }

    public static SceneObject Build(string key)
    {
        var number = int.TryParse(key.AsSpan(key.StartsWith(Key, StringComparison.Ordinal) ? Key.Length : 0), CultureInfo.InvariantCulture, out var id) ? id : 0;
        var (size, gait, isHeavy) = (SizeOf(key), Gait.Of(number), number > 200);
        var figure = Toybox.Figure.Build(key, size.Y);
        figure.Name = "Figure";
        var (length, hit) = Gait.Blow(isHeavy);

        // From outside in: what leans when hit, what spins in defeat, what shrinks then, and what clips move.
        var animator = new Animator(gait.Clips(isHeavy));
        var sprite = new SceneObject("Sprite") { Y = -size.Y / 2, Components = [animator, new DrawGroup()], Children = [new Pose(size.Y) { figure }] };
        if (isHeavy) sprite.Add(BlowSign.Build(size.X));
        var leaning = new SceneObject("Lean") { new SceneObject("Rotator") { Y = size.Y / 2, Children = [sprite] } };
        // Bosses strike when their clip says so, all others by their own clock.
        CharacterModelAnimator model = number > 300
            ? new MonsterModelSkeleton { Animator = animator, Figure = sprite, Size = size, Lift = gait.Height * size.Y, MoveAnimationDuration = gait.Length, AttackAnimationDuration = length }
            : new MonsterModelCharacterModelAnimator { Animator = animator, Figure = sprite, Size = size, Lift = gait.Height * size.Y, MoveAnimationDuration = gait.Length, AttackAnimationDuration = length, AttackHitTime = hit };
        var built = new SceneObject(key)
        {
            Components = [model],
            Children =
            [
                new("Shadow") { new GroundShadow(size.X * (gait.Height > 0 ? .7f : 1), gait.Height > 0 ? .22f : .34f) },
                leaning,
                new("Center") { Y = size.Y * (.5f + gait.Height) },
                new("HitFeedback") { new FeedbackPlayer { new HurtStep { Leaning = leaning, Model = model } } },
                new("DeathFeedback") { new FeedbackPlayer { new PuffStep("Puff", .12f) { Offset = new(0, size.Y / 2) } } },
            ],
        };
        if (number is 201 or 205) built.Add(ChargeTrail.Build(key, size.Y));
        if (number > 300) built.Add(BossCircle.Build(size.X * .65f));
        return built;
    }
}
