/*
 * Checks the skill table, whose cells often hold small languages of their own: triggers, targets,
 * animations and lists of effects. Check first tests the plain names and the words taken out of
 * such cells by Trigger, TargetWords and GearTags. Then it hands each skill to CheckEffects, which
 * parses EffectDatas and asks HasSoundParameters about each effect. The word lists at the top are
 * the vocabulary, so a new target, animation or effect that the game learns may have to be added
 * there as well.
 */
using System.Text.RegularExpressions;

namespace Mislaid.ContentCheck.Rules;

/// <summary>What gears, traits, Keepers, equipment and the weather do.</summary>
sealed partial class SkillRules(GameContent game)
{
    /// <summary>
    /// Targets that are complete without a filter. A first word that isn't in this list, such as
    /// "enemy", needs a dot and a filter behind it.
    /// </summary>
    static readonly string[] Targets = ["player", "self", "gear", "gearnearby", "other", "allgears", "allgearinbag", "owner"];
    static readonly string[] Filters = ["default", "nearest", "farthest", "lowesthp", "highesthp", "random"];
    /// <summary>
    /// In lower case because Trigger returns lower case. A trigger in this list brings the strict
    /// rules for what the Bag casts again.
    /// </summary>
    static readonly string[] BagTriggers = ["activeifanygearinbag", "activeifonlygearinbag", "activeifanygearnearby"];
    /// <summary>
    /// These share one form of parameters: numbers at the places 0 and 1, then an element that may
    /// be left empty.
    /// </summary>
    static readonly string[] EffectsThatHurt = ["DMG", "DAMAGE", "BLAST", "POISON", "DAMAGEBYMAXHP", "DAMAGEBYTARGETMAXHP"];
    static readonly string[] EffectsThatCanBeTakenBack = ["STATBUFF", "STATCONVERT", "BUFFDPSMOD", "ADDTAG", "SWAPSKILL"];
    static readonly string[] Animations = ["delay", "alpha", "recoil", "animator", "spriteanimation", "slash", "thrust"];
    // "Metastat" sets nothing off: it raises the player's stats for good.
    static readonly Names Triggers = new(static word => word == "metastat" || SkillTriggers.Has(word), "a trigger of skills");

    public void Check()
    {
        var skills = game.Skills;
        skills.MayName(skill => skill.Active_Skill_Icon, game.Sprites);
        skills.MayName(skill => skill.ProjectileSprite, game.Sprites);
        // The folder is put only before a name that is given, so that an empty cell stays empty.
        skills.MayName(skill => skill.Projectile_Behaviour == "" ? "" : "ProjectileBehaviours/" + skill.Projectile_Behaviour, game.Templates);
        skills.MayName(skill => skill.ActivateVfx, game.Templates);
        skills.MayName(skill => skill.ProjectileAppearVfx, game.Templates);
        skills.MayName(skill => skill.TrailVfx, game.Templates);
        skills.MayName(skill => skill.HitVfx, game.Templates);
        skills.MayName(skill => skill.HitAttachVfx, game.Templates);
        // The names sit inside the effects, so the cell is parsed and one name is taken from each
        // effect.
        skills.MayName(skill => RawDataStorage.GetEffectDatas(skill.EffectDatas).Select(effect => effect.HitVfxName), game.Templates);
        skills.MayName(skill => skill.HitSfx.Split(','), game.Sounds);
        skills.MayName(skill => skill.ProjectileAppearSfx, game.Sounds);
        skills.MayName(skill => skill.ProjectileSkills.Split(';'), skills.Ids);
        skills.MayName(skill => skill.Description, game.Sentences);
        skills.MayName(skill => skill.SynercyText, game.Titles);
        skills.MayName(skill => skill.DisplaySkillName, game.Titles);
        skills.MayName(skill => skill.DisplaySkillDescription, game.Sentences);

        // Commands are parted by semicolons and their values by commas: "delay,2;alpha,1" gives
        // "delay" and "alpha".
        skills.MayName(skill => skill.FloatGearAnimation.Split(';').Select(command => command.Split(',')[0]), Words("an animation of floating gears", Animations));
        skills.MayName(skill => skill.ProjectileColliderType.ToLowerInvariant(), Words("a shape", ["box", "circle"]));
        skills.MayName(skill => Trigger(skill.PassiveOptions), Triggers);
        // The words on both sides of the dot are looked up in one common list, so "enemy.nearest"
        // is tested as "enemy" and "nearest".
        skills.MayName(skill => TargetWords(skill.Target_type), Words("a kind of target", [.. Targets, .. Filters, "team", "enemy", "teamnenemy"]));
        skills.Where(skill => skill.Target_type != "" && !Targets.Contains(TargetWords(skill.Target_type)[0]))
            .Must(skill => skill.Target_type, skill => skill.Target_type.Contains('.'), "must name a filter after the side, as in \"enemy.nearest\"");
        // A "metastat" skill is the exception, as it is never cast at anybody.
        skills.Where(skill => Trigger(skill.PassiveOptions) != "metastat").Must(skill => skill.Target_type, skill => skill.Target_type != "", "must say whom the skill is for, or it finds nobody");
        skills.MustHave("the first chapter's boss falls to the red sword", 3700309, 370030901, 370030902, 370030903);
        skills.Where(skill => skill.Projectile_Behaviour.Contains("Melee")).Must(skill => skill.Range, skill => skill.Range != "", "must say how far it reaches, or it is swung at everybody");
        // The limit is a text, in which empty and "0" mean opposite things.
        skills.Must(skill => skill.Use_Limit, skill => skill.Use_Limit != "0", "must not be 0, or it is never cast; leave it empty for no limit");
        // Cells are needed when either the trigger or the target looks nearby, so both columns are
        // asked.
        skills.Where(skill => Trigger(skill.PassiveOptions) == "activeifanygearnearby" || skill.Target_type.StartsWith("gearnearby"))
            .Must(skill => skill.NearbyPositions, skill => Cells().IsMatch(skill.NearbyPositions), "must list the cells that count as nearby, as in \"(1;0)|(-1;0)\", or nothing ever is");

        // Gears compare tags letter by letter, and their own are in lower case without blanks.
        skills.MayName(skill => GearTags(skill.PassiveOptions), game.GearTags.Ids);
        // Targets keep their tags at the same place as triggers: "gearnearby;-1;weapon" gives
        // "weapon". With fewer than three parts, or a first word without "gear" in it, there are
        // no tags to test.
        skills.MayName(skill => GearTags(skill.Target_type), game.GearTags.Ids);

        foreach (var skill in skills) CheckEffects(skill);
    }

    /// <summary>
    /// An "inbag" skill falls under the strict rules only with ManualCast, while the words in
    /// BagTriggers do so in any case.
    /// </summary>
    void CheckEffects(ExcelSkillData skill)
    {
        var effects = RawDataStorage.GetEffectDatas(skill.EffectDatas);
        if (effects[0].Type == "AOE") Tell("must not begin with AOE: it repeats the effect before it");
        // The Bag casts these again at every change, even while a gear is only dragged about.
        if (BagTriggers.Contains(Trigger(skill.PassiveOptions)) || (Trigger(skill.PassiveOptions) == "inbag" && skill.ManualCast))
        {
            // The type alone isn't enough for STATBUFF: it must also have 0 at place 3 and must
            // not have true at place 4. One effect that breaks this is enough for the report.
            if (effects.Any(effect => !EffectsThatCanBeTakenBack.Contains(effect.Type) || (effect.Type == "STATBUFF" && (effect.Params.GetFloat(3) != 0 || effect.Params.GetBool(4, false)))))
                Tell("must hold only what can be taken back, since the Bag casts it again at every change: lasting STATBUFFs without duration, STATCONVERT, BUFFDPSMOD, ADDTAG or SWAPSKILL");
            // Blames PassiveOptions rather than the effects, because here the trigger doesn't go
            // with the skill's other columns.
            if (skill.ActivateSfx != "" || skill.CastingTime != 0 || skill.Projectile_Behaviour != "")
                game.Skills.Tell(skill, skill.PassiveOptions, "must come without sound, casting time and projectile, since the Bag casts it again at every change");
        }

        foreach (var effect in effects)
        {
            if (!game.Effects.Has(effect.Type)) Tell($"must hold known effects: there is no {effect.Type}");
            // A chance of exactly 1 passes, 0 doesn't.
            if (effect.SuccessChance is <= 0 or > 1) Tell($"must give {effect.Type} a chance above 0 and up to 1");
            if (!HasSoundParameters(effect)) Tell($"must give {effect.Type} parameters that exist: a stat, a skill, an element or a number is none");
        }

        // Reports from here name the EffectDatas cell of this skill.
        void Tell(string rule) => game.Skills.Tell(skill, skill.EffectDatas, rule);
    }

    /// <summary>
    /// The type picks the rule. Types without an arm pass, so an unknown one is reported once, by
    /// the lookup in game.Effects, and a known one without an arm has its parameters unchecked.
    /// </summary>
    bool HasSoundParameters(EffectData effect)
    {
        var parameters = effect.Params;
        // True only if all the places hold numbers; an empty text is none. The invariant culture
        // keeps the decimal point the same on every machine.
        bool AreNumbers(params int[] places) => places.All(place => float.TryParse(parameters.GetString(place), CultureInfo.InvariantCulture, out _));
        // Places count from 0. STATCONVERT needs two different stats, and ADDTAG is put into lower
        // case before the lookup.
        return effect.Type switch
        {
            "STATBUFF" => game.Stats.Has(parameters.GetString(0)) && AreNumbers(1, 2, 3),
            "STATCONVERT" => game.Stats.Has(parameters.GetString(0)) && game.Stats.Has(parameters.GetString(1)) && parameters.GetString(0) != parameters.GetString(1),
            "SWAPSKILL" => game.Skills.Has(parameters.GetString(0)) && game.Skills.Has(parameters.GetString(1)),
            "CASTSKILL" => game.Skills.Has(parameters.GetString(0)),
            "MARK" => game.Sprites.Has(parameters.GetString(0)),
            "ADDTAG" => game.GearTags.Has(parameters.GetString(0).ToLowerInvariant()),
            var type when EffectsThatHurt.Contains(type) => AreNumbers(0, 1) && (parameters.GetString(2) == "" || Enum.TryParse<Elemental>(parameters.GetString(2), ignoreCase: true, out _)),
            "HEAL" or "SHIELD" or "INSTANTSHIELD" or "SLOW" or "BUFFDPSMOD" or "FREEZE" or "KNOCKBACK" or "GOLDGAIN" or "FREEREROLL" => AreNumbers(0),
            _ => true,
        };
    }

    /// <summary>
    /// The trigger is the part before the first semicolon: "InBag;3" gives "inbag", and an empty
    /// cell gives an empty word.
    /// </summary>
    static string Trigger(string options) => options.ToLowerInvariant().Split(';')[0];

    // "enemy.nearest", or a word with parameters behind it: "gearnearby;-1;weapon".
    static string[] TargetWords(string target) => target.ToLowerInvariant().Split(';')[0].Split('.');

    // "word;id;tag,tag;...", for the words that look for gears.
    static string[] GearTags(string options) =>
        options.Split(';') is [var word, _, var tags, ..] && word.Contains("gear", StringComparison.OrdinalIgnoreCase) ? tags.Split(',') : [];

    /// <summary>
    /// One or more pairs of whole numbers, parted by bars and without blanks: "(1;0)|(-1;0)"
    /// matches, while an empty cell or "(1,0)" doesn't.
    /// </summary>
    [GeneratedRegex(@"^\(-?\d+;-?\d+\)(\|\(-?\d+;-?\d+\))*$")]
    private static partial Regex Cells();

    /// <summary>
    /// Makes a fixed list usable wherever names are looked up, and puts the allowed words into the
    /// message.
    /// </summary>
    static Names Words(string what, string[] words) => new(words.Contains, $"{what}: {string.Join(", ", words)}");
}
