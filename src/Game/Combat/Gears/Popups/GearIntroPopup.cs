/*
 * Fills the card of the gear show for a gear that is new to the player. FillCard lays out
 * description, numbers, locked skill and neighbours from top to bottom; the base class then runs
 * the flight and calls back into OnStartPopping, Fly and OnArrived.
 */
namespace Game.Combat;

/// <summary>The first time that the player meets a gear.</summary>
public sealed class GearIntroPopup() : GearShowPopup("GEARSHOW/Found")
{
    public const string ScreenName = "Page_GearIntroInCombatPopup";
    public const int Layer = 1;

    const float FlyDuration = .5f;

    Action? _onStartPopping;

    /// <param name="onStartPopping">The player has seen enough: the gear is on its way.</param>
    /// <param name="onEndPopping">Called once, whatever ended it.</param>
    public void UpdateInfo(Gear gear, Action onStartPopping, Action onEndPopping)
    {
        _onStartPopping = onStartPopping;
        Show(gear, onEndPopping);
    }

    internal static SceneObject Build() => Build(ScreenName, new GearIntroPopup());

    protected override string Pill(GearData data) => Texts.Get("GEARSHOW/New");

    protected override void FillCard(UiObject card, Gear gear)
    {
        var data = gear.GearData;
        var figures = GearFigures.Of(gear, data);
        // Without a main number there is no row of figures, so the description grows and the skill
        // moves up. Its height is 236 from 200 or 186 from 250: either way it ends at 436, 12
        // above the neighbours.
        var (room, top) = figures.Main == GearFigures.Kind.None ? (116, 200) : (88, 250);
        card.Add(Description(data, new(50, 74, 800, room)));
        if (figures.Main != GearFigures.Kind.None) card.Add(Figures(figures));
        card.Add(SkillPart(data, new(44, top, 812, 426 - top + 10), IntroSkillSlotState.Locked, out _));
        card.Add(SynergyPart(data, new(44, 448, 812, 156)));
    }

    protected override void OnStartPopping() => _onStartPopping?.Invoke();

    protected override Sequence Fly(UiObject picture, Vector2 home, float size) => new Sequence()
        .Append(Tween.Move(picture, home, FlyDuration).Ease(Ease.Linear))
        .Join(Tween.Scale(picture, size, FlyDuration))
        .Join(Tween.Fade(picture, .3f, FlyDuration).Ease(Ease.Linear));

    protected override void OnArrived(Gear gear)
    {
        // By now the base class has made the real gear visible again, so smoke and nod are seen on
        // the gear and not on the picture.
        gear.PlaySmokeVfx();
        gear.Look.Nod(2);
    }

    /// <summary>As it is without any help.</summary>
    static Row Figures(GearFigures figures)
    {
        var row = new Row("Figures", spacing: 14) { Rect = new(44, 172, 812, 64), Align = Anchor.Center };
        var icon = figures.Main switch { GearFigures.Kind.Heal => "red-heart", GearFigures.Kind.Shield => "shield", _ => "crossed-swords" };
        Add(new(icon, new(0, 0, 262, 64), 40), figures.Value.Without);
        Add(new("stopwatch", new(0, 0, 262, 64), 36) { HasDecimal = true, Unit = " s" }, figures.Cooldown.Without);
        if (figures.Main == GearFigures.Kind.Damage) Add(new("collision", new(0, 0, 262, 64), 36) { PercentValue = true }, figures.CritRate.Without);
        return row;

        void Add(GearInfoProperty property, float value)
        {
            // The same value goes in on both sides, so the difference is zero and no change is
            // written beside the number.
            property.SetProperty((value, value));
            row.Add(property);
        }
    }
}
