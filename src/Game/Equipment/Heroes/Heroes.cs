namespace Game.EquipmentSystem;

/// <summary>What the player does with heroes. Exactly one is worn. Whatever can't be paid does nothing.</summary>
public static class Heroes
{
    /// <summary>As the profile keeps it.</summary>
    public const string Feature = "Heroes";

    static PlayerInfo Player => Globals.PlayerInfo;

    /// <summary>Of each family the highest rank that the player owns, else its first.</summary>
    public static List<(EquipmentData Data, OwnedItemEntity? Owned)> All() =>
    [
        .. Database.AllEquipments.Values.Where(static data => data.Type == EquipmentPart.Character).GroupBy(static data => data.GroupId).Select(static family =>
        {
            var owned = family.LastOrDefault(static rank => Player.HasOwnedAnyItemWithId(rank.Id));
            return (owned ?? family.First(), owned is null ? null : Player.GetItem(owned.Id));
        }),
    ];

    /// <summary>What every hero has pictures of, beside the one at ease.</summary>
    public static readonly IReadOnlyList<string> Poses = ["-armed", "-hit", "-cheer", "-sad", "-dressed", "-wardrobe", "-face"];

    /// <summary>The key of whoever carries the Bag, at ease or in one of the <see cref="Poses"/>.</summary>
    public static string Picture(string pose = "") => (Globals.IsProfileLoaded && Worn?.GetResourceEntity<EquipmentData>() is { } hero ? hero.IconName : "tansy") + pose;

    public static OwnedItemEntity? Worn => Player.GetEquippmentEquippedAtPart(EquipmentPart.Character);

    public static void Wear(OwnedItemEntity hero)
    {
        if (Worn == hero) return;
        if (Worn is { } worn) Player.UnequipItem(worn);
        Player.EquipItem(hero);
    }

    /// <summary>Null for a hero that can't be bought.</summary>
    public static IReadOnlyList<ResourceRequireData>? PriceOf(EquipmentData hero) => Database.AllEquipmentPrices.FirstOrDefault(price => price.EquipmentId == hero.Id)?.Price;

    public static bool Unlock(EquipmentData hero)
    {
        if (Player.HasOwnedAnyItemWithId(hero.Id) || PriceOf(hero) is not { } price || !price.IsEnough()) return false;
        price.Cost("none");
        Wear(Player.ReceiveItem(hero.Id, "none"));
        return true;
    }

    public static AscendData? AscendOf(EquipmentData hero) => hero.Next is null ? null : Database.AllAscendData.GetValueOrDefault(hero.AscendId);

    /// <summary>Turns a hero into the next rank.</summary>
    public static bool Ascend(OwnedItemEntity hero)
    {
        if (hero.GetResourceEntity<EquipmentData>() is not { Next: { } next } data || AscendOf(data) is not { } ascend || !ascend.AscendRequires.IsEnough() || !Player.GetAllOwnedItems().Contains(hero)) return false;
        ascend.AscendRequires.Cost("none");
        var isWorn = Player.IsItemEquipped(hero);
        Player.UnequipItem(hero);
        Player.RemoveItem(hero);
        var result = Player.ReceiveItem(next.Id, "none");
        if (isWorn) Player.EquipItem(result);
        return true;
    }

    /// <summary>What training teaches at some levels, whatever the hero's rank.</summary>
    public static IEnumerable<SpecialUpgradeData> SpecialsOf(EquipmentData hero) => Database.AllCharacterSpecialUpgrades.Where(special => Database.AllEquipments.GetValueOrDefault(special.EquipmentId)?.GroupId == hero.GroupId);

    public static string LessonOf(EquipmentData hero, SpecialUpgradeData special) => hero.Group.FirstOrDefault(rank => rank.PassiveSkill?.Id == special.SkillId)?.LocalizedAscendSkillDescription ?? "";

    /// <summary>What the ranks so far and the training give an owned hero together.</summary>
    public static string GiftsOf(EquipmentData hero)
    {
        var learned = SpecialsOf(hero).Where(special => special.LevelUnlock <= Player.GetEquipmentLevelData(hero)?.Level).Select(static special => Database.AllSkills[special.SkillId]);
        List<SkillData> skills = [.. hero.Passives, .. learned];
        // A single one has words of its own.
        if (skills.Count <= 1) return hero.LocalizedAscendSkillDescription;
        var gifts = skills.SelectMany(static skill => skill.EffectDatas).Select(StatOf).GroupBy(static gift => gift.Stat, static gift => gift.Value)
            .Select(static stat => Texts.Get("HEROES/Gives", stat.Key.NameLocalized, StatModifierData.Write([.. stat])));
        return gifts.DefaultIfEmpty("").Aggregate(static (all, next) => Texts.Get("HEROES/GivesBoth", all, next));

        static StatModifierData StatOf(EffectData effect)
        {
            Helper.GetStatFromEffectParam(effect.Params, out var id, out _, out var value);
            return new(id, value);
        }
    }

    /// <summary>The level belongs to all heroes together.</summary>
    public static bool Upgrade(OwnedItemEntity hero)
    {
        if (hero.GetResourceEntity<EquipmentData>() is not { } data || !Player.IsEquipmentUpgradeable(data)) return false;
        Player.GetEquipmentLevelData(data)!.UpgradeRequires.Cost("none");
        Player.IncreaseEquipmentLevel(hero);
        return true;
    }
}
