namespace Game.Combat;

/// <summary>What the player is told of the next wave: how strong it is, whether its boss comes, and how rare its traits may be.</summary>
static class WaveOutlook
{
    const float ChestSize = 1.5f, ChestGap = 1.5f, PopTime = .3f;
    // Beside those who wait; and beside the bag's numbers, while a gear's card covers the field.
    static readonly UiRect OverKeepers = new(802, 206, 130, 56), ByTheBag = new(956, 536, 120, 56);
    static readonly Vector2 LootPlace = RunLayout.At(700, 1180);

    /// <summary>The power that the bag should have.</summary>
    public static Label Power()
    {
        var (power, taps) = (new Label("", Style.Caption with { Size = 40, Align = SKTextAlign.Left }) { Name = "RecommendedPower", Rect = OverKeepers, Wraps = false }, new PointerEvents());
        power.Add(new Image("crossed-swords", 50) { Anchor = Anchor.Left, Pivot = Anchor.Right, X = -4 });
        power.Add(taps);
        taps.Clicked += _ => TooltipPopup.Show("BATTLE/Power", "BATTLE/Title_Power", power, new(-100, 20), TooltipType.Middle);
        return power;
    }

    public static void KeepInSight(Label power) => power.Rect = GearInfoPopup.CoversField ? ByTheBag : OverKeepers;

    public static UiObject Boss() => new("BossIcon", Style.Pill) { Rect = new(760, 154, 180, 52), Children = [new Label(Texts.Upper("BATTLE/Boss"), Style.Number with { Size = 32, Color = Palette.GoldLight }) { Y = 2 }] };

    /// <summary>A present in the colour of the rarity that the next traits have most often.</summary>
    public static SceneObject LootBox()
    {
        var box = new SceneObject("Loot box") { Position = LootPlace, Z = Field.Depth(LootPlace.Y) };
        var chests = new SceneObject[5];
        for (var i = 0; i < chests.Length; i++)
        {
            var light = Tone.Rarity(i).Light;
            chests[i] = new($"Chest {i}")
            {
                Children =
                [
                    new("Light") { Y = ChestSize / 2, Components = [new ShapeRenderer(Painter.Around(0, 0, 360, 360), c => c.Glow(0, 0, 170, light)) { SortingLayer = "Background", Order = 5 }] },
                    new("Box") { Y = ChestSize / 2, Components = [new SpriteRenderer("wrapped-gift") { Height = ChestSize }] },
                ],
            };
            box.Add(chests[i]);
        }
        var pop = new FeedbackPlayer
        {
            new CallStep(() =>
            {
                // Those of the same chance stand side by side.
                var shown = chests.Where(static chest => chest.Active).ToArray();
                for (var i = 0; i < shown.Length; i++)
                {
                    shown[i].X = (i - (shown.Length - 1) / 2f) * ChestGap;
                    shown[i].Scale = Vector2.Zero;
                    _ = Tween.Scale(shown[i], 1, PopTime).Ease(Ease.OutBack);
                }
            }),
        };
        return new("Outlook") { Components = [new EndWaveFeedback { _lootBox = box, _chests = chests, _feedback = pop }, pop], Children = [box] };
    }
}
