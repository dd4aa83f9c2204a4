namespace Game.Title;

/// <summary>What lost things do when they are tapped. Each tells by motion and sound, ends as it was, and returns its longest tween.</summary>
static class Jokes
{
    /// <summary>Goes off, too late as ever.</summary>
    public static Tween Ring(SceneObject it)
    {
        Sound("Sound_Skill_Alarm");
        Tween.PunchPosition(it, new(0, .16f), .9f, 14);
        return Tween.ShakeRotation(it, 16, .9f, 24, fadeOut: false);
    }

    /// <summary>Pours a cup for nobody.</summary>
    public static Tween Pour(SceneObject it)
    {
        Sound("Sound_Skill_Bubbles", 1.2f);
        return new Sequence().Append(Tween.Rotate(it, 48, .3f).Ease(Ease.OutBack)).Wait(.35f).Append(Tween.Rotate(it, 0, .4f).Ease(Ease.OutBack));
    }

    /// <summary>Off and back again: it is a boomerang.</summary>
    public static Tween FlyRound(SceneObject it)
    {
        Sound("Sound_Skill_Throw");
        Tween.Path(it, [new(-1.2f, .9f), new(-2.6f, .2f), new(-1.4f, -.8f), Vector2.Zero], 1.1f).Ease(Ease.InOutSine);
        return Tween.Rotate(it, 1080, 1.1f).OnDone(() => it.Rotation = 0);
    }

    public static Tween Squeak(SceneObject it)
    {
        Sound("Sound_Monster_Squeak");
        return Squash(it, .3f);
    }

    /// <summary>Catches the wind and sails back down.</summary>
    public static Tween Sail(SceneObject it)
    {
        Sound("Sound_Gear_PickUp_Cloth", .8f);
        Squash(it, -.22f);
        Tween.PunchRotation(it, 14, 1.9f, 3);
        return new Sequence().Append(Tween.MoveY(it, 1, .4f).Ease(Ease.OutCubic)).Append(Tween.MoveY(it, 0, 1.5f).Ease(Ease.InOutSine));
    }

    public static Tween Jingle(SceneObject it)
    {
        Sound("Sound_Gear_PickUp_Metal", 1.3f);
        return Tween.PunchRotation(it, 38, .9f, 7);
    }

    /// <summary>Looks the other way.</summary>
    public static Tween Turn(SceneObject it)
    {
        Sound("UI_Card_Flip");
        return new Sequence().Append(Tween.Scale(it, new Vector2(-1, 1), .22f)).Wait(.5f).Append(Tween.Scale(it, Vector2.One, .3f).Ease(Ease.OutBack));
    }

    public static Tween Wave(SceneObject it)
    {
        Sound("Sound_Gear_PickUp_Cloth", 1.2f);
        return Tween.PunchRotation(it, 30, 1, 6);
    }

    public static Tween Sparkle(SceneObject it)
    {
        Sound("UI_Gem", 1.1f);
        it.Add(new SceneObject("Glint") { new Particles("Glint") { AtEnd = ParticleEnd.Destroy } });
        return Tween.PunchScale(it, .5f, .5f, 5);
    }

    public static Tween Spin(SceneObject it)
    {
        Sound("Sound_Skill_Throw", 1.4f);
        return Tween.Rotate(it, -360, .6f).Ease(Ease.OutBack).OnDone(() => it.Rotation = 0);
    }

    static Tween Squash(SceneObject it, float by) => Tween.PunchScale(it, new Vector2(by, -by), .5f, 6);

    static void Sound(string name, float pitch = 1) => DefaultSoundConfig.PlaySound(name, pitch: pitch * ViewRng.Range(.95f, 1.05f));
}
