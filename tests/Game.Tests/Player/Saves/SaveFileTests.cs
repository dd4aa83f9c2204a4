/*
 * Pins the exact text and bytes that SaveLoadManagerMethodJsonEncrypted writes, and what it makes
 * of odd or broken input. Text gives the plain JSON of a record, while Read locks handwritten JSON
 * first and loads it as a real file would be, so most tests compare JSON going in with JSON coming
 * out. A changed member, default or member order shows up here as a difference in text. The last
 * test is about the names that SaveLoadManager accepts for deletion and needs a running engine.
 */
using System.Text;

namespace Game.Tests.Player.Saves;

public class SaveFileTests
{
    /// <summary>
    /// One instance with default settings serves all tests, so the expected bytes below hold only
    /// for the default key and salt.
    /// </summary>
    static readonly SaveLoadManagerMethodJsonEncrypted Method = new(new());

    /// <summary>
    /// The JSON has 45 bytes and the file 48, three blocks of 16, which leaves no room for a header
    /// beside the padded text. A change to the key, the salt or the way they are used fails here,
    /// and would make existing files unreadable too.
    /// </summary>
    [Fact]
    public void A_file_is_the_locked_text_and_nothing_else()
    {
        // Made with another program from the same key, salt and text.
        Assert.Equal("A465F948CCE5C717465BA3C0D477955FA603722BFA72B9B0793073398595E23BB2BC4BDD45584062120EF00B674A7ABB", Convert.ToHexString(Method.Save(new PlayerDataQuest())));
        Assert.Equal("""{"Quests":[],"LatestDailyQuestCheckinTime":0}""", Text(new PlayerDataQuest()));
    }

    [Fact]
    public void New_records_are_written_with_every_member_in_order()
    {
        const string never = """{"RefreshType":1,"LastRefreshTime":"0001-01-01T00:00:00"}""";
        // The three dollar signs let single braces stand for themselves and {{{never}}} be filled
        // in. The line breaks serve only the reader and are taken out before comparing.
        var expected = $$$"""
            {"Version":null,"CheckinDay":0,"LatestCheckinDay":0,"DailyLoginLastClaimedTime":0,"DailyLoginDay":0,"DailyEnergyPurchaseCount":0,"DailyEnergyAdsRewardCount":0,
            "EnergyPurchaseTime":{{{never}}},"UnlockedFeatures":[],"FtueDatas":[],"TalentProgress0":-1,"TalentProgress1":-1,"MainCampaginProgress":{"ResourceId":0,"Value":1},
            "NextChapterCheckVar":2,"CampaignProgressDatas":[],"CompletedLevelIds":[],"CompletedCampaignIds":[],"WaveReachedInCurrentCampaign":0,"ClaimedCampaignRewards":[],
            "HasPurchaseAnyIap":false,"AdsRemovalLastOfferType":0,"AdsRemovalAppearTime":0,"FirstSubscriptionShownTime":0,"LatestSubscriptionShownTime":0,"Subscriptions":[],
            "LatestSubscriptionCardDiscountShownTime":0,"LatestSubscriptionMidasDiscountShownTime":0,"RecycleTier":0,"BenchTier":0,"UnlockedBuffIds":[],"SevenDaysUnlockedTime":0,
            "SevenDaysProgressQuestClaimedLevel":0,"SevenDaysProgressBundleClaimedLevel":0,"SevenDayEvents":[],"SevenDaysTimelineCapped":false,"SevenDaysTimelineDayOffset":0,
            "CombatSpeedLevel":0,"DailyGift":{"CycleStartTime":0,"GiftIds":[]},"SkipRollAnim":{"DungeonMode":false,"CampaignMode":false}}
            """;
        Assert.Equal(expected.ReplaceLineEndings(""), Text(new PlayerData()));
        Assert.Equal("""{"DurationInMinutes":1440.0}""", Text(new { DurationInMinutes = 1440d }));
        Assert.StartsWith("""{"List":[{"groupId":3,"level":1,"endEventUnixTime":0,"isExpired":false}]""", Text(new { List = new[] { new ChainPackData(3, 0) } }));
        // The arguments are group 3, duration 2 and unlock time 9, but the text follows the order
        // of the members.
        Assert.Equal("""{"showUnlock":false,"unlockUnixTime":9,"groupId":3,"duration":2,"isPurchased":false,"claimedDay01":false,"claimedDay02":false,"claimedDay03":false}""", Text(new NewbieData(3, 2, 9)));
    }

    [Fact]
    public void What_only_its_class_may_set_comes_back_too()
    {
        var gears = new PlayerDataGears { EquippedGears = [new(146), new(146)] };
        var read = Read<PlayerDataGears>(Text(gears));

        Assert.Equal(gears.EquippedGears, read.EquippedGears);
        Assert.Equal(146, read.EquippedGears[1].ItemId);
        // A new PlayerData has ResourceId 0 and Value 1 here, so 7 and 3 can only come from the
        // text.
        Assert.Equal("""{"ResourceId":7,"Value":3}""", Text(Read<PlayerData>("""{"MainCampaginProgress":{"ResourceId":7,"Value":3}}""").MainCampaginProgress));
        Assert.Equal(4, Read<PlayerChainPackEventData>("""{"List":[{"groupId":3,"level":4}]}""").List[0].Level);
        Assert.Equal(new DateTime(2026, 3, 5), Read<PlayerDataGacha>("""{"AdsDrawRefreshTime":{"LastRefreshTime":"2026-03-05T00:00:00"}}""").AdsDrawRefreshTime.LastRefreshTime);
    }

    [Fact]
    public void A_file_can_neither_name_types_nor_add_members()
    {
        // Both $type entries are passed over, checkinday finds CheckinDay despite its case, and
        // Gone is skipped with all it contains. Members that the text lacks keep their defaults,
        // -1 and 1.
        var read = Read<PlayerData>("""{"$type":"System.Uri, System","checkinday":3,"DailyGift":{"$type":"System.Uri, System","CycleStartTime":5},"Gone":{"a":[1]}}""");

        Assert.Equal((3, 5, -1, 1), (read.CheckinDay, read.DailyGift.CycleStartTime, read.TalentProgress0, read.MainCampaginProgress.Value));
    }

    [Fact]
    public void A_null_says_nothing()
    {
        const string never = """{"RefreshType":1,"LastRefreshTime":"0001-01-01T00:00:00"}""";
        // Null and empty entries drop out of lists, so [1,null,2] becomes [1,2], while a null
        // member keeps its default.
        Same<PlayerDataShop>("""{"ShopPackHistory":null,"GachaHistory":[null,"",{"Id":3,"DrawCount":null,"AdsDrawRefreshTime":null,"PityCounts":[1,null,2]},null]}""",
            $$$"""{"ShopPackHistory":[],"GachaHistory":[{"Id":3,"DrawCount":0,"AdsDrawCount":0,"AdsDrawRefreshTime":{{{never}}},"FreeDrawLatestTime":0,"PityCounts":[1,2]}]}""");
        Same<PlayerDataInventory>("""{"EquipmentLevels":"","OwnedIds":[null],"EquippedIds":[4]}""", """{"EquipmentLevels":[],"OwnedIds":[],"EquippedIds":[4],"HasSmallLevels":false}""");
        // An entry whose id is null is dropped along with its value, since 5 of no resource means
        // nothing.
        Same<PlayerDataResources>("""{"OwnedResources":[{"ResourceId":null,"Value":5},{"ResourceId":2,"Value":5}],"RefillDatas":[{"Id":3}]}""",
            """{"OwnedResources":[{"ResourceId":2,"Value":5}],"RefillDatas":[{"Id":3,"LatestRefillTime":0}]}""");
        Same<SubscriptionData>("""{"Id":1,"DurationInMinutes":NaN}""", """{"Id":1,"LatestSubscriptionTime":0,"LatestDailyClaimTime":0,"DurationInMinutes":0.0}""");
        Same<PlayerData>("""{"MainCampaginProgress":null,"DailyGift":"","SkipRollAnim":null,"EnergyPurchaseTime":null,"FtueDatas":null}""", Text(new PlayerData()));
        Same<CombatSaveData>("""{"Rewarded":null,"NewGearThisWave":[null,3],"GearDatas":[null,{"Positions":null}],"PlayerHp":null}""",
            Text(new CombatSaveData { NewGearThisWave = [3], GearDatas = [new()] }));

        // What was cut off after one is still damaged.
        Assert.ThrowsAny<Newtonsoft.Json.JsonException>(() => Read<PlayerDataInventory>("""{"OwnedIds":[null"""));
        // Only the outer brace is missing here. Passing over a null mustn't also pass over the end
        // of the text, or a truncated file would count as an empty inventory.
        Assert.ThrowsAny<Newtonsoft.Json.JsonException>(() => Read<PlayerDataInventory>("""{"OwnedIds":null"""));

        // Writing the record again brings the defaults into view, so the expected text also shows
        // what was filled in.
        static void Same<T>(string file, string expected) => Assert.Equal(expected, Text(Read<T>(file)!));
    }

    /// <summary>
    /// Combined with a base path, an empty name means the base folder itself, dots lead to its
    /// parent, and a rooted name replaces the base.
    /// </summary>
    [Theory, InlineData(""), InlineData(".."), InlineData("../PlayerInfo"), InlineData("a\\b"), InlineData("/etc")]
    public void Only_plain_names_are_deleted(string name)
    {
        using var game = new TestEngine();
        Assert.Throws<ArgumentException>(() => SaveLoadManager.DeleteSaveFolder(name));
        Assert.Throws<ArgumentException>(() => SaveLoadManager.DeleteSave(name, "PlayerInfo"));
    }

    static string Text(object record) => Encoding.UTF8.GetString(Method.Serialize(record));
    /// <summary>
    /// Load expects locked bytes, hence Encrypt first.
    /// </summary>
    static T Read<T>(string text) => (T)Method.Load(typeof(T), Method.Encrypt(Encoding.UTF8.GetBytes(text)))!;
}
