/*
 * Hides a gear's picture when its skill throws it, and shows it again later. SetThrowing
 * subscribes to the skill, each successful execution starts ShowAgain, and Reset breaks that off
 * and brings the picture back at full size.
 */
namespace Game.Combat;

/// <summary>What has thrown itself is not there until it is nearly time for the next throw.</summary>
public sealed class OrbitingThrowing : Component
{
    const float ShowsBefore = .4f, GrowDuration = .2f;

    IDisposable? _throwingDispose;
    Vector2 _rendererInitialScale = Vector2.One;
    Work? _showing;

    /// <summary>What is seen of it.</summary>
    public required SceneObject Renderer { get; init; }

    /// <param name="gear">None: it doesn't throw itself.</param>
    public void SetThrowing(Gear? gear)
    {
        _throwingDispose?.Dispose();
        _throwingDispose = null;
        if (gear?.ActiveSkill is not { } skill) return;
        // Before the scale is read, or a picture still growing would pass on too small a size.
        Reset();
        _rendererInitialScale = Renderer.Scale;
        _throwingDispose = skill.OnExecute.Subscribe(DoThrow);
    }

    public void Reset()
    {
        // _showing stays set after its work has ended, so this also runs then, and does no harm.
        if (_showing is not null) Renderer.Scale = _rendererInitialScale;
        _showing?.Stop();
        _showing = null;
        Tween.Kill(Renderer);
        Renderer.Active = true;
    }

    public void DoThrow(SkillExecuteData data)
    {
        if (!data.Success) return;
        _showing?.Stop();
        _showing = RunWhileActive(() => ShowAgain(data.Skill));
    }

    /// <summary>
    /// Hiding cut off half-way would leave the picture gone when the gear is active again. The
    /// subscription stays until destruction.
    /// </summary>
    protected override void OnDisable() => Reset();
    protected override void OnDestroy() => _throwingDispose?.Dispose();

    async Task ShowAgain(SimpleSkill skill)
    {
        // Only the picture's object goes inactive, not the one this component sits on, so the
        // waiting goes on.
        Renderer.Active = false;
        if (skill.Data.ProjectileBehaviour == "Boomerang")
        {
            // It comes home by itself.
            await Frame.Next();
            // A frame later, as a count of 0 at the moment of the throw would end the wait at
            // once. A skill that is gone ends it too.
            await Frame.Until(() => !skill.Exists() || skill.GetActiveProjectileCount() == 0);
            Renderer.Active = true;
            return;
        }
        await Frame.Until(() => !skill.Exists() || skill.RemainTime < ShowsBefore);
        Renderer.Active = true;
        Renderer.Scale = Vector2.Zero;
        // Never grows longer than the time left: .39 gives .2, .1 gives .1, and a vanished skill
        // 0.
        await Tween.Scale(Renderer, _rendererInitialScale, MathF.Min(GrowDuration, skill.Exists() ? skill.RemainTime : 0)).Ease(Ease.OutBack);
    }
}
