/*
 * Turns the list of families into the rows and texts of the gear tables. There are two entrances:
 * Skills yields the skill rows, and AddTo writes the gear, merge, upgrade and mastery tables, the
 * cast flashes and the texts. Both rely on SkillsOf for what a gear can do at a level, and on the
 * number formulas in Family, so that gears, skills and text keys meet. The testing brick belongs
 * to no family and is added by hand wherever it is needed.
 */
using Game.Data;

namespace Mislaid.Tables.Combat.Gears;

/// <summary>Gears, their merge chains, tags, upgrades and mastery.</summary>
internal static class GearTables
{
    static readonly string[] Rarities = ["Common", "Uncommon", "Rare", "Epic", "Legendary"];

    // A merge is always worth a little more than its two parts. Supports grow slower: their effects are shares of the player's health.
    static readonly double[] WeaponPower = [1, 2.1, 4.4, 9.2, 19.5];
    /// <summary>
    /// Each step multiplies by about 1.45, where a weapon's step is a little over 2. From level 1
    /// to 5 a support thus grows 4.4 times and a weapon 19.5 times.
    /// </summary>
    static readonly double[] SupportPower = [1, 1.45, 2.1, 3.05, 4.4];

    const int TestingBrick = 999;
    /// <summary>
    /// Family.Skill starts above 100000 for positive Ids, so this number can't collide with a
    /// family's skill.
    /// </summary>
    const int DemoSkill = 10001;

    /// <summary>
    /// Level is 1 to 5; anything else throws. At level 3 a weapon has 4.4 and a support 2.1. The
    /// choice hangs on the tags beginning with "weapon", so reordering a family's tags can change
    /// its power.
    /// </summary>
    public static double Power(Family family, int level) => (family.IsWeapon ? WeaponPower : SupportPower)[level - 1];

    /// <summary>
    /// Runs lazily, and every enumeration builds the rows anew.
    /// </summary>
    public static IEnumerable<ExcelSkillData> Skills()
    {
        // The numbers of the skills that are presented to the player as level 5 additions; only
        // these get display keys below.
        var shown = Families.All.Select(family => Descriptions.AtLevelFive(family).Skill).ToHashSet();
        // Gear skills come first, then rows that SkillsOf doesn't supply. Families.All is indexed
        // by position here: [6] is the seventh entry and [0] the first, so reordering the list
        // would hand other families to these two calls.
        var skills = Families.All.SelectMany(family => Enumerable.Range(1, 5).SelectMany(level => SkillsOf(family, level)))
            .Append(Attacks.UmbrellaLightning(Families.All[6]))
            .Concat(Attacks.RedArcs())
            .Concat(Enumerable.Range(1, 5).Select(level => Attacks.ThrownSword(Families.All[0], level)))
            .Append(Demo());
        foreach (var skill in skills)
        {
            // A number from AtLevelFive that matches no row goes unnoticed: its texts are still
            // written, but no skill points at them.
            if (shown.Contains(skill.ID))
            {
                // These keys must be spelled as in AddTexts, which writes the words behind them.
                skill.DisplaySkillName = $"SKILL/Name_{skill.ID}";
                skill.DisplaySkillDescription = $"SKILL/Description_{skill.ID}";
            }

            yield return skill;
        }
    }

    /// <summary>
    /// The skill rows aren't written here; they come from Skills. The loop over families 3, 13 and
    /// 16 needs an attack at all five levels, because it reads the ID without a null check.
    /// </summary>
    public static void AddTo(ContentFiles files)
    {
        files.Table("Gear", Families.All.SelectMany(family => Enumerable.Range(1, 5).Select(level => Row(family, level))).Append(Brick()));
        files.Table("GearMerge", MergeSheet());
        // Upgrade levels run from 1 to 15 and are separate from the five merge levels used for the
        // gears above.
        files.Table("GearUpgrade", Families.All.SelectMany(family => Enumerable.Range(1, 15).Select(level => Upgrade(family, level))));
        files.Table("GearMastery", Families.All.SelectMany(Mastery));
        // The floating gears on which a cast flashes.
        foreach (var family in Families.All.Where(family => family.Id is 3 or 13 or 16))
            foreach (var skill in Enumerable.Range(1, 5).Select(level => Attacks.Of(family, level)!.ID))
                files.Asset("CastFlashes", $"{skill}", new { SkillId = skill, VfxTemplate = Visuals.Cast(family.Element) });
        AddTexts(files);
        Tags.AddTo(files);
    }

    /// <summary>
    /// The order is a contract: attack, extras, synergy. Row copies it into Passive_Skill_ID, and
    /// the alarm button has to come first there.
    /// </summary>
    static IEnumerable<ExcelSkillData> SkillsOf(Family family, int level)
    {
        if (Attacks.Of(family, level) is { } attack) yield return attack;
        foreach (var extra in Extras.Of(family, level)) yield return extra;
        if (SynergyOf(family) is { } synergy) yield return synergy.Skill(family, level);
    }

    /// <summary>
    /// Null means that the family has no synergy, and Row and AddTexts then leave its synergy
    /// fields and texts out. If two entries name the same family, the first wins.
    /// </summary>
    static Synergy? SynergyOf(Family family) => Synergy.All.FirstOrDefault(synergy => synergy.Family == family.Id);

    /// <summary>
    /// Levels 1 to 3 carry the family's chapter or the start flag; higher ones get 0 for both. The
    /// two shifts double per level: at level 3 the recycle value is 8 and the mastery points 4.
    /// </summary>
    static ExcelGearData Row(Family family, int level)
    {
        var id = family.Gear(level);
        // Without an attack this is 0, which equals no skill's number, so the filter below keeps
        // everything.
        var attack = Attacks.Of(family, level)?.ID ?? 0;
        // Whatever isn't the attack counts as passive. For family 11 at level 3, 111310 comes
        // before 111320.
        var passives = SkillsOf(family, level).Select(skill => skill.ID).Where(skill => skill != attack);
        return new()
        {
            ID = id,
            IsActive = true,
            Active_Skill_ID = attack,
            Passive_Skill_ID = string.Join(";", passives),
            Asset = family.Art(level),
            AssetFloat = family.Art(level),
            Name = $"GEAR/Name_{id}",
            Description = $"GEAR/Description_{id}",
            Grid = family.Shape.Name,
            Rarity = Rarities[level - 1],
            // These throw themselves; all others throw what their skill names.
            Atk_asset = family.Id is 3 or 4 or 10 or 12 or 14 ? family.Art(level) : "",
            Spawn_time = 1,
            Gear_power = (float)Power(family, level),
            Chapter_Unlock = level <= 3 ? family.Chapter : 0,
            Is_Start = level <= 3 && family.Chapter == 0 ? 1 : 0,
            Tags = family.Tags,
            IsThrowType = family.IsThrown,
            IdleAimTarget = family.Id is 3 or 6 or 13 or 16,
            HasRecoil = family.Id is 3 or 13,
            PressSfx = family.Sounds.PickUp,
            PlaceSfx = family.Sounds.Place,
            FlyingGearLandSfx = "Sound_Gear_Land",
            MergeAppearSfx = level == 1 ? "" : $"Sound_Gear_Merge_L{level}",
            MergeAppearVfx = Visuals.Merge(level),
            SupportUiOrder = family.Id,
            RecycleValue = 1 << level,
            IconAngleOnInfoPopup = family.Angle,
            MarkPosition = family.Shape.Mark,
            SynercyDescription = SynergyOf(family) is null ? "" : $"GEAR/Synergy_{id}",
            SkillIcon = family.Art(level),
            SynercyPreview = SynergyOf(family) is { } synergy ? Tags.Icon(synergy.Tags.Split(',')[0]) : "",
            Display_Skill5Icon = Descriptions.AtLevelFive(family).Icon,
            Display_Skill5SkillID = $"{Descriptions.AtLevelFive(family).Skill}",
            UpgradeID = family.Id,
            Gear_Group_ID = family.Id,
            MasteryPoint = 1 << (level - 1),
            UiIcon = family.Art(level),
        };
    }

    /// <summary>For test runs: one cell that hits for one attack a second. It is never offered.</summary>
    static ExcelGearData Brick() => new()
    {
        ID = TestingBrick,
        Active_Skill_ID = DemoSkill,
        Asset = "brick",
        AssetFloat = "brick",
        Name = $"GEAR/Name_{TestingBrick}",
        Description = $"GEAR/Description_{TestingBrick}",
        Grid = Shape.One.Name,
        Rarity = Rarities[0],
        Atk_asset = "brick",
        Gear_power = 1,
        Tags = "weapon,ranged",
        PressSfx = Sounds.Wood.PickUp,
        PlaceSfx = Sounds.Wood.Place,
        SkillIcon = "brick",
        UiIcon = "brick",
    };

    /// <summary>
    /// The skill that Brick points to. Its cooldown of 1 and damage of 1, with the brick's power of
    /// 1, make the unit for test runs, and the brick's description also promises one hit a second.
    /// </summary>
    static ExcelSkillData Demo() => new()
    {
        ID = DemoSkill,
        CD = "1",
        MinCD = "0.4",
        Target_type = "enemy.nearest",
        Range = "8",
        Projectile_Behaviour = "Bullet",
        ProjectileSprite = "brick",
        ProjectileStartPositionType = "Muzzle",
        ProjectileRotationSpeed = -360,
        ProjectileColliderType = "Circle",
        ProjectileColliderSize = "0.35",
        EffectDatas = Effect.Damage(1),
        HitSfx = "Sound_Hit_Soft",
    };

    /// <summary>The sheet is stored line by line, a column for each chain; weights are looked up by the chain's number.</summary>
    static IEnumerable<ExcelGearMergeData> MergeSheet()
    {
        // Rows and columns are swapped: each line is one property, and a family's values stand at
        // the same position in all lines.
        yield return Line("ID", family => $"{family.Id}");
        for (var level = 1; level <= 5; level++) yield return Line($"Gear_ID_{level}", family => $"{family.Gear(level)}");
        yield return Line("MaxCount", _ => "3");
        // The family itself weighs 300 and each liked one 60. Family 2 with likes 5 and 9 would
        // give "2:300,5:60,9:60"; with no likes just "2:300".
        yield return Line("WeightCost", family => string.Join(",", family.Likes.Select(liked => $"{liked}:60").Prepend($"{family.Id}:300")));

        static ExcelGearMergeData Line(string label, Func<Family, string> cell) => new() { data = [label, .. Families.All.Select(cell)] };
    }

    /// <summary>A row holds what its level gives and what leaving it costs; the last one is never left.</summary>
    static ExcelGearUpgradeData Upgrade(Family family, int level)
    {
        // Indexed by level - 1, so it needs one entry for each of the 15 levels.
        int[] cards = [2, 4, 8, 14, 22, 32, 46, 64, 86, 112, 142, 178, 220, 268, 999999];
        // A currency number followed by an amount. Multiplying by 10 after rounding keeps prices
        // at whole tens: level 1 costs 150, level 2 costs 490. Level 15 has no price.
        int[] prices = level == 15 ? [] : [101, 10 * (int)Math.Round(15 * Math.Pow(level, 1.7))];
        // Another pair, for levels 5 to 14: levels 5 to 8 use the first tier, 9 to 12 the second,
        // 13 and 14 the third, and the amount equals the level. For family 2 at level 10, CUR
        // becomes [101, 7520, 508, 10]. The lines in Material start three apart so that their
        // tiers don't overlap.
        int[] materials = level is < 5 or 15 ? [] : [Material(family) + (level < 9 ? 0 : level < 13 ? 1 : 2), level];
        return new()
        {
            ID = family.Id,
            Level = level,
            Card_ID = 600 + family.Id,
            Card_Value = cards[level - 1],
            CUR = [.. prices, .. materials],
            STAT = [(float)StatName.None, 0.08f * (level - 1)],
        };
    }

    /// <summary>The first tier of the material line that the family belongs to.</summary>
    static int Material(Family family) => family.Id switch
    {
        1 or 5 or 6 or 16 => 501,
        4 or 9 or 10 or 14 => 504,
        2 or 3 or 12 or 15 => 507,
        _ => 510,
    };

    static IEnumerable<ExcelGearMasteryData> Mastery(Family family)
    {
        // The same number as Card_ID in Upgrade, so the first and third milestones pay out the
        // cards that this family's upgrades use.
        var cards = 600 + family.Id;
        var milestones = new (int Points, int Reward, int Amount)[] { (40, cards, 10), (150, 103, 20), (400, cards, 20), (1000, 103, 40), (2500, 651, 1) };
        // The level comes from the position in the array, so milestones have to stay in ascending
        // order.
        return milestones.Select((milestone, index) => new ExcelGearMasteryData
        {
            Gear_Group_ID = family.Id,
            Level = index + 1,
            Mastery_Milestone = milestone.Points,
            CUR = [milestone.Reward, milestone.Amount],
        });
    }

    static void AddTexts(ContentFiles files)
    {
        foreach (var family in Families.All)
        {
            for (var level = 1; level <= 5; level++)
            {
                // Every family must list five members in level order; a shorter list throws here.
                var member = family.Members[level - 1];
                files.Name($"GEAR/Name_{family.Gear(level)}", member.Name);
                files.Description($"GEAR/Description_{family.Gear(level)}", $"{Descriptions.Useful(family, level)} {member.Character}");
                // Skips only the two synergy texts, so whatever every gear needs has to stand
                // above this line.
                if (SynergyOf(family) is not { } synergy) continue;
                files.Description($"GEAR/Synergy_{family.Gear(level)}", synergy.Describe(level));
                files.Text($"SKILL/Callout_{family.Skill(level, 1)}", synergy.Callout(level));
            }

            var (skill, icon, name, text) = Descriptions.AtLevelFive(family);
            files.Icon(icon);
            files.Name($"SKILL/Name_{skill}", name);
            // The rows passed along are built afresh, so they lack the display keys that Skills
            // sets on its own.
            files.Promise($"SKILL/Description_{skill}", text, [.. SkillsOf(family, 5)]);
        }

        // The brick isn't in Families.All, so the loop above never reaches it.
        files.Name($"GEAR/Name_{TestingBrick}", "Testing Brick");
        files.Description($"GEAR/Description_{TestingBrick}", "Hits once a second. It has no other plans.");
        files.Icon("brick");
    }
}
