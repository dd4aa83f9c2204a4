namespace Game.Combat;

/// <summary>Dresses creatures for a stage.</summary>
static class FigureParts
{
    // In front of all limbs.
    public const int Front = 5000;

    /// <summary>Gives a limb the picture that another creature's limb has, such as Tansy the mouth of another mood. Without one it is hidden.</summary>
    /// <param name="height">Of the figure, in world units.</param>
    /// <param name="size">How large it is beside the size that fits.</param>
    public static SceneObject Swap(this SceneObject figure, string limb, float height, string from, string part, float size = 1)
    {
        var target = figure.Find(limb)!;
        var rig = Sprites.Rig(from, height * Camera.CanvasUnits);
        var index = rig?.IndexOf(part) ?? -1;
        target.Active = index >= 0;
        if (index < 0) return figure;
        var wanted = rig!.Parts[index];
        var scale = height / rig.Height * size;
        // The outline first, then the face: as the figure was built.
        Sprite?[] pictures = [wanted.Back, wanted.Face];
        var renderers = target.Components.OfType<SpriteRenderer>().ToArray();
        for (var i = 0; i < renderers.Length; i++)
            if (pictures[^(renderers.Length - i)] is { } picture) (renderers[i].Sprite, renderers[i].Size) = (picture, new Vector2(picture.Size.Width, picture.Size.Height) * scale);
        return figure;
    }
}
