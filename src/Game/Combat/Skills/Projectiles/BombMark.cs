namespace Game.Combat.SkillSystem;

/// <summary>Tells where a bomb will land, and how far its blast reaches.</summary>
public sealed class BombMark : Component
{
    // Seen from above at a slant.
    const float Flat = .36f, Warning = .3f;

    Afterglow _warning = null!, _blast = null!;

    public static BombMark Add(SceneObject bomb)
    {
        var mark = new BombMark();
        bomb.Add(Afterglow.Build("landing-ring", "Background", 5, out mark._warning));
        bomb.Add(Afterglow.Build("landing-ring", "Effects", 2, out mark._blast));
        (mark._warning.Growth, mark._blast.Duration, mark._blast.Growth) = (1.08f, .3f, 1.25f);
        bomb.Add(mark);
        return mark;
    }

    public void Aim(Vector2 place, float width, float flight)
    {
        _warning.Duration = flight + Warning;
        _warning.Show(place, width * Flat);
    }

    public void Land(Vector2 place, float width) => _blast.Show(place, width * Flat);
}
