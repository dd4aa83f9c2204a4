/*
 * Builds the twenty Keepers of the elemental trials by copying existing Keepers and changing their
 * id, role and powers. Cast names the models and Roles fixes the order in which they are read;
 * Create joins the two by index. Id repeats the same arithmetic for DungeonWaves, so that the
 * spawn rows find the Keepers made here.
 */
using Game.Data;
using static Mislaid.Tables.Combat.Effect;
using static Mislaid.Tables.Combat.Keepers.Specials;

namespace Mislaid.Tables.Combat.Keepers;

/// <summary>
/// The four elemental trials are peopled by one element each. Their Keepers are old acquaintances in another role,
/// with what the trial gives them on top.
/// </summary>
internal static class TrialKeepers
{
    /// <summary>
    /// The order counts twice: it picks the column of Cast and the last digit of the id.
    /// </summary>
    static readonly KeeperClass[] Roles = [KeeperClass.Grunt, KeeperClass.Runner, KeeperClass.Swarm, KeeperClass.Elite, KeeperClass.Boss];

    /// <summary>
    /// Ids of the models, each row in the order of Roles: grunt, runner, swarm, elite, boss.
    /// </summary>
    static readonly Dictionary<Elemental, int[]> Cast = new()
    {
        [Elemental.Fire] = [120, 124, 121, 206, 316],
        [Elemental.Ice] = [107, 104, 112, 203, 305],
        [Elemental.Plant] = [105, 116, 115, 204, 307],
        [Elemental.Electric] = [117, 118, 123, 205, 303],
    };

    public static IEnumerable<Keeper> All => Cast.Keys.SelectMany(element => Roles.Select((role, index) => Create(element, role, index)));

    /// <summary>
    /// Each element has a block of ten ids, of which the roles take 1 to 5: a grunt ends in 1, a
    /// boss in 5. A role missing from Roles would give index -1 and so an id ending in 0, which no
    /// Keeper has.
    /// </summary>
    public static int Id(Elemental element, KeeperClass role) => 400 + 10 * (int)element + Array.IndexOf(Roles, role) + 1;

    static Keeper Create(Elemental element, KeeperClass role, int index)
    {
        // First throws if Cast names an id that none of the three lists holds.
        var original = Ordinary.All.Concat(Elites.All).Concat(Bosses.All).First(keeper => keeper.Id == Cast[element][index]);
        // Grunt, runner and swarm lose the model's attack, reach and specials; elite and boss keep
        // them.
        var small = index < 3;
        return original with
        {
            Id = Id(element, role),
            Looks = original.Id,
            Class = role,
            Scale = role == KeeperClass.Swarm ? 0.6 : original.Scale,
            Attack = small ? new() : original.Attack,
            Reach = small ? null : original.Reach,
            ElementResistance = element == Elemental.Fire ? 0.5 : 0,
            Specials = [.. small ? [] : original.Specials, .. Gift(element)],
        };
    }

    /// <summary>
    /// Added after the specials that were kept. Fire has its gift in Create, as resistance.
    /// </summary>
    static ExcelSkillData[] Gift(Elemental element) => element switch
    {
        Elemental.Plant => [Every(1, 1, Heal(0, 0.003))],
        Elemental.Electric => [Once(0.2, Shield(0, 0.15))],
        _ => [],
    };
}
