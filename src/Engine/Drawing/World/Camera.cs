using System.Numerics;
using SkiaSharp;

namespace Toybox;

/// <summary>
/// Looks at the world straight from the front. Its object's place is the middle of the view. The active one that draws
/// first is <see cref="Main"/>; others are found by their objects' names.
/// </summary>
public sealed class Camera : Component
{
    /// <summary>Canvas units in one world unit, where a sprite has its natural size.</summary>
    public const float CanvasUnits = 100;

    const uint Everything = uint.MaxValue;

    Tween? _shake;

    /// <summary>Half the view's height in world units.</summary>
    public float Size { get; set; } = 5;
    /// <summary>The part of the canvas that it fills, as shares from the lower left.</summary>
    public SKRect Viewport { get; set; } = new(0, 0, 1, 1);
    /// <summary>One bit for each layer that it sees. An object on layer 0 counts to the layer of its parent.</summary>
    public uint Layers { get; set; } = Everything;
    /// <summary>Transparent leaves what other cameras have drawn.</summary>
    public SKColor Background { get; set; }
    /// <summary>Higher ones draw later, above the others.</summary>
    public int Depth { get; set; }
    /// <summary>Moves the picture and nothing else, in world units: for shakes.</summary>
    public Vector2 Shake { get; set; }

    /// <summary>Shakes the picture, ever less, until the time is over. A new shake takes the place of a running one.</summary>
    /// <param name="amplitude">World units.</param>
    /// <param name="frequency">Swings per second.</param>
    public Tween PlayShake(Vector2 amplitude, float duration, float frequency = 20)
    {
        _shake?.Kill();
        return _shake = Tween.Value(1, 0, duration, left =>
        {
            var swing = (1 - left) * duration * frequency * MathF.Tau;
            // Two rhythms that don't meet: a shake, not a line.
            Shake = new Vector2(MathF.Sin(swing), MathF.Sin(swing * .73f + 1)) * amplitude * left;
        }).Ease(Ease.Linear).Link(this);
    }

    public static Camera? Main
    {
        get
        {
            Camera? main = null;
            foreach (var camera in Engine.Current.World.Cameras)
                if (camera.Exists() && (main is null || camera.Depth < main.Depth)) main = camera;
            return main;
        }
    }

    public static Camera? Find(string name) => Engine.Current.World.Cameras.Find(c => c.Exists() && c.Object.Name == name);

    /// <summary>Width over height of the view.</summary>
    public float Aspect => Area.Width / Area.Height;
    /// <summary>What it sees, in world units.</summary>
    public Vector2 ViewSize => new(2 * Size * Aspect, 2 * Size);

    /// <summary>Shares of the view, from its lower left.</summary>
    public Vector2 WorldToViewport(Vector2 world) => Turned(world - Object.WorldPosition, -1) / ViewSize + new Vector2(.5f);
    public Vector2 ViewportToWorld(Vector2 share) => Turned((share - new Vector2(.5f)) * ViewSize, 1) + Object.WorldPosition;

    /// <summary>To canvas units from the lower left, as the pointer and the interface count.</summary>
    public Vector2 WorldToCanvas(Vector2 world)
    {
        var area = Area;
        return WorldToViewport(world) * new Vector2(area.Width, area.Height) + new Vector2(area.Left, area.Top);
    }

    public Vector2 CanvasToWorld(Vector2 canvas)
    {
        var area = Area;
        return ViewportToWorld((canvas - new Vector2(area.Left, area.Top)) / new Vector2(area.Width, area.Height));
    }

    /// <summary>To window pixels, y down.</summary>
    public Vector2 WorldToScreen(Vector2 world) => Engine.Current.Screen.ToPixels(WorldToCanvas(world));
    public Vector2 ScreenToWorld(Vector2 pixels) => CanvasToWorld(Engine.Current.Screen.ToCanvas(pixels));

    protected override void OnEnable() => Engine.Current.World.Cameras.Add(this);
    protected override void OnDisable() => Engine.Current.World.Cameras.Remove(this);

    internal bool Sees(Renderer renderer) => (Layers & renderer.CameraMask) != 0;

    /// <summary>Makes the canvas measure world units, y down.</summary>
    internal void Enter(SKCanvas canvas)
    {
        var area = Area;
        var box = SKRect.Create(area.Left, Engine.Current.Screen.Height - area.Bottom, area.Width, area.Height);
        if (Viewport != new SKRect(0, 0, 1, 1)) canvas.ClipRect(box);
        if (Background.Alpha > 0) canvas.DrawColor(Background, SKBlendMode.SrcOver);
        canvas.Translate(box.MidX, box.MidY);
        canvas.Scale(box.Height / (2 * Size));
        canvas.RotateDegrees(Object.WorldRotation);
        var at = Object.WorldPosition + Shake;
        canvas.Translate(-at.X, at.Y);
    }

    /// <summary>In canvas units, with y up.</summary>
    SKRect Area
    {
        get
        {
            var height = Engine.Current.Screen.Height;
            return new(Viewport.Left * Screen.Width, Viewport.Top * height, Viewport.Right * Screen.Width, Viewport.Bottom * height);
        }
    }

    Vector2 Turned(Vector2 v, float way)
    {
        var turn = Object.WorldRotation;
        return turn == 0 ? v : Vector2.Transform(v, Matrix3x2.CreateRotation(way * turn * MathF.PI / 180));
    }
}
