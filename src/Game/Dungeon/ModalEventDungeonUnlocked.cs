namespace Game.EventDungeon;

/// <summary>Announces at home that a dungeon has opened: its picture breaks out of a lock, and flies to the button.</summary>
public sealed class ModalEventDungeonUnlocked : Component
{
    readonly Announcement _news;

    ModalEventDungeonUnlocked(Announcement news) => _news = news;

    static EventDungeonUnlockViewState? renderData;

    static ModalEventDungeonUnlocked() => Engine.Changed += static () => renderData = null;

    internal static GameScreen Build()
    {
        var news = new DungeonUnlocked(renderData);
        var modal = new ModalEventDungeonUnlocked(news);
        news.Closed += () => UINagivator.Instance?.Close(modal);
        return new Screen(news) { Components = [modal], Children = [news] };
    }

    /// <summary>One after the other. Each is opened before it is shown, so that nothing comes twice.</summary>
    internal static async Task ShowNewOnes(PostHomeOpenScreens home)
    {
        foreach (var dungeon in Database.GetEventDungeonUnlockViewStates())
        {
            if (!dungeon.IsUnlocked() || dungeon.Progress is not null) continue;
            Globals.PlayerInfo.CreateNewEventDungeonProgressData(dungeon);
            dungeon.Unlock();
            await Frame.Until(home.CheckForPageReady);
            renderData = dungeon;
            GameScreen? shown = null;
            home.Navigator.Push<GameScreen>(UINameType.Modal_EventDungeonUnlocked, 0, screen => shown = screen);
            await Frame.Until(() => !shown.Exists());
        }
    }

    protected override void OnCreate() => Ui.Back += _news.Press;
    protected override void OnDestroy() => Ui.Back -= _news.Press;

    /// <summary>Its content comes and goes by itself.</summary>
    sealed class Screen(DungeonUnlocked news) : GameScreen(nameof(UINameType.Modal_EventDungeonUnlocked))
    {
        public override bool ShowsBelow => true;
        public override Tween Enter() => Tween.Fade(news, 1, .05f);
    }

    sealed class DungeonUnlocked : Announcement
    {
        const float Above = 130, Small = .3f;
        static readonly Vector2 PictureSize = new(800, 490);

        readonly DungeonPicture _banner = new() { Y = Above, Size = PictureSize, Alpha = 0, Scale = new(Small) };
        readonly Image _lock = new("locked", 300) { Y = Above };
        readonly Label _name, _text;
        readonly Button _go;

        public DungeonUnlocked(EventDungeonUnlockViewState? dungeon) : this(dungeon, new("UNLOCK/Feature_Go", Tone.Green) { Y = -620, Size = new(488, 170), Radius = 46 }) { }

        DungeonUnlocked(EventDungeonUnlockViewState? dungeon, Button go) : base(nameof(DungeonUnlocked), Light, go)
        {
            _go = go;
            _name = new(dungeon?.item.Display_Name ?? "", Style.Title with { Size = 76, Lower = Palette.Hex("FFD35A") }) { Y = -240, Alpha = 0, Width = 1000, Height = 180 };
            _text = new(dungeon?.item.Reward_Description ?? "", Style.Caption with { Size = 42, Leading = 1.15f }) { Y = -400, Alpha = 0, Width = 820 };
            foreach (var part in (UiObject[])[_banner, _lock, _name, _text, go]) Add(part);
            if (dungeon is not null) _ = _banner.Show(dungeon.LoadInfoFrame());
            if (DungeonPicture.KeepersOf(dungeon?.GetLevel(1)) is { } waiting)
                _banner.Add(new Stage("Keepers") { Anchor = Anchor.Stretch, Pivot = Anchor.Bottom, Children = [Actor.Build(waiting.Boss.ModelPath, 340, 0, 50)] });
            DefaultSoundConfig.PlaySound("UI_LevelUp");
            Play(new Sequence()
                .Append(Tween.Fade(Veil, 1, .15f))
                .Append(Tween.ShakeRotation(_lock, 14, .35f, vibrato: 20, randomness: 10, fadeOut: false))
                .Append(Tween.Call(0, () => _lock.Key = "unlocked"))
                .Append(Tween.PunchScale(_lock, .2f, .14f))
                .Append(Tween.Fade(_lock, 0, .1f)).Join(Tween.Scale(_lock, 1.6f, .1f)).Join(Tween.Fade(_banner, 1, .08f)).Join(Tween.Scale(_banner, 1.2f, .15f).Ease(Ease.OutQuad))
                .Append(Tween.Scale(_banner, 1, .12f).Ease(Ease.InQuad))
                .Append(Tween.Fade(_name, 1, .15f)).Join(Tween.Fade(_text, 1, .15f)));
        }

        protected override Tween Leave()
        {
            var way = new Sequence().Append(Tween.Fade(Veil, 0, .3f)).Join(Tween.Fade(_name, 0, .15f)).Join(Tween.Fade(_text, 0, .15f)).Join(Tween.Fade(_go, 0, .15f));
            if (FeatureUI.Find(PlayerInfo.KEY_DUNGEON) is { TargetGraphic: { ActiveInHierarchy: true } button })
                way.Join(Tween.Jump(_banner, _banner.Position + ToLocal(button.Middle) - ToLocal(_banner.Middle), 160, 1, .45f).Ease(Ease.InQuad)).Join(Tween.Scale(_banner, .15f, .45f).Ease(Ease.InQuad))
                    .Append(Tween.PunchScale(button, .2f, .2f));
            return way.Append(Tween.Fade(_banner, 0, .1f)).Unscaled();
        }

        static void Light(SKCanvas c, SKRect box)
        {
            using (var dark = Paints.Vertical(0, box.Height, Palette.Hex("2B1750").Fade(.9f), Palette.Hex("4B1F7A").Fade(.92f), Palette.Night.Fade(.95f))) c.DrawRect(box, dark);
            c.Glow(box.MidX, box.MidY - Above, 760, Palette.Hex("FFB870"), overDark: true);
            c.Rays(box.MidX, box.MidY - Above, 1200, SKColors.White.Fade(.14f), 18);
        }
    }
}
