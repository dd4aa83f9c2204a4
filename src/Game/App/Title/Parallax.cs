namespace Game.Title;

/// <summary>
/// Lets the view follow the pointer softly. The picture turns around the Bag: what lies behind it moves with the pointer,
/// what lies before it against it, and the Bag with its button stays.
/// </summary>
sealed class Parallax : Component
{
    const float Pace = 2.6f;

    readonly List<(SceneObject Plane, float Shift)> _planes = [];

    /// <summary>Where the view has followed the pointer to: -1 to 1 both ways.</summary>
    public Vector2 View { get; private set; }

    /// <param name="shift">World units to the side when the pointer is at the window's edge.</param>
    public void Add(SceneObject plane, float shift) => _planes.Add((plane, shift));

    protected override void OnUpdate()
    {
        // Before the pointer has moved it is nowhere.
        var size = new Vector2(Screen.Width, Engine.Current.Screen.Height);
        var goal = Input.Position == Vector2.Zero ? Vector2.Zero : Vector2.Clamp(Input.Position / size * 2 - Vector2.One, -Vector2.One, Vector2.One);
        if (View == goal) return;
        View += (goal - View) * (1 - MathF.Exp(-Time.Delta * Pace));
        // Somewhere it must rest: what stands still is cheaper to draw.
        if (Vector2.Distance(View, goal) < .003f) View = goal;
        foreach (var (plane, shift) in _planes) plane.Position = View * new Vector2(shift, shift * .4f);
    }
}
