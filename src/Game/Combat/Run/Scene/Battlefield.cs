namespace Game.Combat;

/// <summary>The land of a chapter: near while there is a fight, and farther away, as a strip above the bag, while the player packs.</summary>
public sealed class Battlefield : Component
{
    const float FieldHorizon = 442, StripHorizon = 336;

    readonly BackdropRenderer _near, _far;
    readonly DrawGroup _strip = new() { SortingLayer = "Background", Order = 1 };

    Battlefield(int land)
    {
        _near = new($"field-{land}");
        _far = new($"strip-{land}");
    }

    public static Task Load(int land) => Task.WhenAll(Landscape.Load($"field-{land}"), Landscape.Load($"strip-{land}"));

    public static SceneObject Build(int land)
    {
        var field = new Battlefield(land);
        return new("Battlefield")
        {
            Components = [field, new Surroundings(field._near.Backdrop) { Horizon = RunLayout.DesignHeight - FieldHorizon }],
            Children =
            [
                new("Field") { Position = RunLayout.At(540, FieldHorizon), Components = [field._near] },
                new("Strip") { Position = RunLayout.At(540, StripHorizon), Components = [field._far, field._strip] },
            ],
        };
    }

    /// <summary>Comes near, or steps back to make room for the bag.</summary>
    public void Show(bool near, float duration)
    {
        Tween.Kill(this);
        Tween.Value(_strip.Opacity, near ? 0 : 1, duration, opacity => _strip.Opacity = opacity).Id(this);
    }

    protected override void OnUpdate()
    {
        // A taller window moves the camera up, but nobody steps to the side.
        if (Camera.Main is { } camera) _near.Rest = _far.Rest = camera.Object.WorldPosition;
    }
}
