/*
 * Carries out a model's orders through an Animator and a FigureColours. Clips are played by name,
 * and the hit event that a clip raises comes back through Hear as the model's own attack hit.
 * Colour, flash and sorting go to the figure as a whole, through its one DrawGroup.
 */
namespace Game.Combat;

/// <summary>A figure that plays clips by their names.</summary>
public class CharacterModelAnimator : CharacterModel
{
    protected const string Move = "move", Idle = "idle", HitEvent = "Hit";

    FigureColours? _colours;

    /// <summary>The first one below, unless it is given.</summary>
    public Animator? Animator { get; set; }
    /// <summary>All that is drawn, with its group.</summary>
    public SceneObject? Figure { get; init; }

    /// <summary>World units of the figure at scale 1.</summary>
    public Vector2 Size { get; init; } = new(KeeperModel.Side);

    /// <summary>How high it floats above its place.</summary>
    public float Lift { get; init; }

    /// <summary>
    /// Made at first use, when it gathers the figure's sprites: parts added later are not tinted.
    /// </summary>
    protected FigureColours Colours => _colours ??= new(GetRendererGameObject());

    public override bool IsMoving() => Animator?.IsPlaying(Move) == true;
    public override void PlayAnimation(string animationName) => Animator?.Play(animationName);

    public override void SetSpeed(float value)
    {
        base.SetSpeed(value);
        // Without an Animator only the speed field of the base keeps the value.
        if (Animator is not null) Animator.Speed = value;
    }

    public override SKColor GetColor() => Colours.Colour;
    public override void SetColor(SKColor color) => Colours.Colour = color;
    /// <summary>
    /// Kept apart from the tint, so that a flash can come and go without losing the colour set by
    /// SetColor.
    /// </summary>
    public override void SetMaterialColor(SKColor color) => Colours.Flash = color;
    public override SceneObject GetRendererTransform() => GetRendererGameObject();
    public override SceneObject GetRendererGameObject() => Figure ?? Object;
    public override string GetSortingLayerName() => Colours.Group.SortingLayer;
    public override void SetSortingLayer(string sortingLayerName) => Colours.Group.SortingLayer = sortingLayerName;
    public override int GetSortingOrder() => Colours.Group.Order;
    public override void SetSortingOrder(int sortingOrder) => Colours.Group.Order = sortingOrder;

    protected override void OnCreate()
    {
        // An Animator that was given before creation wins over the search. One assigned later
        // plays, but its events are not heard, as the subscription is made only here.
        Animator ??= Object.GetInChildren<Animator>(includeInactive: true);
        if (Animator is not null) Animator.Happened += Hear;
    }

    /// <summary>
    /// Other happenings are ignored here; a derived class can override this to answer more of them.
    /// </summary>
    protected virtual void Hear(string happening, string argument)
    {
        if (happening == HitEvent) InvokeAttackHit();
    }
}
