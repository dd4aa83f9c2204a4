/*
 * Turns a row of the monster table into a monster in the active scene. CreateInstance takes a copy
 * of the common template, and Shape gives it the figure, bar and hit box. SetStats then works out
 * its numbers from row, class, level and spawn factors. Only after that does it enter the scene,
 * get its full health and, in GiveSkills, its attack or behaviour script, passives and team buffs.
 * The steps build on one another: GiveSkills reads the unit's model, which Shape has set.
 */
namespace Game;

// How a monster comes into being.
public partial class MonsterData
{
    const string NoProjectile = "empty";

    /// <summary>Builds one in the active scene. Whoever asks gives it its place, portal and gold. When it can't be built, nothing of it stays.</summary>
    /// <param name="modelPrefab">The figure by <see cref="ModelPath"/>.</param>
    /// <param name="target">The player.</param>
    public SceneObject CreateInstance(SceneObject modelPrefab, int level, Unit target, float spawnAtkScale, float spawnHpScale)
    {
        var monster = Templates.Instantiate(MonsterTemplate.Key);
        try
        {
            Shape(monster, modelPrefab);
            SetStats(monster, Database.AllMonsterLevels[level], level, target, spawnAtkScale, spawnHpScale);
            Scenes.Active.Add(monster);
            // Has to follow SetStats, which writes the maximum health.
            monster.Require<Health>().SetMaxCurrentHp();
            GiveSkills(monster, target);
            return monster;
        }
        catch
        {
            // A failure may come after the monster has joined the scene, for example from a bad
            // skill id, so it is removed before the error goes on to the caller.
            monster.Destroy();
            throw;
        }
    }

    void Shape(SceneObject monster, SceneObject modelPrefab)
    {
        monster.Name = Name;
        // Multiplies the template's own scale instead of replacing it. The health bar below is
        // divided by the result, so its size doesn't depend on the monster's.
        monster.Scale *= Scale;
        var model = modelPrefab.CopyAsleep();
        monster.Add(model);
        monster.Require<TargetPoint>().Point = model.Find("Center");
        var look = model.GetInChildren<CharacterModel>(includeInactive: true);
        // A figure without a CharacterModel gets one that runs by a clock and takes its names and
        // lengths from the clips.
        if (look is null)
        {
            var old = model.Add<MonsterModelCharacterModelAnimator>();
            old.InitializeLegacy();
            look = old;
        }
        var unit = monster.Require<Unit>();
        (unit.Model, unit.attackRange) = (look, Rng.Range(AttackRangeMin, AttackRangeMax));

        var health = monster.Require<Health>();
        // 0 in the row leaves the font size of Health as it is.
        if (DamageTextFontSize > 0) health.SetDamageFontSize(DamageTextFontSize);
        health.FloatingTextOffset = FloatingTextOffset;
        // Both feedbacks are optional and found by the names of the figure's children, which
        // KeeperModel.Build uses too.
        if (model.Find("HitFeedback")?.Get<FeedbackPlayer>() is { } hit) health.SetDamageFeedback(hit);
        if (model.Find("DeathFeedback")?.Get<FeedbackPlayer>() is { } death) health.SetDeathFeedback(death);
        // Bars of large and small ones are equally long, unless the row wants it otherwise.
        var bar = monster.Find(MonsterTemplate.Bar)!;
        (bar.Position, bar.Scale) = (HpBarOffset, new Vector2(HpBarScale) / monster.Scale);

        var hitBox = monster.Require<BoxCollider>();
        (hitBox.Offset, hitBox.Size) = (ColliderOffset, ColliderSize);
        monster.Require<EnemyController>().Rotator = look.GetRendererGameObject().Parent;
    }

    void SetStats(SceneObject monster, MonsterLevelData levelData, int level, Unit target, float spawnAtkScale, float spawnHpScale)
    {
        var stats = monster.Require<IStatHolder>();
        // A level's attack of 20 with a class scale of 1.5 and a spawn scale of 2 gives 60.
        stats.Get(StatName.Attack).BaseValue = levelData.Atk * Class.AtkScale * spawnAtkScale;
        stats.Get(StatName.MoveSpeed).BaseValue = 1;
        stats.Get(StatName.MaxHealth).BaseValue = GetMaxHp(level, spawnHpScale);
        // The row has no column for physical resistance, unlike the four elements below.
        stats.Get(StatName.PhysicalDamageResistance).BaseValue = 0;
        stats.Get(StatName.FireDamageResistance).BaseValue = FireDamageResistance;
        stats.Get(StatName.PlantDamageResistance).BaseValue = PlantDamageResistance;
        stats.Get(StatName.ElectricDamageResistance).BaseValue = ElectricDamageResistance;
        stats.Get(StatName.IceDamageResistance).BaseValue = IceDamageResistance;
        // The player's bonus is read once, here: 0.2 becomes a modifier of -0.2, and later changes
        // of the bonus don't reach this monster.
        stats.Get(StatName.MoveSpeed).AddModifier(new(-target.StatHolder.GetValue(StatName.EnemySlowBonus), ModificationType.PercentMul, target));

        var controller = monster.Require<EnemyController>();
        (controller.MonsterData, controller.LevelData, controller.SpawnAtkScale) = (this, levelData, spawnAtkScale);
        controller.MovementCurve = MovementRhythm.Get(MovementCurve);
        // An interval of 2 with a class scale of 0.8 gives a cooldown of 1.6.
        controller.ActiveSkillCooldown = levelData.AtkInterval * Class.AtkIntervalScale;
    }

    void GiveSkills(SceneObject monster, Unit target)
    {
        var (unit, controller) = (monster.Require<Unit>(), monster.Require<EnemyController>());
        if (BehaviourId != 0)
        {
            // The script drives this monster, so the controller's own walking and attacking must
            // not run beside it.
            controller.Enabled = false;
            var behaviour = monster.Require<MonsterBehaviourController>();
            behaviour.Model = unit.Model;
            behaviour.SetBehaviour(BehaviourId);
        }
        else
        {
            controller.MoveTo = target;
            var attack = Database.AllSkills[ActiveSkillId].CreateSkill(new(unit, null, null, HasUpdate: false));
            // A skill without a projectile is shot from the controller's virtual melee projectile,
            // the others from the monster itself.
            var hitsAtOnce = attack.Data.ProjectileBehaviour.Equals(NoProjectile, StringComparison.OrdinalIgnoreCase);
            attack.Shooter.Options.Muzzle = hitsAtOnce ? controller.CreateMeleeVirtualProjectile() : monster;
            // Read anew at each call, so a later change of attackRange counts.
            attack.Shooter.Options.RangeGetter = () => unit.attackRange;
            // Muzzle and range are set before the skill is activated.
            attack.DoActivateOrCast();
            controller.ActiveSkill = attack;
        }

        // "12, 15," gives 12 and 15. Ids that no skill has are skipped, but text that isn't a
        // number throws, and CreateInstance then removes the monster.
        foreach (var id in PassiveSkillIds.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
            if (Database.AllSkills.TryGetValue(int.Parse(id, CultureInfo.InvariantCulture), out var passive)) controller.PassiveSkills.Add(passive.CreateSkill(new(unit, null, null, HasUpdate: true)));

        var buffs = monster.Require<MonsterBuffController>();
        // Each monster gets skills of its own from the buffs its team has at this moment, cast on
        // itself.
        foreach (var buff in Globals.MonsterBuffs[unit.team])
        {
            var skill = buff.CreateSkill(new(unit, null, null, HasUpdate: true));
            buffs.ActivatedBuff.Add(skill);
            skill.Execute([unit]);
        }

        // A boss outside a run has no one to show its bar, so it is treated like the others.
        if (HasBossBar && IRunHost.Current is { } run) run.AddBoss(controller);
        else if (monster.Require<Health>().HealthBar is { } bar) bar.AlwaysVisible = false;
    }
}
