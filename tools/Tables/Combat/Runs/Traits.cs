/*
 * Holds the list of traits and turns it into table rows, texts and skills. All is built once, when
 * the class is first used, and the small helpers below it compose each trait's skills from effect
 * strings. AddTo writes one Buff row for each trait and level, and Skills returns one copy of each
 * skill for each level; both take their numbers from Trait.Skill, so the IDs in a row meet those
 * of the copies. Helpers that set ManualCast wait for the trigger in PassiveOptions, while those
 * without it run on their own clock of InitialDelay and CD.
 */
using Game.Data;
using Mislaid.Tables.Combat.Gears;
using static Mislaid.Tables.Combat.Effect;

namespace Mislaid.Tables.Combat.Runs;

/// <summary>
/// What the player picks between waves. Damage is a share of the target's health, so that a late pick still counts.
/// Gold and rerolls come at a wave's end, never at once: a resumed run would pay them twice.
/// </summary>
internal static class Traits
{
    /// <summary>
    /// These go into the Rarity column as they stand, so they are data and not only names. They
    /// follow the order of the six rates in TraitShops.Row.
    /// </summary>
    const string Common = "Common", Uncommon = "Uncommon", Rare = "Rare", Epic = "Epic", Legendary = "Legendary", Mystic = "Mystic";

    /// <summary>
    /// The first number is the group; row IDs, skill IDs and text keys are built from it, so it
    /// must be unique and stay with its trait. Waves names row 1101, which is level 1 of group 11.
    /// Two skills are the limit: a third would stand 100 higher, and for group 1 that is 200201,
    /// the first skill of group 2. The numbers in a text are typed by hand beside those of the
    /// skill, so change both. In the braces, Gears is the property of Trait, not the helper of this
    /// class.
    /// </summary>
    public static readonly Trait[] All =
    [
        new(1, "Elbow Grease", "flexed-biceps", Common, 5, 0, "+8% attack.", Always(Attack(0.08))),
        new(2, "Second Helping", "curry-rice", Common, 5, 0, "+8% health.", Always(Gain(StatName.MaxHealth, PercentAdd, 0.08))) { Gears = "" },
        new(3, "Quick Fingers", "dashing-away", Common, 5, 0, "+5% speed for everything in the Bag.", Always(Speed(0.05))),
        new(4, "Lucky Button", "four-leaf-clover", Common, 5, 0, "+4% critical rate. It came off at the right moment.", Always(Gain(StatName.CritRate, Flat, 0.04))),
        new(5, "Sore Point", "pushpin", Common, 5, 0, "+15% critical damage.", Always(Gain(StatName.CritDamage, Flat, 0.15))),
        new(6, "Patched Elbows", "thread", Common, 5, 0, "You take 5% less damage.", Always(Gain(StatName.Defense, Flat, 0.05))) { Gears = "" },
        new(7, "Pocket Money", "coin", Common, 4, 0, "+4 pocket change in every wave.", Always(Gain(StatName.GoldGainPerWave, Flat, 4))) { Gears = "" },
        new(8, "Thick Soup", "pot-of-food", Common, 4, 0, "Heals 4% of your health at the start of every wave.", When("startwave", Heal(0, 0.04))) { Gears = "" },
        new(9, "Sharp Tongue", "tongue", Uncommon, 3, 0, "Pointy gears hit 22% harder.", Gears("pointy", 0.22)) { Gears = "pointy" },
        new(10, "House Blend", "salt", Uncommon, 3, 0, "Kitchen gears hit 22% harder.", Gears("kitchen", 0.22)) { Gears = "kitchen" },
        new(11, "Spare Batteries", "electric-plug", Uncommon, 3, 2, "Gadgets hit 22% harder.", Gears("gadget", 0.22)) { Gears = "gadget" },
        new(12, "Soft Landing", "yarn", Uncommon, 3, 0, "Heals and shields are 15% stronger.", Always(Gain(StatName.HealingProficiency, Flat, 0.15), Gain(StatName.ShieldingProficiency, Flat, 0.15))) { Gears = "cosy" },
        new(13, "Big Gestures", "open-hands", Uncommon, 3, 0, "+10% area for swings, blasts and splashes.", Always(Gain(StatName.AoeSize, Flat, 0.10))),
        new(14, "Blunt Truth", "hammer", Uncommon, 4, 0, "+12% physical damage.", Always(Gain(StatName.PhysicalDamageScaleBonus, Flat, 0.12))),
        new(15, "Free Sample", "candy", Uncommon, 2, 2, "One free reroll after every wave.", When("endwave", FreeReroll(1))) { Gears = "" },
        new(16, "Sticky Fingers", "honey-pot", Uncommon, 3, 2, "Heals 1% of your health every 4 seconds while you hit.", Nibble()),
        new(17, "Ricochet Rules", "pool-8-ball", Rare, 2, 3, "Bounces and jumps go on once more.", Always(Gain(StatName.MaxBounce, Flat, 1))) { Gears = "throwable,electric" },
        new(18, "Right Through", "right-arrow", Rare, 2, 2, "What flies goes through one more Keeper.", Always(Gain(StatName.MaxPierce, Flat, 1))) { Gears = "ranged" },
        new(19, "Fire Drill", "fire-extinguisher", Rare, 3, 0, "+40% fire damage.", Always(Gain(StatName.FireDamageScaleBonus, Flat, 0.40))) { Gears = "fire" },
        new(20, "Green Thumb", "potted-plant", Rare, 3, 7, "+40% plant damage.", Always(Gain(StatName.PlantDamageScaleBonus, Flat, 0.40))) { Gears = "plant" },
        new(21, "Static Cling", "balloon", Rare, 3, 2, "+40% electric damage.", Always(Gain(StatName.ElectricDamageScaleBonus, Flat, 0.40))) { Gears = "electric" },
        new(22, "Cold Shoulder", "cold-face", Rare, 3, 5, "+40% ice damage.", Always(Gain(StatName.IceDamageScaleBonus, Flat, 0.40))) { Gears = "ice" },
        new(23, "Comfort Blanket", "bed", Rare, 3, 0, "A shield of 12% of your health at the start of every wave.", When("startwave", Shield(0, 0.12))) { Gears = "" },
        new(24, "Arm's Length", "straight-ruler", Rare, 3, 0, "+15% speed close by, and +5% area.", Always(Gain(StatName.MeleeAttackSpeedBonus, Flat, 0.15), Gain(StatName.AoeSize, Flat, 0.05))) { Gears = "melee" },
        new(25, "Temper Tantrum", "anger-symbol", Epic, 2, 0, "When you are hurt, the nearest Keepers lose 6% of their health. Every 2 seconds at most.", Tantrum()) { Gears = "", Shown = true },
        new(26, "Thunder, Sorry", "cloud-with-lightning", Epic, 3, 2, "Every 5 seconds lightning strikes three Keepers for 6% of their health. It did not mean to.", Thunder()) { Gears = "", Shown = true },
        new(27, "Rain Check", "cloud-with-rain", Epic, 2, 2, "All Keepers walk 12% slower.", Always(Gain(StatName.EnemySlowBonus, Flat, 0.12))) { Gears = "" },
        new(28, "Tea Break", "hot-beverage", Epic, 2, 4, "Below 40% health you get 1.2% back every second.", BelowHealth(0.4, cooldown: 1, Heal(0, 0.012))) { Gears = "", Shown = true },
        new(29, "Compound Interest", "chart-increasing", Epic, 2, 0, "+12 pocket change after every wave. Cells cost 3 less.", When("endwave", Gold(12)), Always(Gain(StatName.SlotBuyDiscount, Flat, 3))) { Gears = "" },
        new(30, "Say It Twice", "speech-balloon", Legendary, 1, 4, "Every shot is followed by another. Every shot is followed by another.", Always(Gain(StatName.MaxConsecutiveProjectileNumber, Flat, 1))) { Gears = "ranged" },
        // Open from the start: dungeons offer legends before the fourth chapter does, and an offer without a trait cannot be left.
        new(31, "Everything Must Go", "label", Legendary, 2, 0, "+30% attack. Final days.", Always(Attack(0.30))),
        new(32, "Not Today", "raised-hand", Legendary, 1, 4, "Once in every wave, below 30% health, you get 40% back.", OncePerWave(BelowHealth(0.3, cooldown: 0, Heal(0, 0.4)))) { Gears = "" },
        new(33, "Happy Accident", "magic-wand", Legendary, 2, 6, "Every reroll has a 25% chance to raise a gear in the Bag by a level.", Accident()),
        new(34, "Twins!", "two-hearts", Mystic, 1, 7, "Everything that flies gets a twin, and the twin finds its own Keeper.", Always(Gain(StatName.MaxSpreadProjectileNumber, Flat, 1))) { Gears = "ranged" },
        new(35, "Second Breakfast", "cooking", Mystic, 2, 7, "+25% speed, +15% area, and hitting heals 1% of your health every 4 seconds.", Always(Speed(0.25), Gain(StatName.AoeSize, Flat, 0.15)), Nibble()),
        new(36, "Everything You Ever Lost", "left-luggage", Mystic, 1, 7, "+50% attack and +25% health. It was all in one place.", Always(Attack(0.5), Gain(StatName.MaxHealth, PercentAdd, 0.25))),
        new(37, "Second Wind", "wind-face", Uncommon, 3, 0, "When you are healed, everything in the Bag is 12% faster for 4 seconds.", Answer("behealed", 4, Buff(StatName.AttackSpeed, PercentAdd, 0.12, 4, tag: "buff"))),
        new(38, "Pillow Fight", "feather", Rare, 2, 2, "When you gain a shield, a pillow flies. It hits as hard as 100% of your health.", Pillow()) { Gears = "cosy", Shown = true },
        new(39, "Two for One", "sewing-needle", Uncommon, 2, 0, "Every merge finds pocket change in the lining: +3.", When("gearmerged", Gold(3))) { Gears = "" },
        new(40, "Employee of the Wave", "trophy", Rare, 2, 2, "Every shop picks a weapon in the Bag. Unmerged, it hits 150% harder in the next fight.", Picked()),
        new(41, "Warm Kitchen", "cooking", Uncommon, 1, 0, "Kitchen gears count as cosy, too.", Also("kitchen", "cosy")) { Gears = "kitchen" },
        new(42, "Knife Thrower", "dagger", Epic, 1, 2, "Swords are thrown, at anybody in sight, and fly through one Keeper.", Always([.. Enumerable.Range(1, 5).Select(ThrowSword)])) { Gears = "melee" },
        new(43, "Mistaken Identity", "snail", Epic, 2, 4, "Every 9 seconds a Keeper takes itself for a snail. For 4 seconds it crawls and hits 50% softer.", Snail()) { Gears = "", Shown = true },
        new(44, "Banana Skin", "banana", Rare, 2, 2, "Every 8 seconds there is a banana skin under somebody's feet.", Banana()) { Gears = "", Shown = true },
        new(45, "Nervous Energy", "zany-face", Rare, 1, 4, "Your critical rate also counts as speed.", Always(Feed(StatName.CritRate, StatName.AttackSpeed))),
        new(46, "Cutlery Drawer", "kitchen-knife", Rare, 2, 0, "While every weapon in the Bag is pointy, they hit 25% harder.", Pure("pointy", 0.25)) { Gears = "pointy" },
        new(47, "Home Comforts", "couch-and-lamp", Uncommon, 2, 0, "+3% speed for each cosy gear in the Bag.", ForEach("cosy", Speed(0.03))),
        new(48, "Bubble Wrap", "bubbles", Epic, 1, 2, "Once in every wave, below 40% health, you get a shield as large as what is left.", OncePerWave(BelowHealth(0.4, cooldown: 0, FullShield()))) { Gears = "" },
        new(49, "Mind the Piano", "musical-keyboard", Legendary, 1, 4, "Every 10 seconds a piano falls on the healthiest Keeper. All below it lose 15% of their health.", Piano()) { Gears = "", Shown = true },
    ];

    /// <summary>
    /// The copies of a trait differ only in their IDs. Compound Interest has two skills and two
    /// levels, which makes 202901, 202951, 202902 and 202952.
    /// </summary>
    public static IEnumerable<ExcelSkillData> Skills() =>
        All.SelectMany(trait => Enumerable.Range(1, trait.Levels).SelectMany(level => trait.Skills.Select((skill, index) => skill.CopyAs(trait.Skill(level, index)))));

    public static void AddTo(ContentFiles files)
    {
        // One row for each level, but name, text and icon only once for each trait in the loop
        // below, as the rows of a group share their keys.
        files.Table("Buff", All.SelectMany(trait => Enumerable.Range(1, trait.Levels).Select(level => Row(trait, level))));
        foreach (var trait in All)
        {
            files.Name($"TRAIT/Name_{trait.Group}", trait.Name);
            // The skills go along with the text as they stand in All, before they are copied for
            // the levels, so their numbers are those of a single level.
            files.Promise($"TRAIT/Description_{trait.Group}", trait.Text, trait.Skills);
            files.Name($"TRAIT/Callout_{trait.Group}", trait.Name);
            files.Icon(trait.Icon);
        }
    }

    /// <summary>
    /// Elbow Grease at level 3 becomes row 103 with skill 200103 and weight 100, while its fifth
    /// and last level weighs 60. A trait with a single level is at its last from the start, so Say
    /// It Twice has 60 at once. Two skills are joined by a semicolon, as in 202901;202951.
    /// </summary>
    static ExcelBuffData Row(Trait trait, int level) => new()
    {
        ID = trait.Id(level),
        Skill_ID = string.Join(";", trait.Skills.Select((_, index) => trait.Skill(level, index))),
        Asset = trait.Icon,
        Name = $"TRAIT/Name_{trait.Group}",
        Description = $"TRAIT/Description_{trait.Group}",
        Weight = level == trait.Levels ? 60 : 100,
        Group_ID = trait.Group,
        Rarity = trait.Rarity,
        SelectedSfx = "UI_Trait_Take",
        Display_Order = trait.Group,
        Display_On_Acquired = trait.Shown ? "TRUE" : "",
        Campaign_ID_Unlock = trait.From,
        BuffGearTags = trait.Gears,
        SynergyText = $"TRAIT/Callout_{trait.Group}",
        InCampaign = true,
        InDungeon = true,
    };

    /// <summary>
    /// No duration is passed, unlike in Second Wind and Snail, which give 4 seconds. Flat adds the
    /// value in the stat's own unit, so 0.04 is four points of critical rate; PercentAdd takes a
    /// share, so 0.08 is 8%.
    /// </summary>
    static string Gain(StatName stat, ModificationType change, double value) => Buff(stat, change, value, tag: "buff");

    static string Attack(double share) => Gain(StatName.Attack, PercentAdd, share);

    static string Speed(double share) => Gain(StatName.AttackSpeed, PercentAdd, share);

    /// <summary>
    /// Several effects fit into one skill, as in Soft Landing, which raises heals and shields
    /// together and so needs only one ID for each level.
    /// </summary>
    static ExcelSkillData Always(params string[] effects) => When("instant", effects);

    /// <summary>
    /// All effects of one call share one trigger. A trait with two triggers needs two skills:
    /// Compound Interest pays at endwave, but lowers the price of cells through Always. The target
    /// is the player, so effects for certain gears go through Gears, Also or Pure instead.
    /// </summary>
    static ExcelSkillData When(string trigger, params string[] effects) => new()
    {
        ManualCast = true,
        Target_type = "player",
        PassiveOptions = trigger,
        EffectDatas = Join(effects),
    };

    /// <summary>Also for gears that are found later.</summary>
    static ExcelSkillData Gears(string tag, double attack) => new()
    {
        ManualCast = true,
        Target_type = $"allgears;-1;{tag}",
        PassiveOptions = $"activeifnewgear;-1;{tag}",
        KeepEffectNextWave = true,
        EffectDatas = Attack(attack),
    };

    /// <summary>Automatic, so that it still works in the next wave when the health has not risen in between.</summary>
    static ExcelSkillData BelowHealth(double share, double cooldown, string effect) => new()
    {
        InitialDelay = 0.1f,
        CD = cooldown.Cell(),
        Target_type = "player",
        PassiveOptions = $"whilecurrenthppercent;lesser;{share.Cell()}",
        KeepEffectNextWave = true,
        EffectDatas = effect,
    };

    /// <summary>
    /// Changes the skill it is given and hands back the same object. That works because BelowHealth
    /// builds a new one for each call; a skill shared by two traits would be limited in both.
    /// </summary>
    static ExcelSkillData OncePerWave(ExcelSkillData skill)
    {
        // Not Today and Bubble Wrap pass a cooldown of 0, so this limit alone keeps them from
        // answering again while the health stays low.
        skill.Use_Limit_Per_Wave = "1";
        return skill;
    }

    /// <summary>Whatever happens how often, it answers once in so many seconds.</summary>
    static ExcelSkillData Answer(string trigger, double cooldown, string effect) => new()
    {
        ManualCast = true,
        CD = cooldown.Cell(),
        Target_type = "player",
        PassiveOptions = trigger,
        KeepEffectNextWave = true,
        EffectDatas = effect,
    };

    /// <summary>
    /// However many hits land, the cooldown lets one heal through in 4 seconds. Sticky Fingers and
    /// Second Breakfast both state the 1% and the 4 seconds in their texts, so a change here
    /// touches both.
    /// </summary>
    static ExcelSkillData Nibble() => Answer("dealdamage", 4, Heal(0, 0.01));

    /// <summary>
    /// Answer doesn't fit here, because it aims at the player: the shield is the trigger, but the
    /// blow goes to the nearest enemy within 9. The damage is taken from the player's own health, 1
    /// being the 100% of the text, so more health makes a harder pillow. The cooldown of 2 seconds,
    /// which the text leaves out, holds back further pillows when shields come in quick succession.
    /// </summary>
    static ExcelSkillData Pillow() => new()
    {
        ManualCast = true,
        CD = "2",
        Target_type = "enemy.nearest",
        Range = "9",
        Projectile_Behaviour = "Bomb",
        ProjectileSprite = Visuals.Pillow,
        ProjectileRotationSpeed = -360,
        ProjectileOverrideSize = 2,
        ProjectileColliderType = "Box",
        ProjectileColliderSize = "1;0.9",
        PassiveOptions = "beshielded",
        KeepEffectNextWave = true,
        EffectDatas = DamageByOwnHealth(1),
        ActivateSfx = "Sound_Skill_Throw",
        HitSfx = "Sound_Hit_Soft",
    };

    /// <summary>Whoever is merged is somebody else, so the praise is gone.</summary>
    static ExcelSkillData Picked() => new()
    {
        ManualCast = true,
        Target_type = "allgearinbag;-1;weapon;false;1;true",
        PassiveOptions = "entershop",
        EffectDatas = Join(Attack(1.5), Sign(Visuals.Praised), Mark("trophy")),
    };

    /// <summary>
    /// Gives gears of one tag a second one, so that whatever looks for the new tag finds them too:
    /// with Warm Kitchen, a kitchen gear counts for Home Comforts. Trigger and target must name the
    /// same tag, or gears found later would be left out.
    /// </summary>
    static ExcelSkillData Also(string tag, string another) => new()
    {
        ManualCast = true,
        Target_type = $"allgears;-1;{tag}",
        PassiveOptions = $"activeifnewgear;-1;{tag}",
        KeepEffectNextWave = true,
        EffectDatas = AddTag(another),
    };

    /// <summary>
    /// The level is that of the sword, not of the trait. Knife Thrower has a single level and joins
    /// five of these swaps in one skill, one for each sword level from 1 to 5.
    /// </summary>
    static string ThrowSword(int level)
    {
        // Taken by its place: the swords have to stay first in Families.All, or another family's
        // attacks would be swapped.
        var swords = Families.All[0];
        // The ! checks nothing at run time. If Attacks.Of gave null for a level, this would throw
        // while All is being built, and the whole class would fail with a
        // TypeInitializationException.
        return Swap(Attacks.Of(swords, level)!.ID, Attacks.ThrownSword(swords, level).ID);
    }

    /// <summary>
    /// All four effects stand in one list, so they meet the same Keeper at once. The three 4s are
    /// the 4 seconds of the text and belong together: with only one changed, a Keeper could still
    /// look like a snail and already hit at full strength. The -0.5 is the 50% of the text, and the
    /// first snail waits for the InitialDelay of 3 seconds.
    /// </summary>
    static ExcelSkillData Snail() => new()
    {
        InitialDelay = 3,
        CD = "9",
        Target_type = "enemy.random",
        Range = "8",
        PassiveOptions = "whilecombat",
        KeepEffectNextWave = true,
        EffectDatas = Join(Sign(Visuals.Puzzled), Disguise(103, 4), Slow(0.6, 4), Buff(StatName.Attack, PercentMul, -0.5, 4)),
        ActivateSfx = "Sound_Monster_Squeak",
    };

    /// <summary>
    /// The skin starts at the target and not at the player, moved a little by the offset, and lies
    /// there for 3 seconds. The somebody of the text is the nearest enemy within 8. Besides the
    /// slip, made of Push and Freeze, it costs 3% of the target's health, which the text doesn't
    /// tell.
    /// </summary>
    static ExcelSkillData Banana() => new()
    {
        InitialDelay = 3,
        CD = "8",
        Target_type = "enemy.nearest",
        Range = "8",
        Projectile_Behaviour = "Point",
        ProjectileSprite = "banana",
        ProjectileStartPositionType = "Target",
        ProjectileStartPositionOffset = "-0.7;-0.8",
        ProjectileDuration = "3",
        ProjectileColliderType = "Circle",
        ProjectileColliderSize = "0.5",
        PassiveOptions = "whilecombat",
        KeepEffectNextWave = true,
        EffectDatas = Join(DamageByTargetHealth(0.03, Elemental.Physical), Push(0.8), Freeze(0.8)),
        HitSfx = "Sound_Skill_Whistle",
    };

    /// <summary>
    /// The target is every weapon in the Bag and not just those with the tag. That comes to the
    /// same, because the condition holds only while all of them carry it; a single other weapon
    /// takes the bonus from all.
    /// </summary>
    static ExcelSkillData Pure(string tag, double attack) => new()
    {
        ManualCast = true,
        Target_type = "allgearinbag;-1;weapon",
        PassiveOptions = $"activeifonlygearinbag;-1;weapon;{tag};greater;1;;1",
        KeepEffectNextWave = true,
        EffectDatas = Attack(attack),
    };

    /// <summary>
    /// The effect goes to the player, once for each gear in the Bag with the tag, so it must be
    /// given for one gear alone. Home Comforts passes 3%: four cosy gears make 12%, and with both
    /// levels 24%.
    /// </summary>
    static ExcelSkillData ForEach(string tag, string effect) => new()
    {
        ManualCast = true,
        Target_type = "player",
        PassiveOptions = $"activeifanygearinbag;-1;{tag};;;;-1",
        KeepEffectNextWave = true,
        EffectDatas = effect,
    };

    /// <summary>The unlucky one looks up first, and stays where the shadow is.</summary>
    static ExcelSkillData Piano() => new()
    {
        CD = "10",
        Target_type = "enemy.highesthp",
        Range = "8",
        CastingTime = 0.4f,
        Projectile_Behaviour = "Meteor",
        ProjectileSprite = "musical-keyboard",
        ProjectileStartPositionType = "Target",
        ProjectileStartPositionOffset = "0;9",
        ProjectileOverrideSize = 3,
        ProjectileColliderType = "Box",
        ProjectileColliderSize = "1.15;0.9",
        PassiveOptions = $"oncastdoeffect;{Join(Sign(Visuals.Puzzled), Freeze(1.3))}",
        KeepEffectNextWave = true,
        EffectDatas = DamageByTargetHealth(0.15, Elemental.Physical),
        HitSfx = "Sound_Skill_Explosion",
    };

    /// <summary>
    /// Only the nearest enemy is aimed at; Around carries the blow to those beside it, hence the
    /// Keepers of the text. The cooldown is its "every 2 seconds at most", so many small hits on
    /// the player don't set off a blow each.
    /// </summary>
    static ExcelSkillData Tantrum() => new()
    {
        ManualCast = true,
        CD = "2",
        Target_type = "enemy.nearest",
        Range = "9",
        PassiveOptions = "losthp",
        EffectDatas = Join(DamageByTargetHealth(0.06, Elemental.Physical), Around(1, 1.6)),
    };

    /// <summary>
    /// Three Keepers are struck because the beam hits one and bounces twice: 1 + 2 = 3. Whoever
    /// changes Bounce has to change the word in the text. The beam starts 6 above its target, so it
    /// comes from the sky and not from the player.
    /// </summary>
    static ExcelSkillData Thunder() => new()
    {
        InitialDelay = 2,
        CD = "5",
        Target_type = "enemy.random",
        Range = "9",
        Projectile_Behaviour = "Beam",
        ProjectileStartPositionType = "Target",
        ProjectileStartPositionOffset = "0;6",
        ProjectileDuration = "0.3",
        Bounce = 2,
        PassiveOptions = "whilecombat",
        EffectDatas = DamageByTargetHealth(0.06, Elemental.Electric),
        ActivateSfx = "Sound_Skill_Lightning",
    };

    /// <summary>
    /// Upgrade takes the chance, 0.25 for the 25% of the text. The trait's two levels become skills
    /// 203301 and 203302, each with this same chance, so the second level brings another try and
    /// not a higher number in the first.
    /// </summary>
    static ExcelSkillData Accident() => new()
    {
        ManualCast = true,
        Target_type = "allgearinbag;-1;;false;1;true;lesser;4",
        PassiveOptions = "reroll",
        KeepEffectNextWave = true,
        EffectDatas = Upgrade(0.25),
    };
}
