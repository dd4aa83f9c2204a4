/*
 * Runs two lessons one after the other, and the second is tried even when the first gives up
 * early. Each one first checks that its wave isn't past, then waits for the right moment, and
 * teaches only if what it wants to show is there. The pointing itself happens inside the manager's
 * Teach, whose callback lasts until the player has acted or the moment is gone.
 */
using Game.Combat;

namespace Game;

/// <summary>The third chapter: a gear that waits for a tap, and later all traits at once, for nothing.</summary>
public sealed class Campaign3Tutorial(FTUECanvasManager manager)
{
    const int TraitWave = 4;
    const double SkillIsReady = 7, PointsFor = 5, ButtonsCome = .3;

    public async Task Run()
    {
        await ShowSkill();
        await TakeAllTraits();
    }

    async Task ShowSkill()
    {
        if (Globals.Wave > 0) return;
        await Frame.Until(static () => FightPhase.Instance is { InCombat: true });
        await Frame.Seconds(SkillIsReady);
        // Needs a first button that has a skill behind it; with no buttons at all the list pattern
        // fails and the lesson is dropped.
        if (Scenes.Find<ActiveSkillUIManager>()?.Buttons is not [var button, ..] || !button.Require<ActiveSkillButton>().Skill.Exists()) return;
        await manager.Teach(async () =>
        {
            manager.ShowHandPointHere(button);
            // The click count is taken before the wait, so that a change in it means a tap.
            // Without one the hand stays for 5 seconds, or until the button is out of sight.
            var (end, taps) = (Time.Now + PointsFor, button.ClickCount);
            await Frame.Until(() => Time.Now > end || !button.ActiveInHierarchy || button.ClickCount != taps);
        });
    }

    async Task TakeAllTraits()
    {
        if (Globals.Wave > TraitWave) return;
        await Frame.Until(static () => Globals.Wave == TraitWave && Globals.GamePhase == GamePhase.Prepare);
        var shop = FTUECanvasManager.RewardPhase.TraitShop;
        // A claim in wave 4 or later means that the choice was already made.
        if (shop.LastClaimWave >= TraitWave) return;
        await FTUECanvasManager.WaitBuffShown();
        await Frame.Until(() => shop.IsFinishAnimation());
        // The shop's own buttons come first.
        await Frame.Seconds(ButtonsCome);
        // The shop may have closed during the waits above.
        if (!shop.Object.Active) return;
        await manager.Teach(async () =>
        {
            manager.OfferAllTraits(shop.RerollView);
            manager.Say(TutorialStep.Buff_SelectAll);
            manager.ShowHandPointHere(shop.RerollView.GetFakeTakeAllButton());
            // One card alone is a choice, too.
            await Frame.Until(() => !shop.Object.Active || shop.LastClaimWave >= TraitWave);
        });
    }
}
