/*
 * Each update runs the cooldown down, claims the portal and then either hands over to a blow or to
 * waiting, or takes one step along X. The step follows MovementCurve, read at a timer that
 * outlasts leaving and entering the state.
 */
namespace Game.Combat;

/// <summary>Walks along the lane in the rhythm of its kind.</summary>
public sealed class EnemyMovingState : EnemyState
{
    float _stepTimer;

    public override void EnterState() => Controller.Unit.Model?.PlayMoveAnimation();

    public override void UpdateState(float delta)
    {
        Controller.SkillCooldownTime -= delta;
        Controller.CheckLastStandByPortal();
        if (Controller.Reached()) Controller.TransitionTo(Controller.SkillCooldownTime <= 0 ? Controller.AttackState : Controller.IdleState);
        else TickMovement(delta);
    }

    void TickMovement(float delta)
    {
        if (!Controller.Unit.health.IsAlive() || !Controller.MoveTo.Exists() || !Controller.MoveTo.health.IsAlive() || !Controller.MoveTo.Visible || Controller.Unit.Model?.IsMoving() == false) return;
        var speed = Controller.MoveSpeedStat.Value * Controller.Unit.TimeScale;
        // Advances by distance, not by time: at speed 2 a curve of length 1 is through in half a
        // second, and at speed 0 it stands still.
        _stepTimer += speed * delta;
        var rhythm = Controller.MovementCurve;
        var step = speed * (rhythm.At(_stepTimer) * Controller.MonsterData.Speed) / Controller.MonsterData.Class.StepSpeedScale * delta;
        if (_stepTimer >= rhythm.Length) _stepTimer = 0;
        var (at, to) = (Controller.Object.WorldPosition, Controller.MoveTo.Object.WorldPosition.X);
        // Never steps past the target's X; Y stays, so it keeps its lane.
        Controller.Object.WorldPosition = at with { X = MathF.Abs(to - at.X) <= step ? to : at.X + MathF.Sign(to - at.X) * step };
    }
}
