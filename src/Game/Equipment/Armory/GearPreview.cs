namespace Game;

/// <summary>The gear at work, over and over, on a corner of a field.</summary>
public sealed class GearPreview : UiObject
{
    const float Beat = 1.5f;
    static readonly Vector2 Hand = new(-.9f, 1.35f), Target = new(2.5f, .8f);

    readonly Stage _stage = new() { Anchor = Anchor.Stretch, Pivot = Anchor.Bottom };
    readonly SceneObject _gear, _keeper;
    readonly GearData _data;

    public GearPreview(GearData gear) : base("Preview")
    {
        _data = gear;
        Stand("tansy", new(-3.1f, .42f), 2.5f);
        _keeper = Stand("keeper-101", new(2.6f, .5f), 1.5f);
        Stand("keeper-101", new(3.9f, .95f), 1.3f);
        _gear = new("Gear") { Position = Hand, Z = -2, Components = [new SpriteRenderer { Sprite = Sprites.Get(gear.IconName, 120), Height = 1.1f, Order = 20 }] };
        _stage.Add(_gear);
        Add(new Group("Window") { Clips = true, ClipRadius = 32, Children = [new Landscape("card-1") { Horizon = 180, Zoom = 1.3f }, _stage] });
        Add(new UiObject("Frame", static (c, box) =>
        {
            using var ink = Paints.Stroke(Palette.Plum, Painter.Outline);
            c.DrawRoundRect(box, 32, 32, ink);
        })
        { Anchor = Anchor.Stretch });
        Add(new Fighter(this));
    }

    SceneObject Stand(string key, Vector2 at, float height)
    {
        var figure = Figure.Build(key, height);
        (figure.Position, figure.Z) = (at, at.Y);
        figure.Add(new GroundShadow(height * .8f));
        _stage.Add(figure);
        return figure;
    }

    /// <summary>Wind up, strike, answer.</summary>
    async Task Strike()
    {
        _ = Tween.Rotate(_gear, 40, .25f).Ease(Ease.OutQuad);
        await Tween.Move(_gear, Hand + new Vector2(-.35f, .2f), .25f).Ease(Ease.OutQuad);
        if (!_data.IsWeapon())
        {
            // Helpers do good at home.
            _ = Tween.Scale(_gear, 1.35f, .15f);
            Say("+", Hand + new Vector2(-1.6f, 1.4f), Palette.GreenLight);
            await Frame.Seconds(.2);
            _ = Tween.Scale(_gear, 1, .25f);
        }
        else
        {
            _ = Tween.Rotate(_gear, -330, .22f);
            await Tween.Move(_gear, Target, .2f).Ease(Ease.InQuad);
            _ = Tween.Move(_keeper, new Vector2(2.85f, .5f), .06f);
            Say($"{MathF.Round(10 * _data.GearPower):0}", Target + new Vector2(.3f, 1.3f), SKColors.White);
            await Frame.Seconds(.1);
            _ = Tween.Move(_keeper, new Vector2(2.6f, .5f), .2f);
        }
        _ = Tween.Rotate(_gear, 0, .3f);
        await Tween.Move(_gear, Hand, .35f).Ease(Ease.OutQuad);
    }

    void Say(string text, Vector2 at, SKColor color)
    {
        var number = new SceneObject("Number") { Position = at, Z = -5, Components = [new WorldText(text, new TextStyle { Face = Face.Title, Size = 56, Color = color }) { Order = 30 }] };
        _stage.Add(number);
        Tween.Move(number, at + new Vector2(0, .5f), .6f).Ease(Ease.OutQuad).OnDone(number.Destroy);
    }

    sealed class Fighter(GearPreview preview) : Component
    {
        protected override void OnStart() => Run(async () =>
        {
            while (true)
            {
                await Frame.Seconds(Beat - 1);
                await preview.Strike();
            }
        });
    }
}
