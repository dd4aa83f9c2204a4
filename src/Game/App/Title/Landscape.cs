namespace Game.Title;

/// <summary>The hills of the title in their layers, with socks that sway on the washing lines.</summary>
static class Landscape
{
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    // Where the packer has painted the empty lines: the middle of their feet from the horizon, and their height.
    static readonly (float X, float Y, float Height)[] WashingLines = [(-262, 58, 180), (320, 10, 150)];
    static readonly string[] Socks = ["washing-sock", "washing-sock-mile", "washing-sock-gold", "washing-sock-teal", "washing-sock-wool"];

    /// <summary>Stands on the horizon.</summary>
    public static SceneObject Build(Parallax parallax)
    {
        var land = new SceneObject("Landscape");
        var backdrop = Sprites.Backdrop("title");
        if (backdrop is null) return land;
        foreach (var layer in backdrop.Layers)
        {
            var hills = new SceneObject("Hills") { new ShapeRenderer(layer.Box, c => c.DrawImage(layer.Picture.Image, layer.Box, Smooth)) { SortingLayer = "Background" } };
            if (layer.Name == "far") foreach (var (x, y, height) in WashingLines) hills.Add(WashingLine(x, y, height));
            var plane = new SceneObject(layer.Name) { hills };
            parallax.Add(plane, (1 - layer.Depth) * .36f);
            land.Add(plane);
        }
        return land;
    }

    /// <summary>The hills rise. The near ones begin, or one would see below the others.</summary>
    public static void Enter(SceneObject land)
    {
        for (var i = 0; i < land.Children.Count; i++)
        {
            var hills = land.Children[i].Children[0];
            hills.Y = -5;
            Tween.MoveY(hills, 0, .45f).Ease(Ease.OutBack).Delay((land.Children.Count - i) * .05f);
        }
    }

    static SceneObject WashingLine(float x, float y, float height)
    {
        var line = new SceneObject("Washing") { Position = new Vector2(x, y) / Camera.CanvasUnits };
        line.Add(new Swaying());
        for (var i = 0; i < Socks.Length; i++)
        {
            var share = (i + .6f) / 5.2f;
            var rope = height * (.94f - .44f * share * (1 - share));
            var size = height * .44f / Camera.CanvasUnits;
            line.Add(new SceneObject("Peg")
            {
                Position = new Vector2((share - .5f) * height * 1.9f, rope) / Camera.CanvasUnits,
                Children = [new SceneObject("Sock") { Y = -size * .47f, Components = [new SpriteRenderer(Socks[i]) { Height = size, Overlay = SKColors.White.Fade(.12f), SortingLayer = "Background" }] }],
            });
        }
        return line;
    }

    sealed class Swaying : Component
    {
        protected override void OnUpdate()
        {
            for (var i = 0; i < Object.Children.Count; i++) Object.Children[i].Rotation = 4 + 13 * Breeze.At(Object.Children[i].WorldPosition.X);
        }
    }
}
