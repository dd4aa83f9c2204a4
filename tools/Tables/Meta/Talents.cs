/*
 * Builds the talent table from two tracks, and the skills that some talents need. Normal computes
 * the ordinary talents from a running number, while the special ones come from a written list.
 * AddTo brings both into the same Row and then turns each Row into a line of the table, so the
 * rules for stats and skills stand in one place. Skills gives the matching skill rows and has to
 * be written along with the table, or the skill ids in it point to nothing.
 */
using Game;
using Game.Data;

namespace Mislaid.Tables.Meta;

/// <summary>Two tracks of things learned for good: five ordinary talents for each chapter, and two special ones.</summary>
internal static class Talents
{
    const int PerChapter = 5;

    /// <summary>
    /// One entry for each chapter here and in MaxHealth, read at chapter - 1, so Economy.Chapters
    /// must not go beyond twelve. Each value is given twice in its chapter: chapter 4 gives 2 + 2
    /// attack.
    /// </summary>
    static readonly int[] Attack = [1, 1, 1, 2, 2, 3, 4, 6, 8, 10, 13, 16];
    static readonly int[] MaxHealth = [50, 60, 80, 110, 150, 200, 270, 350, 450, 580, 730, 900];

    // The fifth talent of each chapter gives one of these, in turn.
    static readonly Perk[] Habits =
    [
        new("-0.5% damage taken. Look both ways.", new Perk.Buff(StatName.Defense, 0.005)),
        new("+0.5% critical rate. Aim first, then throw.", new Perk.Buff(StatName.CritRate, 0.005)),
        new("+2% healing. An early night works wonders.", new Perk.Buff(StatName.HealingProficiency, 0.02)),
        new("Pocket change per wave: +1. Always check the lining.", new Perk.Buff(StatName.GoldGainPerWave, 1)),
    ];

    /// <summary>
    /// The place in the list sets id, chapter and price, and the id makes the text keys and the
    /// skill. A talent put in the middle would shift all of these for those after it. The 23
    /// entries fill eleven chapters in pairs and leave one for the twelfth.
    /// </summary>
    static readonly (string Name, string Icon, Perk Perk)[] Special =
    [
        ("Deeper Pockets", "backpack", new("Bag cells cost 2 less. There is always a little more room.", new Perk.Buff(StatName.SlotBuyDiscount, 2))),
        ("Warm Socks", "socks", new("+3% health. It starts at the feet.", new Perk.Buff(StatName.MaxHealth, 0.03, Scales: true))),
        ("Sharp Eyes", "eyes", new("+2% critical rate. There it is. It was there all along.", new Perk.Buff(StatName.CritRate, 0.02))),
        ("Spare Reroll", "repeat-button", new("Free rerolls in a run: +1. Just to see what else there was.", new Perk.Buff(StatName.FreeReroll, 1))),
        ("Firm Handshake", "handshake", new("+10% critical damage. Look them in the eye.", new Perk.Buff(StatName.CritDamage, 0.1))),
        ("Thick Skin", "rhinoceros", new("-2% damage taken. Words bounce off, and so do beaks.", new Perk.Buff(StatName.Defense, 0.02))),
        ("A Nose for Trouble", "pig-nose", new("+1% luck with gears. Parcel has smelled something: have a look at the dungeons.", new Perk.Buff(StatName.Luck, 0.01))),
        ("Second Cup", "hot-beverage", new("+8% healing. The first one was for warming up.", new Perk.Buff(StatName.HealingProficiency, 0.08))),
        ("Good Boots", "hiking-boot", new("+2% chance to dodge. They know where to step.", new Perk.Buff(StatName.DodgeRate, 0.02))),
        ("Haggling", "money-with-wings", new("Pocket change per wave: +3. Nobody pays what it says on the label.", new Perk.Buff(StatName.GoldGainPerWave, 3))),
        ("Tidy Bench", "chair", new("Uses of the bench: +1. Everything moves up a little.", new Perk.Buff(StatName.BenchUseCount, 1))),
        ("Whistling", "musical-notes", new("+3% speed of all gears. Work goes better with a tune.", new Perk.Buff(StatName.AttackSpeed, 0.03))),
        ("Early Start", "sunrise", new("Patrols walk 1 hour longer. They leave before the post does.", new Perk.Buff(StatName.MaxAfkTime, 1))),
        ("Kind Words", "love-letter", new("+8% stronger shields. It helps to hear it.", new Perk.Buff(StatName.ShieldingProficiency, 0.08))),
        ("Packed Lunch", "bento-box", new("Energy limit: +5. Somebody cut the crusts off.", new Perk.Buff(StatName.MaxEnergyBonus, 5))),
        ("Lucky Sock", "four-leaf-clover", new("+1% luck with gears. The other one is lucky for someone else.", new Perk.Buff(StatName.Luck, 0.01))),
        ("Long Reach", "hand-with-fingers-splayed", new("+5% area. Good for high shelves, too.", new Perk.Buff(StatName.AoeSize, 0.05))),
        ("Tidy Bin", "wastebasket", new("Uses of the bin: +1. Sorted by colour.", new Perk.Buff(StatName.RecycleUseCount, 1))),
        ("Matches", "fire", new("+6% fire damage. Found in a drawer, still dry.", new Perk.Buff(StatName.FireDamageScaleBonus, 0.06))),
        ("Watering Can", "seedling", new("+6% plant damage. Somebody has to.", new Perk.Buff(StatName.PlantDamageScaleBonus, 0.06))),
        ("Wool Vest", "snowflake", new("+6% ice damage. The cold can look after itself.", new Perk.Buff(StatName.IceDamageScaleBonus, 0.06))),
        ("Rubber Soles", "running-shoe", new("+6% electric damage. Now it only bites the others.", new Perk.Buff(StatName.ElectricDamageScaleBonus, 0.06))),
        ("Everything in Its Place", "card-file-box", new("+5% attack. You could find it with your eyes shut.", new Perk.Buff(StatName.Attack, 0.05, Scales: true))),
    ];

    /// <summary>Talents add plain numbers to a stat. Those that scale one do it by a skill.</summary>
    public static IEnumerable<ExcelSkillData> Skills => Special.Select((talent, order) => (talent.Perk, Id: SpecialId(order))).Where(talent => Scales(talent.Perk)).Select(talent => talent.Perk.ToSkill(Skill(talent.Id)));

    /// <summary>
    /// A talent fills either STAT or SkillId. Sharp Eyes writes its stat and 0.02 as a pair and has
    /// skill 0. Warm Socks scales, so its STAT stays empty and it names skill 801002.
    /// </summary>
    public static void AddTo(ContentFiles files) => files.Table("Talent", Normal(files).Concat(Special.Select((talent, order) =>
    {
        // Two for each chapter, and the last one alone.
        var chapter = order / 2 + 1;
        var id = SpecialId(order);
        // Costs two and a half times the first ordinary talent of the same chapter, so both
        // specials of a chapter cost the same: 300 gold in chapter 1.
        return new Row(id, order, chapter, [Currency.Gold, Economy.ToTens(2.5 * Price((chapter - 1) * PerChapter))],
            talent.Perk, files.Say($"TALENT/Name_{id}", talent.Name), files.Say($"TALENT/Desc_{id}", talent.Perk.Text), files.Icon(talent.Icon), 1);
    })).Select(row => new ExcelTalentData
    {
        ID = row.ID,
        Order = row.Order,
        RequireLevel = row.RequireLevel,
        CUR = row.CUR,
        STAT = Scales(row.Perk) ? [] : [.. row.Perk.Buffs.SelectMany(buff => new[] { (float)buff.Stat, (float)buff.Value })],
        SkillId = Scales(row.Perk) ? Skill(row.ID) : 0,
        Name = row.Name,
        Description = row.Description,
        Icon = row.Icon,
        Type = row.Type,
        TrackingName = $"talent_{row.ID}",
    }));

    /// <summary>
    /// The running number goes through all chapters without a break. Number 7, for example, has id
    /// 60008 and is the third talent of chapter 2, so it gives attack. Perks here must not scale:
    /// Skills looks only at the special list and would have no row for them.
    /// </summary>
    static IEnumerable<Row> Normal(ContentFiles files) => Enumerable.Range(0, Economy.Chapters * PerChapter).Select(order =>
    {
        var chapter = order / PerChapter + 1;
        var id = 60001 + order;
        // Talents of a series share name and picture, but each has its own description, as the
        // amounts differ. The four habits start over in chapter 5.
        var (series, name, icon, perk) = (order % PerChapter) switch
        {
            0 or 2 => ("Hands", "Steady Hands", "raised-fist", new Perk($"+{Attack[chapter - 1]} attack. Nothing gets dropped twice.", new Perk.Buff(StatName.Attack, Attack[chapter - 1]))),
            1 or 3 => ("Breakfast", "Hearty Breakfast", "cooking", new Perk($"+{MaxHealth[chapter - 1]} health. Toast counts.", new Perk.Buff(StatName.MaxHealth, MaxHealth[chapter - 1]))),
            _ => ("Habits", "Good Habits", "check-mark-button", Habits[(chapter - 1) % Habits.Length]),
        };
        return new Row(id, order, chapter, [Currency.Gold, Price(order)], perk, files.Say($"TALENT/Name_{series}", name), files.Say($"TALENT/Desc_{id}", perk.Text), files.Icon(icon), 0);
    });

    /// <summary>
    /// The whole-number division is wanted: the price grows by half with each chapter and by 6% of
    /// the chapter's base with each step inside it. Before ToTens, number 4 costs 148.8, number 5
    /// costs 180 and number 7 costs 201.6.
    /// </summary>
    static int Price(int order) => Economy.ToTens(120 * Math.Pow(1.5, order / PerChapter) * (1 + 0.06 * (order % PerChapter)));

    /// <summary>
    /// One scaling buff is enough to send the whole perk through a skill; its plain buffs then stay
    /// out of STAT too.
    /// </summary>
    static bool Scales(Perk perk) => perk.Buffs.Any(buff => buff.Scales);

    /// <summary>
    /// Starts a thousand above the ordinary ids, which leaves room for 1,000 of those.
    /// </summary>
    static int SpecialId(int order) => 61001 + order;

    /// <summary>
    /// Moves a talent's id into the range of skills: 61023 becomes 801023. Skills and AddTo both
    /// use it, which keeps the two tables in step.
    /// </summary>
    static int Skill(int talent) => 800000 + talent - 60000;

    sealed record Row(int ID, int Order, int RequireLevel, int[] CUR, Perk Perk, string Name, string Description, string Icon, int Type);
}
