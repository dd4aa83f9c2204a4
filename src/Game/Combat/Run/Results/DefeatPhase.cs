/*
 * Shows and books a lost run on top of what VictoryPhase provides. Build sets up the page with the
 * way and the hero's remark still empty. BookResult counts the defeat, lets Explain choose the
 * remark, clears the save and collects the rewards, while Open resets the page, plays the fanfare
 * and fills in the way. Name and Loser build the two animated or dressed stages, and MakeLoot lays
 * out the Bag.
 */
namespace Game.Combat;

/// <summary>A lost run: the Bag has carried the hero home with all that was found, and says how little was missing.</summary>
public class DefeatPhase : VictoryPhase
{
    const float HeroHeight = 6.9f;
    /// <summary>Enough to have bought something that helps.</summary>
    const int ManyCoins = 40;
    /// <summary>Of the attack that a chapter expects. With less, no bag is packed well enough.</summary>
    const float GrownEnough = .75f;

    /// <summary>
    /// Hides VictoryPhase.Build, so a caller must name DefeatPhase to get this page.
    /// </summary>
    internal static new GameScreen Build() => new DefeatPhase().Page(nameof(UINameType.Page_CombatDefeat));

    protected GameScreen Page(string name)
    {
        NormalClaim.Add(BigButton.Words("RESULT/Home", "RESULT/Home_What", 80));
        // The way and the remark are fields because they join the page empty and get their content
        // later, from Open and Explain.
        return Page(name, [new Landscape("home") { Horizon = 900 }], [Name()], [Loser(), LootPlace, _way, _why]);
    }

    readonly Panel _way = new("Way", static (c, box) => c.Panel(box, 56)) { Rect = new(110, 900, 860, 186) };

    readonly Group _why = new("Why");

    protected override bool CanDressBetter => PlayerInfo.HasAnyEmptyEquipSlotEquippable() || PlayerInfo.HasBetterEquippableEquipment() || PlayerInfo.HasAnyEquippedEquipmentUpgradeable();

    protected override void BookResult()
    {
        // Must come before BookDefeat, whose suggestion reads this count: the second defeat in a
        // row has to be seen as 2 there.
        PlayerInfo.IncreaseConsecutiveLosesCount();
        BookDefeat();
        Explain();
        CombatSaveManager.ClearSave();
        PlayerInfo.ReportCampaignResult(Campaign.Id, Globals.Wave, isWon: false);
        DetermineFirstReward(0);
        CollectRewardsOfRun();
    }

    /// <summary>What every defeat begins with.</summary>
    protected void BookDefeat()
    {
        // Both reports are sent before the chunk is reset.
        Globals.TrackChunkFail();
        Globals.TrackLevelFailed();
        Globals.ResetChunk();
        CheckShowStrongerSuggestion();
    }

    protected override void Open()
    {
        ResetUIElements();
        MusicPlayer.Instance.Fanfare("Sound_Combat_Lose", "Music_Home");
        // Without a BossManager the boss counts with a life of 1.
        _way.Add(WaveWay.Build(Campaign, Globals.Wave, BossOf(Campaign), BossManager.Instance?.LifeLeft ?? 1));
    }

    /// <summary>The hero has an idea what was missing, so that the next run begins with a plan.</summary>
    void Explain()
    {
        // A missing bag or missing stats count as a power of 0, which falls under "weak" as soon
        // as the level recommends more than that.
        var (power, wanted, coins) = (Globals.GetBag(1)?.ContentDropArea.BagGeneralStats?.PlayerCp ?? 0, Globals.Level.RecommendCp, Globals.PlayerInfo.CombatGold.Value);
        var isSmall = PlayerInfo.GetStat(StatName.Attack)!.Value < GrownEnough * ChapterStrength.Of(Campaign.Index).Attack;
        // The first case that fits wins. If the chapter expects an attack of 200, then 149 is too
        // small, while 150 goes on to compare the bag's power, then the coins: 40 or more could
        // have been spent. Otherwise it was close.
        var (why, values) = isSmall ? ("RESULT/Why_Small", new object[] { })
            : power < wanted ? ("RESULT/Why_Weak", [BagGeneralStats.FormatStatValue(power, min1: false), BagGeneralStats.FormatStatValue(wanted, min1: false)])
            : coins >= ManyCoins ? ("RESULT/Why_Coins", [coins])
            : ("RESULT/Why_Close", []);
        // Starts at scale zero and pops up after 1.2 real seconds, whatever the game's time scale
        // is.
        var says = new SpeechBubble(why, 34) { Rect = new(752, 440, 304, 250), Scale = Vector2.Zero };
        says.Text.Values = values;
        _why.Add(says);
        Tween.Scale(says, 1, .3f).Ease(Ease.OutBack).Delay(1.2f).Unscaled();
    }

    /// <summary>Who loses again and again is told at home how to grow.</summary>
    protected virtual void CheckShowStrongerSuggestion()
    {
        // Cleared first, so that a single defeat takes back an earlier recommendation. From the
        // second in a row on, either the chapter pack is offered or the recommendation is set, not
        // both.
        Globals.ShouldShowStrongerRecommendPopup = false;
        if (PlayerInfo.GetConsecutiveLosesCount() <= 1) return;
        if (HomeNews.IsOfferDue && PlayerInfo.IsAnyChaperPackOfferAvailable()) PostHomeOpenScreens.SetShouldOfferChapterPack(ChapterPackOfferLogic.Newest);
        else Globals.ShouldShowStrongerRecommendPopup = true;
    }

    protected override ResultLoot MakeLoot(IReadOnlyList<ResourceRewardData> first, IReadOnlyList<ResourceRewardData> finds) =>
        new(new(48, 990, BagFabric.Across, 644), 128, finds.Count > 0 ? "RESULT/CameAlong" : "RESULT/NothingYet", first, finds);

    /// <summary>The game's name says it: the A has slipped again.</summary>
    static Stage Name()
    {
        var stage = new Stage("Name") { Rect = new(0, 0, Screen.Width, 250), Pivot = Anchor.Bottom };
        foreach (var piece in (string[])["logo-gap", "logo-1", "logo-2", "logo-3", "logo-4", "logo-6", "logo-7", "logo-5"])
            stage.Add(new SceneObject(piece) { Scale = new(.78f), Components = [new SpriteRenderer(piece)] });
        var slipping = stage.Find("logo-5")!;
        // Fall and tilt both begin after .7 seconds. The tilt is done after .35, the fall after
        // .45, so the piece still bounces when it already hangs askew.
        Tween.Move(slipping, new(.5f, -.52f), .45f).Ease(Ease.OutBounce).Delay(.7f).Unscaled().Link(stage);
        Tween.Rotate(slipping, -15, .35f).Ease(Ease.OutBack).Delay(.7f).Unscaled().Link(stage);
        return stage;
    }

    static Stage Loser()
    {
        // The height given to Swap must be the one the figure was built with, or the borrowed
        // mouth has the wrong scale. If the other picture has no such limb, the mouth is hidden.
        var hero = Figure.Build(Heroes.Picture("-cheer"), HeroHeight).Swap("body/head/mouth", HeroHeight, Heroes.Picture("-hit"), "mouth", .84f);
        hero.Position = new(-.5f, -.5f);
        hero.Find("body/arm/held")!.Active = false;
        hero.Find("body/arm")!.Rotation = 30;
        var head = hero.Find("body/head")!;
        head.Add(new SceneObject("Plaster") { Position = new(-.62f, 2.42f), Rotation = 28, Components = [new SpriteRenderer("adhesive-bandage") { Height = .9f, Order = FigureParts.Front }] });
        // Blush and plaster are children of the head, so they follow it, and their order puts them
        // in front of the limbs.
        foreach (var x in (ReadOnlySpan<float>)[-1.42f, 1.2f])
            head.Add(new SceneObject("Blush") { Position = new(x, .95f), Components = [new SpriteRenderer { Sprite = SoftSprites.Find("soft-dot"), Size = new(1.15f, .7f), Color = Palette.Hex("FF4F6E").Fade(.8f), Order = FigureParts.Front }] });
        return new Stage("Actors") { Rect = new(0, 0, Screen.Width, 1010), Pivot = Anchor.Bottom, Children = [hero] };
    }
}
