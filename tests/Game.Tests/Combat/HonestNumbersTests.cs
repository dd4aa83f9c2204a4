using Game.Combat;

namespace Game.Tests.Combat;

/// <summary>What a gear's popup promises is what its log counts. tools/Tables sets the hits of each weapon on one monster (AttackMod).</summary>
public sealed class HonestNumbersTests
{
    const int Seconds = 60;

    [Fact]
    public void Every_weapon_does_what_its_popup_says()
    {
        using var game = new TestEngine(realContent: true);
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
        var unit = hero.Require<Unit>();
        Scenes.Active.Add(Dummy(hero.Position + new Vector2(3.7f, 0)));

        var organizer = GearOrganizer.Build().Require<GearOrganizer>();
        organizer.Owner = unit;
        Scenes.Active.Add(organizer.Object);
        var gears = Database.AllGears.Values.Where(static data => data.ActiveSkillData is { } skill && GetDamage(skill) is not null).Select(data => Arm(data, unit, organizer)).ToArray();
        Assert.True(gears.Length > 50);

        game.Step(30);
        Globals.GamePhase = GamePhase.Fight;
        foreach (var gear in gears) gear.ActivateSkill();
        game.Step(Seconds * 50);
        Assert.Equal([], gears.Select(CompareWithLog).Where(static wrong => wrong != ""));
        Globals.RemovePlayer(1);
    }

    // Where most Keepers stand and strike.
    static SceneObject Dummy(Vector2 at)
    {
        var middle = new SceneObject("Center") { Y = .8f };
        return new("Dummy")
        {
            Position = at, Layer = Layers.Monsters, Children = [middle],
            Components =
            [
                new SimpleStatHolder { InitList = [new(StatName.MaxHealth, 1e9f)] }, new Health { FillAtStart = true }, new Unit { team = Team.TeamB }, new StatusManager(),
                new BoxCollider { Offset = new(0, .8f), Size = new(1.2f, 1.6f) }, new TargetPoint { Point = middle },
            ],
        };
    }

    static Gear Arm(GearData data, Unit hero, GearOrganizer organizer)
    {
        var gear = data.CreateInstance(hero, increaseMastery: false).Require<Gear>();
        gear.SetState(GearState.InBag);
        foreach (var owner in (IStatOwner[])[hero, gear]) owner.StatHolder.Get(StatName.CritRate).BaseValue = 0;
        var orbiter = organizer.CreateOrbiter(gear);
        orbiter.Object.Position = new(organizer.Radius, 0);
        orbiter.Object.Active = true;
        return gear;
    }

    static string CompareWithLog(Gear gear)
    {
        var skill = gear.ActiveSkill!;
        var effect = (EDamage)EffectFactory.CreateEffect(new() { Caster = skill.Owner, Gear = gear, NonCrit = true, EffectData = GetDamage(skill.Data)! })!;
        var promised = effect.CalculatedDamage * skill.Data.AttackMod / skill.CooldownCalculated * Seconds;
        var ratio = gear.Object.Require<GearLog>().Value / promised;
        return ratio is > .9f and < 1.1f ? "" : $"{gear.Id} {gear.Name} does {ratio:0.00} of what it says";
    }

    static EffectData? GetDamage(SkillData skill) => skill.EffectDatas.FirstOrDefault(static effect => EffectFactory.IsDamage(effect.Type));
}
