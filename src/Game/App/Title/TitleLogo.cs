namespace Game.Title;

/// <summary>The game's name. Its letters drop in one by one, and the A, which belongs to the Bag, slips out of the word.</summary>
sealed class TitleLogo : UiObject
{
    const int Letters = 7, Slipping = 5;
    const float DropHeight = 700, DropTime = .26f, Between = .075f;
    // The scale that the letters play.
    static readonly int[] Tune = [0, 2, 4, 7, 9, 12, 14];

    readonly Piece[] _letters = new Piece[Letters];
    readonly Piece _glow = new("logo-glow"), _gap = new("logo-gap");

    public TitleLogo() : base("Logo")
    {
        Anchor = Anchor.Bottom;
        Add(_glow);
        Add(_gap);
        // The slipped one lies on top.
        for (var i = 1; i <= Letters; i++) _letters[i - 1] = new($"logo-{i}");
        foreach (var letter in _letters.OrderBy(letter => letter == _letters[Slipping - 1])) Add(letter);
        for (var i = 0; i < Letters; i++)
        {
            var (letter, number) = (_letters[i], i);
            letter.Touched = number == Slipping - 1 ? PutBack : () => Hop(letter, number);
        }
    }

    /// <summary>Lets the letters drop in.</summary>
    /// <param name="haste">How much sooner each follows the one before.</param>
    public void Enter(float delay, float haste)
    {
        _glow.Alpha = _gap.Alpha = 0;
        Tween.Fade(_glow, 1, .6f).Delay(delay + .2f);
        for (var i = 0; i < Letters; i++)
        {
            var (letter, number) = (_letters[i], i);
            letter.Y = DropHeight;
            // Not quite in step: hands are not.
            letter.Motion = Tween.MoveY(letter, 0, DropTime).Ease(Ease.InQuad).Delay(delay + i * Between / haste + ViewRng.Range(0, .03f)).OnDone(() => Land(letter, number));
        }
        Tween.Call(delay + Letters * Between / haste + DropTime + .55f, Slip).Link(this);
    }

    void Land(Piece letter, int number)
    {
        Play("UI_Text_Tick", number, .6f);
        letter.Scale = new(1.12f, .8f);
        letter.Motion = Tween.Scale(letter, 1, .32f).Ease(Ease.OutBack);
    }

    void Hop(Piece letter, int number)
    {
        if (letter.Motion is { IsAlive: true }) return;
        Play("UI_Coin", number, .8f);
        letter.Motion = new Sequence()
            .Append(Tween.Scale(letter, new Vector2(1.08f, .88f), .06f))
            .Append(Tween.Jump(letter, new(letter.Place, 0), 60, 1, .3f)).Join(Tween.Scale(letter, Vector2.One, .1f))
            .Append(Tween.PunchScale(letter, new Vector2(.08f, -.1f), .3f, 7));
    }

    /// <summary>First it tilts, then it can't hold on.</summary>
    void Slip()
    {
        var letter = _letters[Slipping - 1];
        _gap.Alpha = 1;
        letter.Motion = new Sequence()
            .Append(Tween.Rotate(letter, -5, .12f)).Append(Tween.Rotate(letter, 2, .14f)).Append(Tween.Rotate(letter, -7, .12f)).Wait(.1f)
            .Then(() => DefaultSoundConfig.PlaySound("Sound_Gear_PickUp_Cloth", pitch: .8f))
            .Append(Tween.MoveY(letter, -86, .55f).Ease(Ease.OutBounce)).Join(Tween.Rotate(letter, -15, .6f).Ease(Ease.OutBack));
    }

    /// <summary>Back into its place, for a second.</summary>
    void PutBack()
    {
        var letter = _letters[Slipping - 1];
        if (letter.Y == 0 || letter.Motion is { IsAlive: true }) return;
        Play("Sound_Gear_Place_Cloth", 4, 1);
        letter.Motion = new Sequence()
            .Append(Tween.MoveY(letter, 0, .2f).Ease(Ease.OutBack)).Join(Tween.Rotate(letter, 0, .2f).Ease(Ease.OutBack))
            .Append(Tween.PunchScale(letter, .1f, .3f, 7)).Wait(.7f).OnDone(Slip);
    }

    static void Play(string sound, int letter, float volume) => DefaultSoundConfig.PlaySound(sound, pitch: MathF.Pow(2, Tune[letter] / 12f), volume: volume);

    /// <summary>One of the word's pieces. They were drawn around the middle of the word's base line, where they fit together.</summary>
    sealed class Piece : Image, IPressHandler
    {
        public Piece(string key)
        {
            Sprite = Sprites.Get(key);
            var (width, height, density) = (Sprite.Size.Width, Sprite.Size.Height, Sprite.Density);
            // It turns and grows round the middle of its own foot.
            Pivot = new(.5f, 1 - Sprite.Pivot.Y / density / height);
            X = Place = width / 2 - Sprite.Pivot.X / density;
            TakesHits = false;
        }

        /// <summary>How far to the side it belongs.</summary>
        public float Place { get; }
        /// <summary>What moves it; one thing at a time.</summary>
        public Tween? Motion { get; set; }
        public Action? Touched { get; set { field = value; TakesHits = value is not null; } }

        void IPressHandler.OnPress(Pointer pointer) => Touched?.Invoke();
        void IPressHandler.OnRelease(Pointer pointer) { }
    }
}
