/*
 * Hands script commands on to the BossRedIntroduction of the running scene. Each command gets it
 * through GetBossRedIntroduction and does nothing when there is none.
 */
using Game.Combat;

namespace Game.DialougeSystem;

/// <summary>Lets Baron Pinch act what he says when he comes by.</summary>
public sealed class NarractiveBossRed : Component
{
    /// <summary>
    /// Kept from the last search. This component outlives the scenes, so Exists has to sort out one
    /// that is gone before it is used again.
    /// </summary>
    BossRedIntroduction? _bossRedIntroduction;

    /// <summary>Null where he isn't: then he only talks.</summary>
    public BossRedIntroduction? GetBossRedIntroduction() => _bossRedIntroduction.Exists() ? _bossRedIntroduction : _bossRedIntroduction = Scenes.Find<BossRedIntroduction>();

    [DialogueCommand("aggressive")]
    public void TriggerAggressive() => GetBossRedIntroduction()?.PlayAggressive();

    [DialogueCommand("summon_weapon")]
    public void TriggerSummonWeapon() => GetBossRedIntroduction()?.PlaySummonWeapon();

    [DialogueCommand("attack")]
    public void TriggerAttack() => GetBossRedIntroduction()?.PlayAttack();

    [DialogueCommand("backidle")]
    public void PlayBackToIdle() => GetBossRedIntroduction()?.PlayBackToIdle();

    [DialogueCommand("bubble_active")]
    public void SetBubbleActive(bool value) => GetBossRedIntroduction()?.ShowBubble(value);
}
