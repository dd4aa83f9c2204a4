/*
 * Checks the triggers and target finders through which gears in the Bag affect each other. Make
 * creates a gear in the Bag, Row a skill from a target and a trigger cell, and Fetch tells the
 * skill's components how the Bag looks now. The skills carry the effect "Tap", which only notes
 * its target in _hits, so the list shows both how often a skill was cast and at whom. Features and
 * effects are registered in static places by the constructor or by the test that needs them,
 * before any skill is created.
 */
using Game.Combat;

namespace Game.Tests.Combat;

/// <summary>What gears do for each other in the bag.</summary>
public sealed class GearTriggerTests : IDisposable
{
    /// <summary>
    /// Only upgrade 1 has rows, worth nothing at level 1 and .5 at level 2, which the test on
    /// helpers counts on.
    /// </summary>
    readonly TestGame _game = new(static storage => storage.GearUpgradeRawDatas = [new() { ID = 1, Level = 1, STAT = [0, 0] }, new() { ID = 1, Level = 2, STAT = [0, .5f] }], realContent: true);
    readonly PlayerUnit _hero = new();
    readonly List<IEffectTarget?> _hits = [];

    public GearTriggerTests()
    {
        TriggerFeature.Register();
        GearFeature.Register();
        EffectFactory.Register("Tap", _ => new Tap(_hits));
        Scenes.Register("Run", static () => new SceneObject("Run"));
        Scenes.Open("Run");
        Scenes.Active.Add(new SceneObject("Hero") { _hero, new Unit(), new SimpleStatHolder() });
        Globals.AddPlayer(new(1, _hero, null));
    }

    public void Dispose()
    {
        // Errors are collected before the game is gone but asserted last, so that a failure still
        // leaves the player removed for the next test. Messages about art are passed over.
        var errors = _game.Errors.Where(static error => !error.StartsWith("[Art]")).ToArray();
        Globals.RemovePlayer(1);
        _game.Dispose();
        Assert.Empty(errors);
    }

    [Fact]
    public void Gears_of_a_kind_in_the_bag_count()
    {
        var owner = Make(1, ["toy"]);
        // The first three rows show the limits. One other toy is not greater than 1, two are; with
        // true instead of false the owner, a toy too, counts itself, and one other is enough. A -1
        // at the end of the cell casts once for each match, so the two gears with id 2 give two
        // casts.
        var others = new[] { Make(2, ["toy", "red"]), Make(2, ["toy", "red"]), Make(3, ["tool"]) };
        // The trigger's cell, how many of the others lie in the bag, and how often it is cast then.
        foreach (var (trigger, count, casts) in ((string, int, int)[])
                 [
                     ("activeifanygearinbag;-1;toy;greater;1;false;1", 1, 0), ("activeifanygearinbag;-1;toy;greater;1;false;1", 2, 1), ("activeifanygearinbag;-1;toy;greater;1;true;1", 1, 1),
                     ("activeifanygearinbag;2;;;;;-1", 3, 2), ("activeifanygearinbag;-1;toy;;;;-1;true", 3, 3), ("activeifanygearinbag;-1;tool;equal;0", 2, 1), ("activeifanygearinbag;-1;tool;equal;0", 3, 0),
                     ("activeifonlygearinbag;-1;toy;red", 2, 0), ("activeifonlygearinbag;-1;red;toy,red;equal;2", 2, 0), ("activeifonlygearinbag;-1;red;red;equal;2", 3, 2), ("inbag", 1, 1),
                 ])
        {
            // The list is shared by all rows, so it is emptied before each.
            _hits.Clear();
            var skill = Row("self", trigger).CreateSkill(new(_hero.Unit, owner, null, HasUpdate: true));
            Fetch(skill, [owner, .. others.Take(count)]);
            Assert.True(casts == _hits.Count, $"{trigger} with {count}: {_hits.Count} casts instead of {casts}");
            // A merge changes the Bag twice in a frame.
            Fetch(skill, [owner, .. others.Take(count)]);
            // Every change of the Bag casts anew, even if nothing moved, so the second fetch
            // doubles the count exactly.
            Assert.True(2 * casts == _hits.Count, $"{trigger} with {count}, again: {_hits.Count} casts instead of {2 * casts}");
            // All rows use the same owner, and a skill left alive could still act on it in the
            // next one.
            skill.Object.Destroy();
        }
    }

    [Fact]
    public void Neighbours_help_each_other_and_take_it_back()
    {
        var owner = Make(1, ["toy"]);
        var (near, far) = (Make(2, ["toy"]), Make(3, ["toy"]));
        var helped = Row("self", "activeifanygearnearby;-1;toy", [new(1, 0), new(2, 0), new(0, 1)]).CreateSkill(new(_hero.Unit, owner, null, HasUpdate: true));
        // The gear near lies on two cells that are both looked at, but it counts as one neighbour.
        // The gear far lies on (3, 0), which isn't among the positions.
        Fetch(helped, [owner, near, near, far]);
        Assert.Equal([owner], _hits);
        Assert.Equal((1, 0), (owner.BuffReceived, near.BuffReceived));
        // With the neighbours gone the condition fails, and the buff counted on the owner has to
        // go back to 0.
        Fetch(helped, [owner]);
        Assert.Equal(0, owner.BuffReceived);

        _hits.Clear();
        var helps = Row("gearnearby;-1;toy", "activeifanygearnearby;-1;toy", [new(1, 0), new(2, 0), new(3, 0)]).CreateSkill(new(_hero.Unit, owner, null, HasUpdate: true));
        Fetch(helps, [owner, near, near, far]);
        // Here the neighbours are the targets: the owner gets nothing, and near gets one buff
        // despite its two cells.
        Assert.Equal((0, 1, 1), (owner.BuffReceived, near.BuffReceived, far.BuffReceived));
        helps.Object.Destroy();
        // The buffs are gone only after a step has followed the destruction, so the check waits
        // for it.
        _game.Step();
        Assert.Equal((0, 0), (near.BuffReceived, far.BuffReceived));
    }

    [Fact]
    public void New_gears_are_reached_once()
    {
        // The skill belongs to no gear and exists before the gears do, so each of them is new to
        // it.
        var skill = Row("allgears;-1;toy", "activeifnewgear;-1;toy").CreateSkill(new(_hero.Unit, null, null, HasUpdate: true));
        var (toy, tool) = (Make(1, ["toy"]), Make(2, ["tool"]));
        _game.Step(3);
        // The three steps must not reach the toy again, and the tool lacks the tag.
        Assert.Equal([toy], _hits);
        skill.Object.Destroy();
        _game.Step();
        Make(1, ["toy"]);
        _game.Step(2);
        // The skill is destroyed, so a new toy adds nothing to the one hit from before.
        Assert.Single(_hits);
    }

    [Fact]
    public void A_cast_may_do_more_and_only_its_latest_extras_end_with_it()
    {
        EffectFeature.Register();
        var gear = Make(1, ["toy"]);
        var skill = Row("self", "OnCastDoEffect;ADDTAG,,1,,Cosy;BUFFDPSMOD,,1,,0.2;NOTHING,,0,").CreateSkill(new(_hero.Unit, gear, null, HasUpdate: true));
        foreach (var _ in (int[])[1, 2])
        {
            // The test casts by hand, so it also has to look for the target first: Cast works on
            // what was found.
            skill.FindTarget();
            skill.Cast();
        }
        // Each cast adds its tag and its modifier once more. The cell says "Cosy", but the gear
        // carries the tag in small letters.
        Assert.Equal((2, 2), (gear.Tags.Count(static tag => tag == "cosy"), gear.Mods.Count));
        skill.Object.Destroy();
        _game.Step();
        // Only what the second cast added is taken back; the extras of the first stay with the
        // gear.
        Assert.Equal((1, 1), (gear.Tags.Count(static tag => tag == "cosy"), gear.Mods.Count));
    }

    [Fact]
    public void Helpers_give_more_at_higher_levels_and_weapons_dont()
    {
        EffectFeature.Register();
        var (purse, knife) = (Make(1, ["support"], upgrade: 1), Make(2, ["weapon"], upgrade: 1));
        Globals.PlayerInfo.IncreaseGearUpgradeLevel(1);
        // Both share upgrade 1, now at its level with .5. The support gear gives 8 × 1.5 = 12, the
        // weapon stays at 8.
        Assert.Equal((12, 8), (Gift(purse), Gift(knife)));

        static float Gift(Gear from) => ((EGold)EffectFactory.CreateEffect(new() { Gear = from, EffectData = new("GOLDGAIN", "", "", "", ["8"]) })!).CalculateGoldAmount(1);
    }

    [Fact]
    public void Finders_choose_by_id_tag_and_level()
    {
        var gears = new[] { Make(1, ["toy"]), Make(2, ["toy"]), Make(1, ["tool"]) };
        // The expected numbers are indices into gears, not ids. An id of -1 takes any gear, 0
        // takes those with the searcher's own id, and a maximum of 0 sets no limit. Id and tag
        // must both fit, so id 2 with "tool" finds nobody.
        foreach (var (id, tags, self, max, expected) in ((int, string[], bool, int, int[])[])
                 [(-1, [], false, 0, [1, 2]), (-1, [], true, 0, [0, 1, 2]), (0, [], true, 0, [0, 2]), (-1, ["toy"], true, 0, [0, 1]), (-1, [], true, 2, [0, 1]), (2, ["tool"], true, 0, [])])
        {
            // Without shuffling the gears come in their given order, which the comparison of
            // indices needs.
            var found = new TargetFinderAllGears(gears[0], () => gears, id, tags, self, max, shuffle: false, CompareType.Greater, 0).FindTarget();
            Assert.Equal(expected, found.Select(gear => Array.IndexOf(gears, gear)));
        }
    }

    Gear Make(int id, string[] tags, int upgrade = 0)
    {
        var gear = new GearData { Id = id, Tags = tags, UpgradeID = upgrade }.CreateInstance(_hero.Unit, increaseMastery: false).Require<Gear>();
        gear.SetState(GearState.InBag);
        return gear;
    }

    // In a row from the first cell on.
    static void Fetch(SimpleSkill skill, Gear[] gears)
    {
        // A gear named twice in the array covers two cells. The map keeps both, but places is
        // keyed by gear and would throw on a repeated key, hence the Distinct.
        var map = gears.Select((gear, x) => (gear, x)).ToDictionary(static place => new Vector2Int(place.x, 0), static IBagGridItem? (place) => place.gear);
        var places = gears.Distinct().ToDictionary(static IBagGridItem (gear) => gear, static _ => new List<Vector2Int>());
        skill.ComponentsDo<IFetchWhenBagGridChanged>(component => component.Fetch(map, places));
    }

    /// <summary>
    /// The trigger text goes in twice: unchanged as ComponentData, and in small letters and split
    /// at the semicolons as PassiveOptions.
    /// </summary>
    static SkillData Row(string target, string trigger, Vector2Int[]? nearby = null) => new()
    {
        Id = 1, ManualCast = true, TargetType = target, Range = 8, UseLimit = 99, UseLimitPerWave = 99, ProjectileAppearChance = 1, KeepEffectNextWave = true,
        ComponentData = trigger, PassiveOptions = new(trigger.ToLowerInvariant().Split(';')), NearbyPositions = nearby ?? [], EffectDatas = [new("TAP", "", "", "", [])],
    };

    /// <summary>
    /// Notes each execution, also one without a target, in the list handed to it, which is the
    /// _hits of the test.
    /// </summary>
    sealed class Tap(List<IEffectTarget?> hits) : IEffect
    {
        public float Intensity { get; set; } = 1;
        public void Execute(IEffectTarget? target) => hits.Add(target);
    }
}
