/*
 * Pins down the exact words that tracking calls hand to the publisher, and the JSON that describes
 * a run, its bag and the player's equipment. A table pairs each call with its expected event, and
 * one test plays it from top to bottom against a TestPublisher, which writes events as a name and
 * JSON in single quotes. The other tests cover the chunk state kept in the data folder and the
 * builders of the context texts. Field names and their order are part of the comparison, so
 * renaming or moving a field breaks a row.
 */
namespace Game.Tests.Services;

public class EventTests
{
    /// <summary>
    /// Passed as the custom data of the chunk calls. The rows expect it back unchanged under
    /// customData.
    /// </summary>
    static readonly Dictionary<string, object> Bag = new() { ["gears"] = "g" };

    // What is called, and what the publisher gets. An empty line means nothing at all.
    static readonly (Action Send, string Event)[] Table =
    [
        (() => TrackingServices.SendStartLevel("main_campaign", 3, "stats", "mode"), "level_started {'tag':'main_campaign','level':3,'score':0,'extra1':null,'number':0,'extra2':'stats','context':'mode'}"),
        (() => TrackingServices.SendCompleteLevel("main_campaign", 3, 10, "stats", "mode"), "level_completed {'tag':'main_campaign','level':3,'score':10,'extra1':null,'number':0,'extra2':'stats','context':'mode'}"),
        (() => TrackingServices.SendEndLevel("main_campaign", 3, 4, true, "stats", "mode"), "level_failed {'tag':'main_campaign','level':3,'score':4,'extra1':'fail','number':0,'extra2':'stats','context':'mode'}"),
        (() => TrackingServices.SendLeaveLevel("main_campaign", 3, 4, "stats", "mode"), "level_failed {'tag':'main_campaign','level':3,'score':4,'extra1':'leave','number':0,'extra2':'stats','context':'mode'}"),
        (() => TrackingServices.SendAbaddonLevel("main_campaign", 3, 4, "stats", "mode"), "level_failed {'tag':'main_campaign','level':3,'score':4,'extra1':'abaddon','number':0,'extra2':'stats','context':'mode'}"),
        (() => TrackingServices.SendStartLevelDungeon("dungeon_4", 2, "stats", "mode"), "level_extra_started {'tag':'dungeon_4_2','number':0,'extra1':null,'extra2':'stats','context':'mode'}"),
        (() => TrackingServices.SendCompleteLevelDungeon("dungeon_4", 2, 9, "stats", "mode"), "level_extra_completed {'tag':'dungeon_4_2','score':0,'number':0,'extra1':null,'extra2':'stats','context':'mode'}"),
        (() => TrackingServices.SendEndLevelDungeon("dungeon_4", 2, 9, false, "stats", "mode"), "level_extra_failed {'tag':'dungeon_4_2','score':9,'number':0,'extra1':'fail','extra2':'stats','context':'mode'}"),
        (() => TrackingServices.SendLeaveLevelDungeon("dungeon_4", 2, 9, "stats", "mode"), "level_extra_failed {'tag':'dungeon_4_2','score':9,'number':0,'extra1':'leave','extra2':'stats','context':'mode'}"),

        (() => TrackingServices.SendChunkStart(7, Bag, "mode"), "chunk_started {'name':null,'sequenceNumber':7,'customData':{'gears':'g'},'tag':'','context':'mode'}"),
        (() => TrackingServices.SendChunkCompleted(7, Bag, "mode"), "chunk_completed {'customData':{'gears':'g'},'tag':'','context':'mode'}"),
        (() => TrackingServices.SendChunkFailed(7, Bag, "mode"), "chunk_failed {'customData':{'gears':'g'},'tag':'','context':'mode'}"),
        (() => TrackingServices.SendChunkFailed(Bag, "mode"), "chunk_failed {'customData':{'gears':'g'},'tag':'','context':'mode'}"),
        (() => { TrackingServices.ResetChunk(); TrackingServices.SendChunkFailed(Bag, "mode"); }, ""),
        (() => TrackingServices.SendChunkExtraStarted(8, "bag", "mode"), "chunk_extra_started {'tag':'','param1':8,'param2':0,'param3':0,'extra1':'','extra2':'bag','context':'mode'}"),
        (() => TrackingServices.SendChunkExtraCompleted(8, 31, "bag", "mode"), "chunk_extra_completed {'tag':'','param1':8,'param2':31,'param3':0,'extra1':'','extra2':'bag','context':'mode'}"),
        (() => TrackingServices.SendChunkExtraFailed(8, 31, "bag", "mode"), "chunk_extra_failed {'tag':'','param1':8,'param2':31,'param3':0,'extra1':'','extra2':'bag','context':'mode'}"),

        (() => TrackingServices.SendTutorialStep("buy"), "tutorial_step {'tutorialName':'ftue','stepName':'buy'}"),
        (TrackingServices.SendAppLoaded, "application_loaded {}"),

        (() => TrackingServices.SendSoftCurrency(0, 20, "shop"), ""),
        (() => TrackingServices.SendSoftCurrency(5, 20, "shop"), "soft_income {'amount':5,'total':20,'place':'shop'}"),
        (() => TrackingServices.SendSoftCurrency(-5, 20, "shop"), "soft_outcome {'amount':5,'total':20,'place':'shop'}"),
        (() => TrackingServices.SendHardCurrency(0, 20, "shop"), ""),
        (() => TrackingServices.SendHardCurrency(5, 20, "shop"), "hard_income {'amount':5,'total':20,'place':'shop'}"),
        (() => TrackingServices.SendHardCurrency(-5, 20, "shop"), "hard_outcome {'amount':5,'total':20,'place':'shop'}"),
        (() => TrackingServices.SendEnergy(0, 10, "shop"), ""),
        (() => TrackingServices.SendEnergy(3, 10, "shop"), "energy_income {'param1':3,'param2':10,'extra1':'shop'}"),
        (() => TrackingServices.SendEnergy(-3, 10, "shop"), "energy_outcome {'param1':3,'param2':10,'extra1':'shop'}"),

        (() => TrackingServices.SendEquipmentUpgraded(4, "hat", "[]"), "equipment_upgraded {'param1':4,'extra1':'hat','extra2':'[]'}"),
        (() => TrackingServices.SendEquipmentFused("hat", "{}"), "equipment_fused {'extra1':'hat','extra2':'{}'}"),
        (() => TrackingServices.SendEquipmentEquipped("hat", "Head"), "equipment_equipped {'extra1':'hat','extra2':'Head'}"),
        (() => TrackingServices.SendEquipmentUnequipped("hat", "Head"), "equipment_unequipped {'extra1':'hat','extra2':'Head'}"),
        (() => TrackingServices.SendTalentUpgraded(4, "nose", "[]"), "talent_upgraded {'param1':4,'extra1':'nose','extra2':'[]'}"),
        (() => TrackingServices.SendSpecialTalentUpgraded(4, "nose", "[]"), "special_talent_upgraded {'param1':4,'extra1':'nose','extra2':'[]'}"),
        (() => TrackingServices.SendGearIncome(12, 3, 5, "roll", "unsent"), "gear_12_income {'param1':3,'param2':5,'extra1':'roll'}"),
        (() => TrackingServices.SendGearOutcome(12, 1, 5, "recycle", "unsent"), "gear_12_outcome {'param1':1,'param2':5,'extra1':'recycle'}"),
        (() => TrackingServices.SendBattlePassEvent("season_pass_level_up", "spring", 1, 2, 3, "{}"), "season_pass_level_up {'tag':'spring','param1':1,'param2':2,'param3':3,'extra1':'{}','extra2':null,'context':null}"),
    ];

    /// <summary>
    /// Some rules are easy to miss in the rows. A currency change of 0 sends nothing, and a loss
    /// goes out as an outcome with a positive amount: -5 becomes soft_outcome with 5. A dungeon's
    /// level joins its tag, so dungeon_4 and 2 give dungeon_4_2. A gear's number moves into the
    /// event's name, as in gear_12_income, and the last argument of the gear calls is dropped.
    /// </summary>
    [Fact]
    public void Every_operation_sends_its_own_words()
    {
        using var game = new TestEngine();
        using var publisher = new TestPublisher();
        // The rows share one engine, so their order matters for the chunk calls. After a chunk has
        // started, a failure can be sent without its number; once ResetChunk has run, the same
        // call sends nothing.
        foreach (var (send, expected) in Table)
        {
            // Cleared before each call so that a row answers for its own events alone. A call that
            // sent two would give two lines and fail.
            publisher.Events.Clear();
            send();
            Assert.Equal(expected, string.Join('\n', publisher.Events));
        }
    }

    /// <summary>
    /// Two engines in turn use one data folder, which plays a restart of the program. No publisher
    /// is needed because the test looks at the stored state and not at the events.
    /// </summary>
    [Fact]
    public void A_run_given_up_after_a_restart_is_still_told_with_its_chunk()
    {
        var folder = Directory.CreateTempSubdirectory("mislaid-test-").FullName;
        using (new TestEngine(folder))
        {
            TrackingServices.SendChunkStart(7, Bag, "mode");
            // Starts the count of this chunk from zero, so the two uses that follow give exactly
            // 2. Each use counts for the chunk and for the level.
            TrackingServices.ResetHandUsageInsideChunk();
            TrackingServices.IncrementHandUsage();
            TrackingServices.IncrementHandUsage();
        }
        // The first engine has been disposed by now, so these values can only have come back from
        // the folder.
        using (new TestEngine(folder))
        {
            Assert.Equal((7, 2, 2), (TrackingServices.ChunkChunkNumber, TrackingServices.HandUsageInsideChunk, TrackingServices.HandUsageInsideLevel));
            TrackingServices.ResetChunk();
            // Giving up a chunk sets its number to -1 and its hand usage to 0. The level's usage
            // stays at 2, since a level outlasts its chunks.
            Assert.Equal((-1, 0, 2), (TrackingServices.ChunkChunkNumber, TrackingServices.HandUsageInsideChunk, TrackingServices.HandUsageInsideLevel));
        }
        // Comes after the second engine is disposed, while nothing is using the folder any more.
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Contexts_are_compact_json()
    {
        // The callback turns each cost into a pair of resource and amount, so the caller's own
        // type of cost doesn't matter. No costs give an empty array and not an empty text.
        Assert.Equal("""[{"resource_id":101,"amount":500}]""", WendleServices.WendleServices.CostToJson([500], amount => (101, amount)));
        Assert.Equal("[]", WendleServices.WendleServices.CostToJson(Array.Empty<int>(), amount => (101, amount)));
        Assert.Equal("""{"m":"d_4","l":3,"ch":7}""", WendleServices.WendleServices.GetEvtModeContext("d_4", 3, 7));

        // Without a save there is still a complete object with empty lists and zeros, so its
        // readers find the same fields as during a run.
        Assert.Equal("""{"gears":[],"buffs":[],"field":{"filled":0,"empty":0},"hand":{"usage":0,"remaining":0}}""", BackpackContextData.BuildFromSave(null).ToJson());
        // Three positions and one make 4 filled cells, and 9 unlocked slots less those 4 leave 5
        // empty. The gear at location 3 isn't listed, and two gears of the same kind stay two
        // entries. The bench charges become the remaining hands.
        var run = BackpackContextData.BuildFromSave(new()
        {
            GearDatas =
            [
                new() { Id = 5, Location = 2, Positions = [new([0, 0]), new([0, 1]), new([1, 0])] },
                new() { Id = 5, Location = 2, Positions = [new([2, 2])] },
                new() { Id = 6, Location = 3 },
            ],
            BagSlotUnlockeds = [.. Enumerable.Range(0, 9).Select(i => new IntArray([i, 0]))],
            SelectedBuffIds = [new() { Id = 31 }],
            BenchCharges = 2,
        });
        Assert.Equal("""{"gears":["gear_5","gear_5"],"buffs":[31],"field":{"filled":4,"empty":5},"hand":{"usage":0,"remaining":2}}""", run.ToJson());
        // A missing hand must come out of ToDict as an empty object in text form, and the key must
        // stay. The nested parts are JSON texts there, not dictionaries.
        run.hand = null;
        Assert.Equal(("""{"filled":4,"empty":5}""", "{}"), (run.ToDict()["field"], run.ToDict()["hand"]));
    }

    /// <summary>
    /// The weapon is told by its name key and not by its number 7001, with its rarity in lower
    /// case. Empty slots stay in the text as null. The hand isn't worked out from the profile but
    /// copied from what the caller passes.
    /// </summary>
    [Fact]
    public void The_stats_tell_what_is_worn()
    {
        using var game = new TestGame(storage => storage.EquipmentRawDatas = [new() { Id = 7001, NameKey = "EQUIPMENT/Name_7001", Type = "Weapon", Rarity = "Legendary" }]);
        // The item has to be received before it can be worn: EquipItem takes the piece that
        // ReceiveItem returns, not the number of its kind.
        game.Profile.EquipItem(game.Profile.ReceiveItem(7001, "test"));

        Assert.Equal(
            """{"weapon":{"id":"EQUIPMENT/Name_7001","rarity":"legendary","level":1},"armor":null,"necklace":null,"helmet":null,"talent_level":0,"talent_level_1":0,"hand":{"usage":2,"remaining":1}}""",
            StatsContextData.Build(game.Profile, new() { usage = 2, remaining = 1 }).ToJson());
    }
}
