using System.Numerics;

namespace Toybox;

/// <summary>
/// Builds creatures whose parts can move. Each part is an object of its name below the one that carries it, so that
/// clips find "body/head/eyes" and turn it around its joint.
/// </summary>
public static class Figure
{
    // All outlines lie behind all parts: then one line runs around the whole creature, however it stands.
    const int Backs = 1000, Faces = 2000;

    /// <summary>A creature that stands with its feet at its place, sorted and faded as one. What has no parts is one sprite.</summary>
    /// <param name="height">World units.</param>
    public static SceneObject Build(string key, float height)
    {
        var figure = new SceneObject(key) { new DrawGroup() };
        var rig = Sprites.Rig(key, height * Camera.CanvasUnits);
        if (rig is null)
        {
            figure.Add(new SceneObject("body") { new SpriteRenderer { Sprite = Sprites.Get(key, height * Camera.CanvasUnits), Height = height } });
            return figure;
        }
        var scale = height / rig.Height;
        var parts = new SceneObject[rig.Parts.Count];
        for (var i = 0; i < parts.Length; i++)
        {
            var part = rig.Parts[i];
            parts[i] = new(part.Name) { Position = new Vector2(part.X, part.Y) * scale, Rotation = part.Turn };
            Show(part.Rim, i);
            Show(part.Back, i + Backs);
            Show(part.Face, i + Faces);

            void Show(Sprite? sprite, int order)
            {
                if (sprite is not null) parts[i].Add(new SpriteRenderer { Sprite = sprite, Size = new Vector2(sprite.Size.Width, sprite.Size.Height) * scale, Order = order });
            }
        }
        // Places are counted from the feet, also those of parts that others carry.
        for (var i = 0; i < parts.Length; i++) parts[i].SetParent(rig.Parts[i].Parent < 0 ? figure : parts[rig.Parts[i].Parent]);
        return figure;
    }
}
