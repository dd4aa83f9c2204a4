/*
 * Builds the page of a won run and lays out its rewards, all of them hidden at first. Build takes
 * the VictoryPhase of the fight, or a new one, and Page sets ground, title, actors, loot and
 * buttons around it, with the phase itself as a component. Its OnStart then books the result,
 * calls BuildLoot and starts the tweens of PopIn, which bring buttons and loot cells from scale
 * zero to 1. BuildLoot reads the packs that booking fills, so it has to come after Book.
 */
namespace Game.Combat;

// What the player sees of it.
public partial class VictoryPhase
{
    const float HeroHeight = 6.5f, Prize = 2.4f;
    static readonly Vector2 SulkingEyes = new(2.85f, 1.34f);
    static readonly SKColor Sun = Palette.Hex("FFF3B0");
    static readonly SKColor[] Sky = [Palette.Hex("2E9BEF").Fade(.7f), Palette.Hex("7FD0FA").Fade(.8f), Palette.Hex("8E7BE0").Fade(.85f), Palette.Hex("5A3A9A").Fade(.93f)];

    readonly Button _gotoBtn = new(Tone.Sky) { Name = "GoTo", Size = new(156, 176), Radius = 42 };
    readonly Button _watchAdsClaimBtn = new(Tone.Gold) { Name = "Double", Size = new(360, 176), Radius = 42 };
    protected Button NormalClaim { get; } = new(Tone.Green) { Name = "Claim", Anchor = Anchor.Stretch, Radius = 42 };
    protected UiObject LootPlace { get; } = new("Loot") { Anchor = Anchor.Stretch };
    /// <summary>Until everything stands there a tap lets it.</summary>
    readonly UiObject _tapToFinish = new("TapToFinish") { Anchor = Anchor.Stretch, TakesHits = true };
    /// <summary>
    /// Of the 1000 across, _gotoBtn and _watchAdsClaimBtn take 156 and 360 and two gaps take 48,
    /// which leaves 436 for NormalClaim when all three are shown.
    /// </summary>
    protected Row Buttons { get; } = new("Buttons", 24) { Rect = new(40, 1698, 1000, 176) };
    ResultLoot _loot = null!;

    internal VictoryPhase()
    {
        _gotoBtn.Add(new Image("shield", 96) { Anchor = Anchor.Top, Y = -16 });
        _gotoBtn.Add(new Label("RESULT/Hero", Style.Caption with { Size = 34 }) { Anchor = Anchor.Bottom, Y = 16 });
        _gotoBtn.Add(new UiObject("Rise", Style.Rise) { Anchor = Anchor.TopRight, Pivot = new(.5f), Position = new(-10, -8), Size = new(50) });
        _watchAdsClaimBtn.Add(new AdvertMark(92) { Anchor = Anchor.Left, X = 28 });
        _watchAdsClaimBtn.Add(BigButton.Words("RESULT/Double", "RESULT/Double_What", 52, 122));
        _gotoBtn.OnClick = ClickGoTo;
        _watchAdsClaimBtn.OnClick = ClickWatchRewardAdsButton;
        NormalClaim.OnClick = ClickNoThanksGoHome;
        foreach (var button in (Button[])[_gotoBtn, _watchAdsClaimBtn, NormalClaim])
        {
            // At scale zero they take their places in the row unseen, until DisplayClaimButtons
            // lets them pop in.
            button.Scale = Vector2.Zero;
            Buttons.Add(button);
        }
        // PopIn gives its tweens this phase as id, so one tap completes all of them together. The
        // layer is the page's last child and takes hits until NormalClaim has popped in, which
        // switches it off.
        _tapToFinish.GetOrAdd<PointerEvents>().Pressed += _ => Tween.Complete(this);
    }

    internal static GameScreen Build()
    {
        var campaign = Globals.GetCurrentCampaign() ?? Database.AllCampaigns[0];
        return (FightPhase.Instance?.Victory ?? new VictoryPhase()).Page(nameof(UINameType.Page_CombatVictory), campaign, Texts.Get("RESULT/Chapter", campaign.Index), "RESULT/Victory");
    }

    /// <param name="number">What was won.</param>
    protected GameScreen Page(string name, Campaign campaign, string number, string title)
    {
        // Adds the words to NormalClaim at each call, so call it once for a phase.
        NormalClaim.Add(BigButton.Words("RESULT/Claim", "", 88));
        return Page(
            name,
            [new Landscape($"field-{campaign.BackgroundPath}") { Horizon = 1470 }, new Radiance(500, 480, Sun, Sky)],
            [
                new UiObject("Number", Style.Pill)
                {
                    Rect = new(440, 20, 200, 60), Children = [new Label(number, Style.Number with { Size = 32, Color = Palette.GoldLight }) { Anchor = Anchor.Stretch, Margin = new(0, 0, 0, 10) }],
                },
                new Ribbon(title, Tone.Coral, Style.Title with { Size = 76 }) { Rect = new(140, 72, 800, 128) },
            ],
            [Confetti(), Winners(campaign), LootPlace]);
    }

    /// <summary>The ground, then what belongs to the top and to the foot of the window, then the buttons.</summary>
    protected GameScreen Page(string name, UiObject[] ground, UiObject[] above, UiObject[] below) => new(name)
    {
        Components = [this],
        Children = [new Panel("Ground") { Anchor = Anchor.Stretch }, .. ground, new RunDesign { Above = [.. above, GearDamagePage.BuildButton()], Below = [.. below, Buttons] }, _tapToFinish],
    };

    /// <summary>Where the ordinary rewards come from.</summary>
    protected virtual string FindsText => "RESULT/Finds";

    /// <summary>
    /// BuildLoot calls it with LootPlace just emptied. An override may put its own labels there,
    /// but adding the Bag is left to BuildLoot.
    /// </summary>
    protected virtual ResultLoot MakeLoot(IReadOnlyList<ResourceRewardData> first, IReadOnlyList<ResourceRewardData> finds)
    {
        LootPlace.Add(new HandleLabel(IsFirstWin ? "RESULT/FirstWin" : "RESULT/Again", 806, 330));
        return new(new(48, 806, BagFabric.Across, 828), 80, FindsText, first, finds);
    }

    protected void BuildLoot()
    {
        foreach (var old in LootPlace.Children.ToArray()) old.Destroy();
        _loot = MakeLoot(Sorted(_firstRewardToDisplay), Sorted(_rewardPackToDisplay));
        LootPlace.Add(_loot.Bag);
        // MakeLoot has put its label into LootPlace already, so the Bag, added after it, has to go
        // behind it.
        _loot.Bag.MoveToBack();
        foreach (var cell in _loot.Cells) cell.Object.Scale = Vector2.Zero;
    }

    /// <summary>
    /// The filter fills a new list, so stacking takes no entry out of the pack itself. Rewards
    /// without value or without a picture are gone before the stacking, and ordering comes last.
    /// </summary>
    static List<ResourceRewardData> Sorted(RewardPack pack)
    {
        List<ResourceRewardData> rewards = [.. pack.Rewards.Where(static reward => reward.Value > 0 && reward.IsVisualAvailable(out _))];
        rewards.StackSameId();
        return [.. rewards.Order(Comparer<ResourceRewardData>.Create(ResourceRewardDataExtensions.SortByRarity))];
    }

    /// <summary>What the chapter's boss has kept is in the hero's paw now, and the boss looks after it from behind the Bag.</summary>
    static Stage Winners(Campaign campaign)
    {
        var boss = BossOf(campaign)?.ModelPath ?? "";
        var hero = Figure.Build(Heroes.Picture("-cheer"), HeroHeight).Swap("body/arm/held", HeroHeight, boss, "thing");
        hero.Position = new(-1, .5f);
        var held = hero.Find("body/arm/held")!;
        // Socks are held up as high as cakes, and stand on the paw.
        if (held.Get<SpriteRenderer>() is { Sprite: { } prize })
        {
            // Fits the longer side to Prize: a picture of 200 by 300 gets 2.4 / 300 = .008 a
            // pixel, so it is 1.6 wide and 2.4 high. With its pivot in the middle, at (100, 150),
            // held then moves by -.2 across and by 150 * .008 - .15 = 1.05 up, which brings its
            // lower edge to the paw.
            var pixel = Prize / Math.Max(prize.Source.Width, prize.Source.Height);
            held.Scale = new(pixel / prize.ScaleFor(held.Get<SpriteRenderer>()!.DrawnSize.Y));
            held.Position += new Vector2((prize.Pivot.X - prize.Source.Width / 2) * pixel - .2f, (prize.Source.Height - prize.Pivot.Y) * pixel - .15f);
        }
        held.Rotation = -6;
        var stage = new Stage("Actors") { Rect = new(0, 0, Screen.Width, 900), Pivot = Anchor.Bottom };
        if (boss != "")
        {
            // Its eyes are measured before it is moved, so their world position is their offset
            // from the figure's origin. Without body/eyes the offset is zero and the origin itself
            // goes to SulkingEyes.
            var sulking = Figure.Build(boss, 3.6f);
            // All that matters are its eyes.
            sulking.Position = SulkingEyes - (sulking.Find("body/eyes")?.WorldPosition ?? default);
            if (sulking.Find("body/thing") is { } thing) thing.Active = false;
            stage.Add(sulking);
        }
        stage.Add(hero);
        return stage;
    }

    static Stage Confetti()
    {
        var stage = new Stage("Confetti") { Rect = new(0, 0, Screen.Width, RunLayout.DesignHeight), Pivot = Anchor.Bottom };
        // Four bursts at x -4.2, -1.4, 1.4 and 4.2, by turns at height 14.5 and 15.5. Each has its
        // own seed, so that they need not fall alike.
        for (var i = 0; i < 4; i++) stage.Add(new SceneObject("Burst") { Position = new(-4.2f + 2.8f * i, 14.5f + i % 2), Components = [new Particles("Confetti") { Seed = i }] });
        return stage;
    }

    /// <summary>Who waits in the last wave.</summary>
    protected static MonsterData? BossOf(Campaign campaign) =>
        Database.GetSpawnData(campaign.LevelDatas[^1].SpawnId)?.Select(static spawn => spawn.GetMonsterData()).MaxBy(static monster => monster.Scale);
}
