/*
 * Builds a complete fight without a screen: content, player, hero, organizer, and one armed gear
 * for each weapon that passes the filter. A test creates it, adds monsters or dummies, calls Play
 * and then reads Gears, Hero and Errors. It works on static state such as Globals and Rng, so only
 * one may be in use at a time, and it has to be disposed.
 */
using Game.Combat;

namespace Game.Tests.Combat;

/// <summary>The hero with many weapons at once, none of which hits critically, against whomever a test puts before her.</summary>
sealed class GearFight : IDisposable
{
    readonly TestEngine _game = new(realContent: true);

    /// <param name="which">One of each weapon and level, unless it leaves some out.</param>
    public GearFight(Func<GearData, bool>? which = null)
    {
        // A fixed seed comes before anything that might draw, so that two fights with equal
        // settings are equal.
        Rng.Source = new(1);
        Database.Initialize();
        Globals.LoadPlayerInfo();
        Features.Register();
        Scenes.Register("Fight", static () => new SceneObject("Fight"));
        Scenes.Open("Fight");
        Globals.GameplayScreen = new(-5.4f, -9.6f, 10.8f, 19.2f);

        var hero = PlayerUnit.Build();
        hero.Position = RunLayout.At(236, 1196);
        Scenes.Active.Add(hero);
        Globals.AddPlayer(new(1, hero.Require<PlayerUnit>(), null));
        Hero = hero.Require<Unit>();
        var organizer = GearOrganizer.Build().Require<GearOrganizer>();
        organizer.Owner = Hero;
        Scenes.Active.Add(organizer.Object);
        // Gears without an active skill drop out here too, because null is not equal to true. The
        // caller's filter only sees those that do damage.
        Gears = [.. Database.AllGears.Values.Where(static data => data.ActiveSkillData?.EffectDatas.Any(static effect => EffectFactory.IsDamage(effect.Type)) == true).Where(which ?? (static _ => true)).Select(data => Arm(data, organizer))];
        // Hero and gears have a CritRate of their own, so both are set to 0.
        foreach (var owner in (IStatOwner[])[Hero, .. Gears]) owner.StatHolder.Get(StatName.CritRate).BaseValue = 0;
    }

    public Unit Hero { get; }
    public Gear[] Gears { get; }
    public List<string> Errors => _game.Errors;

    /// <summary>Somebody who only stands and suffers, as large as most Keepers.</summary>
    /// <param name="x">From the hero.</param>
    public void AddDummy(float x, float y = 0)
    {
        // The aim point lies .8 above the feet, which is also the middle of the collider below.
        var middle = new SceneObject("Center") { Y = .8f };
        Scenes.Active.Add(new SceneObject("Dummy")
        {
            Position = Hero.Object.Position + new Vector2(x, y), Layer = Layers.Monsters, Children = [middle],
            Components =
            [
                new SimpleStatHolder { InitList = [new(StatName.MaxHealth, 1e9f)] }, new Health { FillAtStart = true }, new Unit { team = Team.TeamB }, new StatusManager(),
                new BoxCollider { Offset = new(0, .8f), Size = new(1.2f, 1.6f) }, new TargetPoint { Point = middle },
            ],
        });
    }

    /// <param name="frames">In a real second.</param>
    public void Play(double seconds, int frames = 50, float speed = 1)
    {
        // The scene gets 30 steps to settle before the fight, and the gears are activated only
        // once the phase is Fight.
        _game.Step(30);
        Globals.GamePhase = GamePhase.Fight;
        Time.NormalScale = speed;
        foreach (var gear in Gears) gear.ActivateSkill();
        // The seconds are those of the game, the frames those of the real clock: 60 seconds at
        // speed 2 and 144 frames take 60 / 2 × 144 = 4320 steps of 1/144.
        _game.Step((int)Math.Round(seconds / speed * frames), 1.0 / frames);
    }

    public void Dispose()
    {
        Globals.RemovePlayer(1);
        _game.Dispose();
    }

    /// <summary>
    /// Gives the gear its place in the Bag and an orbiter at the organizer's radius, to the right
    /// of its middle. The orbiter is switched on by hand, since no player packs the gear here.
    /// </summary>
    Gear Arm(GearData data, GearOrganizer organizer)
    {
        var gear = data.CreateInstance(Hero, increaseMastery: false).Require<Gear>();
        gear.SetState(GearState.InBag);
        var orbiter = organizer.CreateOrbiter(gear);
        orbiter.Object.Position = new(organizer.Radius, 0);
        orbiter.Object.Active = true;
        return gear;
    }
}
