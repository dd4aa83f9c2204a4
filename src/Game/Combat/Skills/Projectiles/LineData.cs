/*
 * Holds one beam line with its optional glows and keeps them in place: each Update reads the
 * anchors, turns the glows along the line and passes the ends and texture settings to the
 * renderer. Clear destroys the glows and the line's object but leaves the anchors, which are only
 * followed.
 */
namespace Game.Combat.SkillSystem;

/// <summary>One drawn line of a beam: two ends that may follow somebody, and a glow at each.</summary>
public sealed class LineData
{
    public SceneObject? BeamStart { get; init; }
    public SceneObject? BeamEnd { get; init; }
    public required LineRenderer BeamLine { get; init; }
    public SceneObject? StartAnchor { get; set; }
    public SceneObject? EndAnchor { get; set; }
    /// <summary>World units in which the texture repeats.</summary>
    public float TextureLengthScale { get; set; } = 3;
    /// <summary>Repeats in a second.</summary>
    public float TextureScrollSpeed { get; set; } = 8;
    public Vector2 StartPosition { get; set; }
    public Vector2 EndPosition { get; set; }

    public void Update()
    {
        // An anchor that is gone or inactive leaves its end at the last known position, so the
        // line does not jump.
        if (StartAnchor.Exists() && StartAnchor.ActiveInHierarchy) StartPosition = StartAnchor.WorldPosition;
        if (EndAnchor.Exists() && EndAnchor.ActiveInHierarchy) EndPosition = EndAnchor.WorldPosition;
        var way = EndPosition - StartPosition;
        var angle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
        Place(BeamStart, StartPosition, angle);
        // The far glow looks back along the line: from (0, 0) to (0, 4) the start turns to 90
        // degrees and the end to 270.
        Place(BeamEnd, EndPosition, angle + 180);
        (BeamLine.From, BeamLine.To) = (StartPosition, EndPosition);
        (BeamLine.Repeat, BeamLine.Scroll) = (TextureLengthScale, TextureScrollSpeed);
    }

    public void Clear()
    {
        Destroy(BeamStart);
        Destroy(BeamEnd);
        Destroy(BeamLine.Object);
    }

    static void Place(SceneObject? glow, Vector2 at, float angle)
    {
        if (glow.Exists()) (glow.WorldPosition, glow.WorldRotation) = (at, angle);
    }

    static void Destroy(SceneObject? part)
    {
        // Glows may be missing or already destroyed, for instance along with a parent.
        if (part.Exists()) part.Destroy();
    }
}
