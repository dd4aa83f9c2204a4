/*
 * Puts one fault at a time into the real content and checks that ContentChecker names the place of
 * each. BrokenTables changes tables through the callback given to Check, while BrokenFiles writes
 * a text into the content folder of an engine before Check runs. Both lists pair the fault with
 * the beginning of the finding it must cause, and Missed compares that beginning with what was
 * found. Findings count rows from 1 but the arrays count from 0, so a fault at index 1 is expected
 * at row 2.
 */
using Mislaid.ContentCheck;

namespace Game.Tests.Content;

/// <summary>
/// The faults lean on the real tables. An entry with a fixed row number must be adapted when rows
/// are inserted or moved before it, and one that picks its row with First or Last throws when no
/// row matches, instead of leading to a finding.
/// </summary>
public sealed class ContentCheckTests
{
    /// <summary>What goes wrong, and the beginning of the finding that must name its place.</summary>
    static readonly (Action<RawDataStorage> Break, string Finding)[] BrokenTables =
    [
        // What the converters leave out.
        (tables => tables.SkillRawDatas![1].EffectDatas = "DMG,,1", "SkillConfig row 2, EffectDatas: 'DMG,,1' is no effect"),
        (tables => tables.GearRawDatas![0].Active_Skill_ID = 5, "GearConfig row 1, Active_Skill_ID: 5 names nothing"),
        (tables => tables.EquipmentRawDatas![0].Id = ResourceId.Gold, "EquipmentConfig"),
        (tables => tables.GearRawDatas![3].PlaceSfx = "Sound_Of_Silence", "GearConfig row 4, PlaceSfx: there is no sound"),

        // Names that lead nowhere.
        (tables => tables.GearRawDatas![2].Asset = "gear-99-1", "GearConfig row 3, Asset: \"gear-99-1\" must be a sprite"),
        (tables => tables.TalentRawDatas![5].Name = "TALENT/Name_Missing", "TalentConfig row 6, Name: \"TALENT/Name_Missing\" must be a text"),
        (tables => tables.MonsterRawDatas![5].Name = "", "MonsterConfig row 6, Name: an empty cell must be a text"),
        (tables => tables.SkillRawDatas![0].Projectile_Behaviour = "Teleport", "SkillConfig row 1, Projectile_Behaviour: \"ProjectileBehaviours/Teleport\" must be"),
        (tables => tables.SpawnRawDatas![7].Monster_ID = 999, "SpawnConfig row 8, Monster_ID: \"999\" must be a row of MonsterConfig"),
        (tables => tables.MonsterRawDatas!.First(monster => monster.SkillPassive_ID != "").SkillPassive_ID += ";501071", "MonsterConfig row 1, SkillPassive_ID:"),
        (tables => tables.ShopRawDatas![0].Reward = "9|80", "ShopConfig row 1, Reward: \"9\" must be a currency"),
        (tables => tables.BattlePassLevelRawDatas![3].Premium_Reward_ID = 7, "BattlePassLevelConfig row 4, Premium_Reward_ID: \"7\" must be a row of RewardConfig"),
        (tables => tables.QuestRawDatas!.First(quest => quest.Condition_Type == 10).Quest_Target = "40301", "QuestConfig row"),

        // Rules that the game relies on.
        (tables => tables.LevelRawDatas![8].Chest_ID = 0, "LevelConfig row 9, Chest_ID: 0 must name"),
        (tables => tables.LevelRawDatas![8].CUR = [102, 50], "LevelConfig row 9, CUR: [102, 50] must not hold the gold of the run"),
        (tables => tables.LevelRawDatas!.Last(wave => wave.Milestone_reward != 0).Milestone_reward = 902102, "LevelConfig row 114, Milestone_reward: 902102 must not come twice"),
        (tables => tables.SpawnRawDatas![0].HpModifier = 0, "SpawnConfig row 1, HpModifier: 0 must be above 0"),
        (tables => tables.MonsterClassRawDatas![2].Step_Speed_Modifier = 0, "MonsterClassConfig row 3, Step_Speed_Modifier: 0 must be above 0"),
        (tables => tables.GearRawDatas![0].Tags = "weapon, melee", "GearConfig row 1, Tags: \"weapon, melee\" must have no blanks"),
        (tables => tables.RewardRawDatas![0].ID = ResourceId.Energy, "RewardConfig row 1, ID: 301 must be no id of a currency"),
        (tables => tables.GearUpgradeRawDatas![4].Level = 9, "GearUpgradeConfig row 5, Level: 9 must be 5"),
        (tables => tables.BuffRawDatas![1].Rarity = "Epic", "BuffConfig row 2, Rarity: \"Epic\" must be the same for all levels"),
        (tables => tables.BuffRawDatas = [.. tables.BuffRawDatas!.Where(trait => trait.Rarity != "Mystic")], "BuffConfig: needs more Mystic traits for chapter"),
        (tables => Array.ForEach(tables.GearRawDatas!, gear => gear.Is_Start = gear.Rarity == "Rare" ? 0 : gear.Is_Start), "CombatChestConfig row"),
        (tables => tables.ShopRawDatas!.First(pack => pack.Id == 3010).Duration = 7, "ShopConfig row"),
        (tables => tables.GachaChestRawDatas![0].Weight = 0, "GachaChestConfig row 1, Weight: 0 must be above 0"),
        (tables => tables.EquipmentRawDatas!.First(item => item.Id == 510305).RevertItems = "510304|3", "EquipmentConfig row 21, RevertItems: \"510304|3\" must give back one item"),

        // The waves that teach: a new player would be stuck.
        (tables => tables.LevelRawDatas![0].InitialGearsPool = "146,1,1", "LevelConfig row 1, InitialGearsPool: \"146,1,1\" must be three different gears"),
        (tables => tables.LevelRawDatas![1].InitialGearsPool = "146,1,11,1,6,11", "LevelConfig row 2, InitialGearsPool:"),
        (tables => tables.LevelRawDatas![2].Chest = [102, 2], "LevelConfig row 3, Chest: [102, 2] must hold at least 8 gold"),
        (tables => tables.LevelRawDatas![3].InitialGearsPool = "41,1,11,147,147,1", "LevelConfig row 4, InitialGearsPool:"),
        (tables => tables.LevelRawDatas!.First(wave => wave is { ID: 3, Wave_ID: 1 }).InitGearsLayout = "", "LevelConfig row 15, InitGearsLayout: an empty cell must put a gear with a button"),
    ];

    /// <summary>
    /// Paths are relative to the content folder. Each text becomes the whole file, so the keys it
    /// leaves out are gone during the check and further findings may come along; just the wanted
    /// one counts. A finding can name another place than the broken file: the timer text asks for
    /// three values, so the source file that gives it 2 is named, and the chapter name, 35 letters
    /// without its blanks against a limit of 32, is reported at the table row that uses it.
    /// </summary>
    static readonly (string File, string Text, string Finding)[] BrokenFiles =
    [
        ("texts/en/POPUP.json", "{ \"POPUPS/Continue\": \"Yes\" }", "texts/en/POPUP.json, POPUPS/Continue: must begin with the name of its file"),
        ("texts/de/SETTING.json", "{ \"SETTING/Version\": \"Version\" }", "texts/de/SETTING.json, SETTING/Version: must have the slots of the English text"),
        ("texts/de/SETTING.json", "{ \"SETTING/Sprache\": \"Sprache\" }", "texts/de/SETTING.json, SETTING/Sprache: is unknown in English"),
        ("texts/ja/SETTING.json", "{ \"SETTING/Title\": \"설정\" }", "texts/ja/SETTING.json, SETTING/Title: has letters that no font of the game can show: 설정"),
        ("texts/en/POPUPGENERIC.json", "{ \"POPUPGENERIC/Timer_Full_NoHour\": \"{[0]}:{[1]}:{[2]}\" }", "src/Game/Kit/Clock/Helper.Time.cs: gives \"POPUPGENERIC/Timer_Full_NoHour\" only 2 values"),
        ("texts/en/CHAPTER.json", "{ \"CHAPTER/Name_1\": \"The Meadow in Which Every Odd Sock Is Found\" }", "CampaignConfig row 1, Name: \"CHAPTER/Name_1\" must be a text in content/texts/en of at most 32 letters"),
        ("Resources/StatIconConfig.json", "[{ \"Id\": 1, \"Icon\": \"no-such-icon\" }]", "Resources/StatIconConfig.json, [0].Icon: \"no-such-icon\" must be a sprite"),
        ("ExcelData/MailConfig.json", "[{ \"ID\": 1, \"Titel\": \"MAIL/Title_Welcome\" }]", "MailConfig row 1, Titel: there is no such column"),
        ("ExcelData/GearConfig.json", "[{ \"ID\": \"146\" }]", "GearConfig: Row 1, column ID"),
    ];

    [Fact]
    public void A_broken_table_is_found_at_the_row_and_column()
    {
        // One engine serves the whole list, because these faults go into the tables handed to the
        // callback and no file is written.
        using var game = new TestEngine(realContent: true);
        // Missed gives null for a fault that was found, and OfType<string> drops those nulls. What
        // is left are the messages of the misses, so an empty sequence means that each fault was
        // reported.
        Assert.Empty(BrokenTables.Select(fault => Missed(ContentChecker.Check(fault.Break), fault.Finding)).OfType<string>());
    }

    [Fact]
    public void A_broken_file_is_found()
    {
        foreach (var (file, text, finding) in BrokenFiles)
        {
            // A new engine for each entry, since the text written below remains in the content
            // folder for as long as that engine is used.
            using var game = new TestEngine(realContent: true);
            // WriteAllText doesn't create folders, and CreateDirectory does nothing when the
            // folder is there already.
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(game.Content, file))!);
            File.WriteAllText(Path.Combine(game.Content, file), text);
            // Check gets no callback here: the fault is already on disk, which is why the file has
            // to be written first.
            Assert.Null(Missed(ContentChecker.Check(), finding));
        }
    }

    /// <summary>
    /// Null means found. Only the beginning is compared, so an entry may stop before the reason or
    /// even before the row number: "QuestConfig row" accepts a finding at any row of that table. On
    /// a miss the message shows at most five of the actual findings, which is usually enough to see
    /// whether the wording or the place differs.
    /// </summary>
    static string? Missed(List<string> findings, string wanted) =>
        findings.Any(finding => finding.StartsWith(wanted)) ? null : $"Wanted: {wanted}\nFound: {string.Join("\n       ", findings.Take(5))}";
}
