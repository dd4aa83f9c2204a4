/*
 * Lists the Keepers 101 to 124, each with its class, element, gait, size and voice, and with
 * whatever departs from the class. KeeperTables reads the list to make rows, names and skills. The
 * Id does more than identify: it gives the skill numbers, the name key and the picture, and
 * KeeperTables.Height looks up the tall ones by it, such as 104 and 123. A new Id therefore needs
 * a look at that list too, or the health bar sits at the usual height.
 */
using static Game.Elemental;
using static Mislaid.Tables.Combat.Effect;
using static Mislaid.Tables.Combat.Keepers.KeeperClass;
using static Mislaid.Tables.Combat.Keepers.Specials;

namespace Mislaid.Tables.Combat.Keepers;

/// <summary>The twenty-four ordinary Keepers.</summary>
internal static class Ordinary
{
    /// <summary>
    /// Effects replaces the plain damage instead of adding to it, so the seal and the jay repeat
    /// Damage(1), and the hose does nothing but poison. The parrot halves its damage because it
    /// shoots twice: 2 times 0.5 is 1. Reaction aims at the player unless told otherwise, hence the
    /// snail's "self", while Friends overwrites the target, as for the sheep. Friends also
    /// overwrites the sound, so a Sounding would have to come after it. The jay's Gold of 3 takes
    /// the place of the flyer's 1.
    /// </summary>
    public static readonly Keeper[] All =
    [
        new(101, "Lint Mouse", Grunt, Physical, "Scuttle", 0.9, "Squeak"),
        new(102, "Wool Moth", Flyer, Physical, "Waddle", 0.8, "Squeak"),
        new(103, "Sock Snail", Tank, Physical, "Linear", 1, "Huff")
        {
            // Hides in the sock.
            Specials = [Reaction("whilecurrenthppercent;lesser;0.5", Buff(StatName.PhysicalDamageResistance, Flat, 0.3), "self")],
        },
        new(104, "Puddle Duck", Grunt, Ice, "Waddle", 1, "Quack"),
        new(105, "Brolly Caterpillar", Shooter, Plant, "Linear", 0.9, "Huff") { Attack = new("Bullet", "leaf-fluttering-in-wind", "Sound_Skill_Bubbles") },
        new(106, "Mosquito With a Straw", Swarm, Physical, "Waddle", 0.6, "Buzz") { Attack = new() { Effects = Damage(1, Physical, lifesteal: 0.5) } },
        new(107, "Commuter Penguin", Grunt, Ice, "Waddle", 1, "Quack")
        {
            // Notices the time.
            Specials = [Once(6, Buff(StatName.MoveSpeed, PercentAdd, 0.5))],
        },
        new(108, "Timetable Rat", Runner, Physical, "Scuttle", 0.85, "Squeak"),
        new(109, "Crumb Ant", Swarm, Physical, "Scuttle", 0.6, "Buzz"),
        new(110, "Picnic Badger", Tank, Plant, "Linear", 1.1, "Grunt")
        {
            // There is still something in the basket.
            Specials = [OnceBelow(0.5, Heal(0, 0.15))],
        },
        new(111, "Stray Sheep", Grunt, Ice, "Hop", 1, "Bleat")
        {
            // The others take it badly.
            Specials = [Reaction("ondeath", Buff(StatName.MoveSpeed, PercentAdd, 0.25, 3, lasting: true)).Friends(3)],
        },
        new(112, "Mitten Seal", Shooter, Ice, "Hop", 1, "Squeak")
        {
            Attack = new("Throw", "snowflake", "Sound_Skill_Ice") { Effects = Join(Damage(1, Ice), Buff(StatName.AttackSpeed, PercentAdd, -0.08, 2)) },
        },
        new(113, "Interested Jay", Flyer, Physical, "Waddle", 0.85, "Chirp") { Attack = new() { Effects = Join(Damage(1), Effect.Gold(-1)) }, Gold = 3 },
        new(114, "Small-Change Crab", Runner, Physical, "Scuttle", 0.85, "Grunt"),
        new(115, "Unpaid Ladybird", Swarm, Plant, "Scuttle", 0.6, "Buzz"),
        new(116, "The Hose (Was a Snake)", Shooter, Plant, "Linear", 1, "Huff") { Attack = new("Bullet", "droplet", "Sound_Skill_Bubbles") { Effects = Poison(0.2, Plant, 2) } },
        new(117, "Static Poodle", Grunt, Electric, "Hop", 1, "Bleat")
        {
            Specials = [Reaction("losthp", Damage(0.5, Electric, chance: 0.2), cooldown: 2)],
        },
        new(118, "Wind-Up Rex", Runner, Electric, "Scuttle", 1, "Grunt")
        {
            // Runs down.
            Specials = [Once(6, Buff(StatName.MoveSpeed, PercentAdd, -0.5))],
        },
        new(119, "Swan With One Earring", Tank, Ice, "Linear", 1.15, "Huff") { Specials = [Once(0.2, Shield(0, 0.2))] },
        new(120, "Breakfast Rooster", Runner, Fire, "Hop", 0.95, "Quack")
        {
            Specials = [Once(2, Buff(StatName.MoveSpeed, PercentAdd, 0.15, 4)).Friends(4, "Sound_Skill_Whistle")],
        },
        new(121, "Three-Minute Chick", Swarm, Fire, "Hop", 0.6, "Chirp"),
        new(122, "Short-Sighted Goat", Tank, Electric, "Hop", 1.1, "Bleat") { PushResistance = 1 },
        new(123, "Absent-Minded Owl", Flyer, Electric, "Waddle", 0.9, "Chirp")
        {
            // Forgets why it came.
            Specials = [Once(3, Join(Sign(Visuals.Puzzled), Buff(StatName.MoveSpeed, Override, 0, 1.5)))],
        },
        new(124, "Tongue-Tip Parrot", Shooter, Fire, "Waddle", 0.9, "Chirp")
        {
            Attack = new("Bullet", "speech-balloon", "Sound_Skill_Shoot") { Effects = Damage(0.5, Fire), Shots = 2 },
        },
    ];
}
