/*
 * Runs the writers of all these subjects in one pass and gathers their skills into one list.
 * Subjects that pay rewards share one store of packs: they add a pack and put the id they get back
 * into their own rows. Weeks and seasons share a store of quests in the same way.
 */
using Game.Data;

namespace Mislaid.Tables.Meta;

/// <summary>Everything between the runs: what players own, earn, learn and buy.</summary>
public static class MetaContent
{
    /// <summary>What uniform, heroes and talents do for the player, as rows of the skill table.</summary>
    public static IEnumerable<ExcelSkillData> Skills => [.. Uniform.Skills, .. Heroes.Skills, .. Relics.Skills, .. Talents.Skills, .. DailyEvents.Skills];

    public static void AddTo(ContentFiles files)
    {
        var packs = new RewardPacks();
        var quests = new Quests();

        Currencies.AddTo(files);
        Bundles.AddTo(files);
        // Three subjects fill this one table, so their ids must not meet; heroes take theirs
        // between 550101 and 550404.
        files.Table("Equipment", [.. Uniform.Rows(files), .. Heroes.Rows(files), .. Relics.Rows(files)]);
        files.Table("EquipmentUpgrade", [.. Uniform.Levels, .. Heroes.LevelRows, .. Relics.LevelRows]);
        Heroes.AddTo(files);
        Talents.AddTo(files);
        Levels.AddTo(files);
        StarBreaks.AddTo(files);

        Chests.AddTo(files);
        Shop.AddTo(files);
        Offers.AddTo(files, packs);

        ChapterPay.AddTo(packs);
        Patrols.AddTo(files, packs);
        Dungeons.AddTo(files, packs);
        DailyEvents.AddTo(files, packs);
        DailyGifts.AddTo(files);
        WeekEvents.AddTo(files, packs, quests);
        SeasonPass.AddTo(files, packs, quests);
        Mails.AddTo(files, WeekEvents.Count, SeasonPass.Count);
        Dialogues.AddTo(files);

        // Both stores are written last, after the subjects above have had them to add to.
        quests.AddTo(files);
        packs.AddTo(files);
    }
}
