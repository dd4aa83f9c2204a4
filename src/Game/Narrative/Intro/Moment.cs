namespace Game.Intro;

/// <summary>
/// A set of the film with those who act on it. Where everything stands depends on the moment's own time alone, so that one can
/// enter anywhere. Places count from the upper left of a picture of 1080 x 1920, y down.
/// </summary>
abstract class Moment : Group
{
    const float DesignHeight = 1920;

    readonly UiObject _design = new("Design") { Anchor = Anchor.Center, Size = new(Screen.Width, DesignHeight) };
    Landscape? _land;
    float _horizon;

    /// <summary>Seconds.</summary>
    public abstract float Length { get; }
    /// <summary>Within the moment something new begins, to which one may skip.</summary>
    public virtual float? Turn => null;
    public virtual IReadOnlyList<FilmSound> Sounds => [];

    public abstract void Show(float time);

    /// <summary>Pictures that must be there before it begins.</summary>
    public static Task LoadArt() => Task.WhenAll(Landscape.Load("home"), Landscape.Load("field-1"), Sprites.Load("film", "film-parts", "title", "combat", "interface", "creatures-parts", "tansy-parts"));

    /// <param name="horizon">Where it lies in the design.</param>
    protected void SetLand(string key, float horizon)
    {
        Add(_land = new Landscape(key));
        _horizon = horizon;
    }

    /// <summary>Fills the window, behind all that comes later.</summary>
    protected void AddGround(Look look) => Add(new UiObject("Ground", look) { Anchor = Anchor.Stretch });

    /// <summary>Each stands in front of those before.</summary>
    protected Stage Act(params ReadOnlySpan<SceneObject> actors)
    {
        var stage = new Stage { Anchor = Anchor.Stretch, Pivot = Anchor.TopLeft };
        for (var i = 0; i < actors.Length; i++)
        {
            actors[i].Z = -i;
            stage.Add(actors[i]);
        }
        AddPart(stage);
        return stage;
    }

    protected void AddPart(UiObject part)
    {
        if (_design.Parent is null) Add(_design);
        _design.Add(part);
    }

    protected override void OnResized()
    {
        if (_land is not null) _land.Horizon = Size.Y / 2 + DesignHeight / 2 - _horizon;
    }
}

/// <summary>Heard when the film passes this time of its moment.</summary>
readonly record struct FilmSound(float Time, string Name, float Pitch = 1);
