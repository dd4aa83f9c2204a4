namespace Game.Combat;

/// <summary>
/// Sees to it that every fight ends. When nothing in the bag strikes, or a fight drags on, the hero joins in with her own
/// paws: weak at first, but she gets angrier with every blow.
/// </summary>
public sealed class BarePaws : Component
{
    const float Interval = .6f, Anger = 1.05f, Reach = 9.5f;
    /// <summary>Seconds after the last Keeper should have come.</summary>
    const float Patience = 30;
    const float PawHeight = 1.05f, PawTime = .22f;

    float _time, _next;
    int _blows;

    public required FightPhase FightPhase { get; init; }

    static PlayerUnit Hero => Globals.GetPlayerUnit(1)!;

    protected override void OnFixedUpdate()
    {
        if (!FightPhase.InCombat)
        {
            (_time, _next, _blows) = (0, 0, 0);
            return;
        }
        if (!Globals.PlayerAlive) return;
        _time += Time.Delta;
        if (_time < _next) return;
        _next = _time + Interval;
        if (_time < FightPhase.Spawner.TotalSpawningTime + Patience && Globals.GetBag(1)!.ContentDropArea.Gears.Any(static gear => gear.IsWeapon())) return;
        var (unit, x) = (Hero.Unit, Hero.Object.WorldPosition.X);
        var nearest = ListUnits.GetByTeam(Team.TeamB).Units.Where(keeper => keeper.health.IsAlive() && keeper.Place.X < x + Reach).MinBy(static keeper => keeper.Place.X);
        if (nearest is not null) Strike(unit, nearest);
    }

    void Strike(Unit hero, Unit keeper)
    {
        if (_blows == 0) FloatingTextSpawner.Instance?.CreateSynercyText(hero.Object, Texts.Get("BATTLE/BarePaws"), new(hero.Object.WorldPosition + new Vector2(0, PlayerUnit.Height), hero.Object.WorldZ));
        hero.Model?.PlayAttackAnimation();
        var at = keeper.GetTargetPointPosition();
        var paw = new SceneObject("Paw") { Position = at - new Vector2(1, 0), Scale = new(.4f), Components = [new SpriteRenderer("bare-paw") { Height = PawHeight, SortingLayer = "Effects" }] };
        Object.Scene!.Root.Add(paw);
        Tween.Move(paw, at, PawTime / 2).Ease(Ease.InCubic);
        Tween.Scale(paw, 1, PawTime).Ease(Ease.OutBack).OnDone(paw.Destroy);
        keeper.health.TakeDamage(new() { Source = hero, Damage = hero.StatHolder.GetValue(StatName.Attack) * MathF.Pow(Anger, _blows++), Position = at, FloatingTextScale = 1 });
    }
}
