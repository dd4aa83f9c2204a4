namespace Game;

/// <summary>A look at another game of the publisher, among the home's offers. It is only there while there is something to show.</summary>
public sealed class PromotionBox : Component
{
    readonly UiObject _place, _box;
    bool _hasFailed;

    PromotionBox(UiObject place, UiObject box) => (_place, _box) = (place, box);

    /// <param name="edge">Where it stands with others. It can't watch for itself while it is switched off.</param>
    public static void AddTo(UiObject edge, float side)
    {
        var player = new VideoPlayer { Anchor = Anchor.Stretch, Margin = new(8) };
        var button = new Button(Tone.Cream) { Name = "Promotion", Anchor = Anchor.Stretch, Radius = side * .28f, Children = [player] };
        var box = new UiObject("Box") { Anchor = Anchor.Stretch, Active = false, Children = [button] };
        var place = new UiObject("Promotion") { Size = new(side), Active = false, Children = [box], Components = [new CrossPromo { Box = box, Button = button, Player = player }] };
        edge.Add(place);
        edge.Add(new PromotionBox(place, box));
    }

    protected override void OnUpdate()
    {
        // A film that can't be played puts out its box.
        _hasFailed |= _place.Active && !_box.Active;
        _place.Active = !_hasFailed && CrossPromoService.Instance.IsAvailable();
    }
}
