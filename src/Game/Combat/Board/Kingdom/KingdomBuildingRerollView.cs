/*
 * Keeps two buttons in the same place and shows one of them each frame, by whether the gold is
 * enough. A click on the gold one pays the price and has the manager spawn the next offer.
 */
namespace Game.Combat;

/// <summary>Sells another offer of buildings.</summary>
public class KingdomBuildingRerollView : Component
{
    static readonly ResourceRequireData RerollPriceData = new(ResourceId.Gold, 100);

    readonly Button _rerollButtonEnough = Make(Tone.Gold), _rerollButtonNotEnough = Make(Tone.Slate);

    public required KingdomBuildingManager BuildingManager { get; init; }

    internal UiObject Build() => new("Reroll") { Rect = new(40, 1698, 340, 176), Components = [this], Children = [_rerollButtonEnough, _rerollButtonNotEnough] };

    public void OnRerollRollButtonClicked()
    {
        // The amount lies in RerollPriceData, which the labels and the choice of button read too,
        // so the price changes in one place.
        RerollPriceData.Cost("none");
        BuildingManager.Spawn();
    }

    protected override void OnStart() => _rerollButtonEnough.OnClick = OnRerollRollButtonClicked;

    protected override void OnUpdate()
    {
        _rerollButtonEnough.Active = RerollPriceData.IsEnough;
        _rerollButtonNotEnough.Active = !RerollPriceData.IsEnough;
    }

    /// <summary>
    /// The slate button can't be pressed: it only shows the price while the gold is short.
    /// </summary>
    static Button Make(Tone tone) => new(tone)
    {
        Anchor = Anchor.Stretch, Radius = 42, Interactable = tone != Tone.Slate,
        Children =
        [
            new Row(6) { Align = Anchor.Center, Children = [new Image("coin", 64), new Label(RerollPriceData.Value.ToString(CultureInfo.InvariantCulture), Style.Cost with { Size = 60 })] },
        ],
    };
}
