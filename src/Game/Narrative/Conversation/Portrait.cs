namespace Game.DialougeSystem;

/// <summary>Somebody from the waist up, with a sign for the mood. All look to the right here; on the right side they are mirrored.</summary>
public sealed class Portrait : SceneObject
{
    // Keepers look to the left.
    const string LooksRight = "tansy";

    readonly float _size, _legs;
    readonly SceneObject _figure = new("Figure");
    string _key = "";

    /// <param name="size">Side of the square that it fills, about, in canvas units.</param>
    /// <param name="legs">The part of its height that stands below its place.</param>
    public Portrait(float size, float legs) : base("Portrait")
    {
        (_size, _legs) = (size, legs);
        Sign = new() { Height = size * .2f / Camera.CanvasUnits, SortingLayer = "Effects" };
        Add(_figure);
        Add(new SceneObject("Mood") { Sign });
    }

    public SpriteRenderer Sign { get; }

    /// <summary>Of a sprite, in any case. One that nobody has painted shows nothing.</summary>
    public string Key
    {
        get => _key;
        set
        {
            if (_key == value) return;
            _key = value;
            foreach (var old in _figure.Children.ToArray()) old.Destroy();
            if (Sprites.Keys.FirstOrDefault(key => key.Equals(value, StringComparison.InvariantCultureIgnoreCase)) is not { } found) return;
            var shape = Sprites.Get(found, _size).Size;
            // Equally large to the eye, whatever their shape.
            var height = _size * MathF.Sqrt(shape.Height / shape.Width) / Camera.CanvasUnits;
            var body = Figure.Build(found, height);
            (body.Y, body.Scale) = (-_legs * height, new(found.StartsWith(LooksRight) ? 1 : -1, 1));
            // It would peep out beside the card.
            if (body.Find("body/tail") is { } tail) tail.Active = false;
            _figure.Add(body);
            Sign.Object.Position = new(-.2f * height, (.97f - _legs) * height);
            Colour = Colour;
        }
    }

    public SKColor Colour
    {
        get;
        set
        {
            field = value;
            foreach (var part in _figure.GetAllInChildren<SpriteRenderer>(includeInactive: true)) part.Color = value;
        }
    } = SKColors.White;
}
