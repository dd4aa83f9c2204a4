/*
 * Copies the health of player 1's unit into the bar each frame. Without a unit, or with a maximum
 * of 0, the bar turns transparent and the division is skipped.
 */
namespace Game.Combat;

/// <summary>The hero's life above her head while the player packs.</summary>
public sealed class HeroLife : Component
{
    internal static ProgressBar Build() => new(Tone.Green, 1) { Name = "HeroLife", Rect = new(156, 222, 180, 24), Components = [new HeroLife()] };

    protected override void OnUpdate()
    {
        var bar = (ProgressBar)Object;
        var health = Globals.GetPlayerUnit(1)?.Unit.health;
        bar.Alpha = health is { MaxHP: > 0 } ? 1 : 0;
        if (health is { MaxHP: > 0 }) bar.Value = health.CurrentHP / health.MaxHP;
    }
}
