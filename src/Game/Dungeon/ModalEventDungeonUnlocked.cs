/*
 * Announces newly opened dungeons over the home screen, up to four at a time. ShowNewOnes waits
 * for a ready page, puts the dungeons into renderData, marks them as opened and pushes the screen;
 * Build reads renderData, so it must be filled before the push. DungeonsUnlocked lays out the
 * pictures and plays the entry in its constructor, and Leave sends them to the dungeon button.
 * Once the screen is gone, the loop looks for more.
 */
namespace Game.EventDungeon;

/// <summary>Announces at home that dungeons have opened: their pictures break out of a lock, and fly to the button.</summary>
public sealed class ModalEventDungeonUnlocked : Component
{
    /// <summary>So many find room.</summary>
    const int Most = 4;

    readonly Announcement _news;

    ModalEventDungeonUnlocked(Announcement news) => _news = news;

    /// <summary>
    /// Hands the dungeons over to Build, which gets no arguments.
    /// </summary>
    static EventDungeonUnlockViewState[] renderData = [];

    static ModalEventDungeonUnlocked() => Engine.Changed += static () => renderData = [];

    internal static bool HasNews => NewOnes.Any();

    /// <summary>
    /// Evaluated anew on each use, so the result shrinks as dungeons are opened.
    /// </summary>
    static IEnumerable<EventDungeonUnlockViewState> NewOnes => Database.GetEventDungeonUnlockViewStates().Where(static dungeon => dungeon.IsNew);

    internal static GameScreen Build()
    {
        var news = new DungeonsUnlocked(renderData);
        var modal = new ModalEventDungeonUnlocked(news);
        news.Closed += () => UINagivator.Instance?.Close(modal);
        return new Screen(news) { Components = [modal], Children = [news] };
    }

    /// <summary>All together. They are opened before they are shown, so that nothing comes twice.</summary>
    internal static async Task ShowNewOnes(PostHomeOpenScreens home)
    {
        // Seven new dungeons come as four and then three. The loop relies on Open ending IsNew;
        // otherwise the same ones would return.
        while (HasNews)
        {
            await Frame.Until(home.CheckForPageReady);
            // What is left stays new and can be announced by a later call.
            if (!HomeNews.HasRoom) return;
            HomeNews.Tell();
            // Copied to an array first, since Open changes what the query yields.
            renderData = [.. NewOnes.Take(Most)];
            foreach (var dungeon in renderData) dungeon.Open();
            GameScreen? shown = null;
            home.Navigator.Push<GameScreen>(UINameType.Modal_EventDungeonUnlocked, 0, screen => shown = screen);
            // Holds the next round back until this screen is gone, so that announcements don't
            // pile up.
            await Frame.Until(() => !shown.Exists());
        }
    }

    /// <summary>For testers.</summary>
    public static void TestShowEventDungeonUnlock()
    {
        // Takes the first dungeon whether new or not and doesn't open it, so its state stays as it
        // was.
        renderData = [.. Database.GetEventDungeonUnlockViewStates().Take(1)];
        if (renderData.Length > 0) UINagivator.Instance?.Push(UINameType.Modal_EventDungeonUnlocked);
    }

    /// <summary>
    /// The back key acts like a press on the announcement. The handler has to be removed again, or
    /// it would outlive the screen.
    /// </summary>
    protected override void OnCreate() => Ui.Back += _news.Press;
    protected override void OnDestroy() => Ui.Back -= _news.Press;

    /// <summary>Its content comes and goes by itself.</summary>
    sealed class Screen(DungeonsUnlocked news) : GameScreen(nameof(UINameType.Modal_EventDungeonUnlocked))
    {
        public override bool ShowsBelow => true;
        public override Tween Enter() => Tween.Fade(news, 1, .05f);
    }

    sealed class DungeonsUnlocked : Announcement
    {
        const float Above = 130, Small = .3f;
        // Several stand two in a row, each over its name.
        const float Across = 500, Down = 430, Half = .58f;
        /// <summary>
        /// At Half a picture measures 464 by 284, which fits the grid of 500 by 430 and leaves room
        /// for its name.
        /// </summary>
        static readonly Vector2 PictureSize = new(800, 490);

        readonly List<DungeonPicture> _banners = [];
        readonly Image _lock = new("locked", 300) { Y = Above };
        readonly Group _words = new("Words") { Alpha = 0 };
        readonly Button _go;

        /// <summary>
        /// Makes the button first, so that the other constructor can both pass it to the base and
        /// keep it for Leave.
        /// </summary>
        public DungeonsUnlocked(EventDungeonUnlockViewState[] dungeons) : this(dungeons, new("UNLOCK/Feature_Go", Tone.Green) { Y = -620, Size = new(488, 170), Radius = 46 }) { }

        DungeonsUnlocked(EventDungeonUnlockViewState[] dungeons, Button go) : base(nameof(DungeonsUnlocked), Light, go)
        {
            _go = go;
            var isOne = dungeons.Length == 1;
            foreach (var (i, dungeon) in dungeons.Index())
            {
                var rows = (dungeons.Length + 1) / 2;
                var isLastAlone = i % 2 == 0 && i == dungeons.Length - 1;
                // i / 2 is a whole-number division and gives the row. With three dungeons there
                // are two rows: the first two stand at x -250 and 250, y 385, and the third, alone
                // in its row, at x 0, y -45.
                var place = isOne ? new Vector2(0, Above) : new(isLastAlone ? 0 : (i % 2 - .5f) * Across, Above + 40 + ((rows - 1) / 2f - i / 2) * Down);
                var banner = new DungeonPicture { Position = place, Size = PictureSize, Alpha = 0, Scale = new(Small) };
                // Not awaited, so a picture may arrive while the entry is already playing.
                _ = banner.Show(dungeon.LoadInfoFrame());
                if (DungeonPicture.KeepersOf(dungeon.GetLevel(1)) is { } waiting)
                    banner.Add(new Stage("Keepers") { Anchor = Anchor.Stretch, Pivot = Anchor.Bottom, Children = [Actor.Build(waiting.Boss.ModelPath, 340, 0, 50)] });
                Add(banner);
                _banners.Add(banner);
                if (isOne)
                {
                    _words.Add(new Label(dungeon.item.Display_Name, Style.Title with { Size = 76, Lower = Palette.Hex("FFD35A") }) { Y = -240, Width = 1000, Height = 180 });
                    _words.Add(new Label(dungeon.item.Reward_Description, Style.Caption with { Size = 42, Leading = 1.15f }) { Y = -400, Width = 820 });
                }
                else _words.Add(new Label(dungeon.item.Display_Name, Style.Title with { Size = 42, Lower = Palette.Hex("FFD35A") }) { Position = place - new Vector2(0, 200), Width = Across - 30, Height = 100 });
            }
            if (!isOne)
            {
                // Half the height of the grid. Three dungeons give 430, which puts the headline at
                // 670 and the button at -600; two give 215, with 455 and -385.
                var half = Down * ((dungeons.Length + 1) / 2) / 2;
                Headline(Above + half + 110);
                go.Y = Above - half - 300;
            }
            // Added after the pictures, so that the lock lies over them.
            foreach (var part in (UiObject[])[_lock, _words, go]) Add(part);
            DefaultSoundConfig.PlaySound("UI_LevelUp");
            var show = new Sequence()
                .Append(Tween.Fade(Veil, 1, .15f))
                .Append(Tween.ShakeRotation(_lock, 14, .35f, vibrato: 20, randomness: 10, fadeOut: false))
                .Append(Tween.Call(0, () => _lock.Key = "unlocked"))
                .Append(Tween.PunchScale(_lock, .2f, .14f))
                .Append(Tween.Fade(_lock, 0, .1f)).Join(Tween.Scale(_lock, 1.6f, .1f));
            var full = isOne ? 1 : Half;
            // Joined to the fading of the lock, so the pictures seem to burst out of it. Several
            // overshoot to .58 * 1.2 = .696 before they settle at .58.
            foreach (var banner in _banners)
                show.Join(Tween.Fade(banner, 1, .08f)).Join(new Sequence().Append(Tween.Scale(banner, full * 1.2f, .15f).Ease(Ease.OutQuad)).Append(Tween.Scale(banner, full, .12f).Ease(Ease.InQuad)));
            Play(show.Append(Tween.Fade(_words, 1, .15f)));
        }

        protected override Tween Leave()
        {
            var way = new Sequence().Append(Tween.Fade(Veil, 0, .3f)).Join(Tween.Fade(_words, 0, .15f)).Join(Tween.Fade(_go, 0, .15f));
            // Without a visible button there is nowhere to fly to, and the pictures just fade
            // where they are.
            if (FeatureUI.Find(PlayerInfo.KEY_DUNGEON) is { TargetGraphic: { ActiveInHierarchy: true } button })
            {
                // The jump needs a position in the parent's terms, so the distance between both
                // middles, measured in local coordinates, is added to the present one.
                foreach (var banner in _banners)
                    way.Join(Tween.Jump(banner, banner.Position + ToLocal(button.Middle) - ToLocal(banner.Middle), 160, 1, .45f).Ease(Ease.InQuad)).Join(Tween.Scale(banner, .15f, .45f).Ease(Ease.InQuad));
                way.Append(Tween.PunchScale(button, .2f, .2f));
            }
            // Comes last on purpose: after a flight it joins the button's punch, so the pictures
            // vanish on arrival and not on the way.
            foreach (var banner in _banners) way.Join(Tween.Fade(banner, 0, .1f));
            return way.Unscaled();
        }

        static void Light(SKCanvas c, SKRect box)
        {
            using (var dark = Paints.Vertical(0, box.Height, Palette.Hex("2B1750").Fade(.9f), Palette.Hex("4B1F7A").Fade(.92f), Palette.Night.Fade(.95f))) c.DrawRect(box, dark);
            // The canvas counts downwards and the layout upwards, so subtracting Above puts the
            // light behind the lock and a single picture.
            c.Glow(box.MidX, box.MidY - Above, 760, Palette.Hex("FFB870"), overDark: true);
            c.Rays(box.MidX, box.MidY - Above, 1200, SKColors.White.Fade(.14f), 18);
        }
    }
}
