namespace Game.Title;

/// <summary>The first scene: the title with its button and its music, and options behind the gear.</summary>
sealed class TitleScene : Component
{
    public const string Name = "Title";

    static readonly TextStyle Tagline = new() { Size = 40, Color = Palette.Hex("FFE3EC") };

    readonly TitleScenery _scenery = new();
    readonly Button _begin = new("TITLE/Begin", Tone.Fabric) { Size = new(620, 150), Y = 34, Cooldown = .5f };
    readonly Button _options = new(Tone.Sky) { Name = "Options", Anchor = Anchor.TopRight, Position = new(-28, -26), Size = new(84), Radius = 26, Children = [new Image("gear", 54) { Y = 4 }] };
    Voice _music;

    public static SceneObject Build()
    {
        var title = new TitleScene();
        title._scenery.Slot.Add(title._begin);
        title._scenery.Slot.Add(new Label("TITLE/Tagline", Tagline) { Y = -88 });
        return new(Name) { Components = [title], Children = [new Canvas("Canvas") { title._scenery, title._options }] };
    }

    protected override void OnStart()
    {
        _begin.OnClick = () => Run(Begin);
        _options.OnClick = () => TitleOptions.Open(_options.Canvas!);
        _music = Audio.Play("Music_Home", new() { Track = SoundTrack.Music, Loop = true, FadeIn = 1.5f });
        _options.X = 140;
        Tween.MoveX(_options, -28, .4f).Ease(Ease.OutBack).Delay(1.6f);
    }

    protected override void OnDestroy() => _music.FadeOut(.5f);

    /// <summary>All that was lost goes into the Bag; but a title is not the place where it stays.</summary>
    async Task Begin()
    {
        Audio.Play("Sound_Bag_Grow");
        await _scenery.PackUp();
        await Frame.Seconds(1);
        _scenery.Unpack();
    }
}
