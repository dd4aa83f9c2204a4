/*
 * Turns the target cell of the skill's row into a search delegate, a target type and a layer mask.
 * InitializeTargetFinder picks the branch once; FindTarget then runs the stored delegate for each
 * search, on a list it has just emptied. The delegates therefore only add, and they read what can
 * change, such as gear, bag and range, when they run.
 */
namespace Game.Combat.SkillSystem;

// Whom a skill is for: the words of its row's target cell.
public partial class SimpleSkill
{
    void InitializeTargetFinder()
    {
        (_findTargets, _isTargetRandom, TargetLayerMask) = (FindNobody, false, 0);
        // Without a match below, as with an empty cell, these defaults stay and a search adds
        // nobody.
        _inObserverTargets.Clear();
        var words = new ValueParams(Data.TargetType.ToLowerInvariant().Split(';'));
        switch (words.GetString(0))
        {
            case "": break;
            case "player": FindPlayer(); break;
            case "owner": FindOwner(); break;
            // Without a gear, "self" means the owner; "gear" then finds nobody.
            case "self" when !Gear.Exists():
                TargetType = SkillTargeType.Owner;
                _findTargets = targets => targets.Add(Owner);
                break;
            case "self" or "gear":
                TargetType = SkillTargeType.Gear;
                _findTargets = targets => { if (Gear.Exists()) targets.Add(Gear); };
                break;
            case "gearnearby" or "other":
                TargetType = SkillTargeType.GearNearby;
                if (!Gear.Exists()) break;
                _findTargets = new TargetFinderGearNearby(Gear, words.GetInt(1), words.GetTags(2), Data.NearbyPositions, () => Bag?.ContentDropArea.GridMap).FindTarget;
                break;
            case "allgears": FindGears(words, static () => Gear.AllGears); break;
            case "allgearinbag": FindGears(words, () => Bag?.ContentDropArea.GetGears(true) ?? []); break;
            default: FindByTeam(); break;
        }
    }

    void FindPlayer()
    {
        TargetType = SkillTargeType.Player;
        var player = PlayerProfile.PlayerUnit.Unit;
        // A mask has one bit per layer: layer 3 gives 8.
        TargetLayerMask = 1 << player.Object.Layer;
        _findTargets = targets => targets.Add(player);
    }

    void FindOwner()
    {
        TargetType = SkillTargeType.Owner;
        TargetLayerMask = 1 << Owner.Object.Layer;
        _findTargets = targets => targets.Add(Owner);
    }

    void FindGears(ValueParams words, Func<IEnumerable<Gear>> gears)
    {
        TargetType = SkillTargeType.AllGears;
        _findTargets = new TargetFinderAllGears(Gear, gears, words.GetInt(1), words.GetTags(2), words.GetBool(3, false), words.GetInt(4), words.GetBool(5, false),
            words.GetEnum(6, CompareType.Greater), words.GetInt(7)).FindTarget;
    }

    // "enemy.nearest": a side, and whom of it.
    void FindByTeam()
    {
        // "enemy.nearest" gives side "enemy" and method "nearest"; a bare "enemy" throws.
        if (Data.TargetType.Split('.') is not [var side, var method, ..]) throw new FormatException($"Skill {Data.Id}: '{Data.TargetType}' names no filter after the side");
        var isPlayers = Owner.team == Team.TeamA;
        switch (side.ToLowerInvariant())
        {
            // A TeamA owner's "team" is itself alone, and another owner's "enemy" is the player.
            // The remaining pairings mean monsters, and any other side means both.
            case "team" when isPlayers: FindOwner(); break;
            case "enemy" when !isPlayers: FindPlayer(); break;
            case "team" or "enemy": FindUnits(Layers.MonstersMask); break;
            default: FindUnits(Layers.PlayerMask | Layers.MonstersMask); break;
        }

        void FindUnits(int layers)
        {
            TargetType = SkillTargeType.Monster;
            TargetLayerMask = layers;
            var filterMethod = TypeConverter.ToEnum(method, FilterMethod.Default);
            // Random targets are kept until they are gone or a cast ends, or the aim would jump
            // with each search.
            _isTargetRandom = filterMethod == FilterMethod.Random;
            var filter = new GearAttackerFilter(Owner, layers, filterMethod);
            _findTargets = targets =>
            {
                var range = Range;
                // With range 5 and bonus 2, the two radii are 5 and 7.
                filter.Find(GetSpreadProjectileCount(), range, range + Data.DetectTargetRangeBonus, targets, _inObserverTargets);
            };
        }
    }
}
