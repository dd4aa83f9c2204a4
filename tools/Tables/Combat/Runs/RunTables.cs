/*
 * Fills the tables for chapters, dungeons, monster levels and shops, then adds the texts and
 * icons; chapters and dungeons share the Level and Spawn tables, so their IDs have to differ.
 */
using Game.Data;

namespace Mislaid.Tables.Combat.Runs;

/// <summary>Chapters and dungeons with their waves, monster levels, trait shops and gear chests.</summary>
internal static class RunTables
{
    /// <summary>
    /// Waves asks for level 10 * (chapter - 1) + wave, so the tenth wave of chapter 12 needs 120.
    /// </summary>
    const int HighestMonsterLevel = 130;

    public static void AddTo(ContentFiles files)
    {
        files.Table("Campaign", Waves.Campaigns());
        files.Table("Level", Waves.Levels().Concat(DungeonWaves.Rows()));
        files.Table("Spawn", Waves.Spawns().Concat(DungeonWaves.Spawns()));
        files.Table("MonsterLevel", Enumerable.Range(1, HighestMonsterLevel).Select(level => new ExcelMonsterLevelData
        {
            Level = level,
            HP = (float)Math.Round(Balance.Level(level).Health),
            Atk = (float)Math.Round(Balance.Level(level).Attack, 1),
            Atk_interval = 1.6f,
        }));
        files.Table("CombatShop", TraitShops.Rows());
        files.Table("CombatChest", GearChests.Rows());
        Balance.AddStrengths(files);
        Waves.AddTexts(files);
        DungeonWaves.AddTexts(files);
        files.Icon("wrapped-gift");
        files.Icon("left-luggage");
    }
}
