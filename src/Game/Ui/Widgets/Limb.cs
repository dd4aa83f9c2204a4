namespace Game;

/// <summary>A part of a figure that moves a little around the place where it was drawn.</summary>
sealed class Limb
{
    readonly Vector2 _place;
    readonly float _turn;

    /// <param name="path">A figure without parts has none to move; then this does nothing.</param>
    public Limb(SceneObject figure, string path)
    {
        Object = figure.Find(path) ?? new(path);
        (_place, _turn) = (Object.Position, Object.Rotation);
    }

    public SceneObject Object { get; }

    /// <summary>Degrees from rest.</summary>
    public float Turn { get => Object.Rotation - _turn; set => Object.Rotation = _turn + value; }
    /// <summary>World units from rest.</summary>
    public Vector2 Shift { set => Object.Position = _place + value; }
}
