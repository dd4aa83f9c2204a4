/*
 * Runs the guided first chapter as one chain of awaits: FTUE_InGame_1 starts it, and each step
 * gives its lesson through Teach, sees the fight through and awaits the next step. What a lesson
 * hides or locks goes into _withheld together with the way to undo it, and EndLesson gives it
 * back. The lessons before the fights finish in SendToBattle, which doesn't return: the
 * StartBattle action stops them from outside, in OnAction. Skip stops only the lesson, so the
 * chain around it goes on to the fight.
 */
using Game.Combat;

namespace Game;

// The first chapter is a lesson before each of its four fights.
public sealed partial class FTUECanvasManager
{
    const int Socks = 41;
    const float StarsCome = .6f;

    /// <summary>Leads through the whole run.</summary>
    public void FTUE_InGame_1()
    {
        // OnDestroy clears this; skipping a lesson leaves it set.
        IsTutorial = true;
        Run(async () =>
        {
            await Teach(PlaceFirstGears);
            Globals.TrackFTUEStep("023_end_bag_1_1");
            await WaitForFight("030_begin_wave_1_1", "031_end_wave_1_1", "040_begin_buff_1_2", "041_end_buff_1_2", TutorialStep.Game_1_5);
            await FTUE_InGame1_2();
        });
    }

    async Task FTUE_InGame1_2()
    {
        await Teach(MergeAndReroll);
        Globals.TrackFTUEStep("054_end_bag_1_2");
        Globals.PlayerInfo.SetFTUECompleted(PlayerInfo.KEY_INGAME_1);
        await WaitForFight("060_begin_wave_1_2", "061_end_wave_1_2", "070_begin_buff_1_3", "071_end_buff_1_3");
        await FTUE_InGame1_3();
    }

    async Task FTUE_InGame1_3()
    {
        await Teach(BuyFirstCell);
        Globals.TrackFTUEStep("082_end_bag_1_3");
        await WaitForFight("090_begin_wave_1_3", "091_end_wave_1_3", "100_begin_buff_1_4", "101_end_buff_1_4");
        await FTUE_InGame1_4();
    }

    /// <summary>
    /// The chain ends here. Only the combat is awaited, because WaitForFight would go on to wait
    /// for buffs.
    /// </summary>
    async Task FTUE_InGame1_4()
    {
        await Teach(MergeInTheBag);
        Globals.TrackFTUEStep("114_end_bag_1_4");
        Globals.TrackFTUEStep("120_begin_wave_1_4");
        await WaitForCombatEnd();
        Globals.TrackFTUEStep("121_end_wave_1_4");
    }

    /// <summary>
    /// The names are tracked in the order of the parameters, two around the combat and two around
    /// the buffs. With a trait step the choice becomes a lesson of its own, so Teach takes the line
    /// away when the buffs end or the player skips. With None it is only waited for.
    /// </summary>
    async Task WaitForFight(string begins, string ends, string beginsTraits, string endsTraits, TutorialStep traits = TutorialStep.None)
    {
        Globals.TrackFTUEStep(begins);
        await WaitForCombatEnd();
        Globals.TrackFTUEStep(ends);
        RewardPhase.TraitShop.StopShowRerollButton();
        await WaitBuffShown();
        Globals.TrackFTUEStep(beginsTraits);
        if (traits == TutorialStep.None) await WaitBuffEnd();
        else await Teach(async () =>
        {
            Say(traits);
            await WaitBuffEnd();
        });
        Globals.TrackFTUEStep(endsTraits);
    }

    // ---- wave by wave ----

    async Task PlaceFirstGears()
    {
        HideButtons(World.GoldBar, World.PauseButton, World.SpeedUpButton, World.BenchSlot, World.Recycle);
        HideAroundBag(World.BagUi.Find("HeroLife"));
        // The locked cells are looked for only once the bag is ready, while the buttons are hidden
        // before the first wait.
        await Frame.Until(static () => Globals.GetBag(1) is { Ready: true });
        HideLockedCells();
        await WaitForEndOfWave();
        Globals.TrackFTUEStep("020_begin_bag_1_1");
        await Tell(TutorialStep.Game_1_1_1);
        Say(TutorialStep.Game_1_2);
        if (Shelf.GetAllGears() is [var first, ..])
        {
            Hand.Pull(() => FindAim(first));
            // An empty shelf counts as well, or a gear placed without a drag being noticed would
            // hold up the lesson.
            await Frame.Until(static () => Gear.DraggingGear is not null || IsShelfClear);
            Globals.TrackFTUEStep("021_placing_gears");
        }
        await EmptyShelf();
        Globals.TrackFTUEStep("022_allgear_placed");
        await SendToBattle(TutorialStep.Game_1_4);
    }

    async Task MergeAndReroll()
    {
        HideButtons();
        HideLockedCells();
        Globals.TrackFTUEStep("050_begin_bag_1_2");
        await WaitForEndOfWave();
        await Tell(TutorialStep.Game_2_0_1);
        // Looks for the first gear on the shelf that can merge with one in the bag. If there is
        // none, FirstOrDefault gives a pair of nulls, the pattern fails on Twin, and the merge
        // isn't taught.
        if (Shelf.GetAllGears().Select(static gear => (gear, Twin: Content.Gears.Find(gear.CanMerged))).FirstOrDefault(static pair => pair.Twin is not null) is { Twin: { } twin, gear: var gear })
        {
            Say(TutorialStep.Game_2_1);
            await WaitUntil2ItemsMerged(gear, twin, isDragging => SetTextBox(isDragging ? TutorialStep.Game_2_2 : TutorialStep.Game_2_1));
            Globals.TrackFTUEStep("051_merge_gear");
        }
        // The merge may have taken the last gear from the shelf, and then there is nothing left to
        // place.
        if (!IsShelfClear)
        {
            await Tell(TutorialStep.Game_2_3_1_0);
            Say(TutorialStep.Game_2_3_1);
            await EmptyShelf();
        }
        // When the player can't pay, all that follows from a reroll is left out and the lesson
        // goes straight to the battle.
        if (await Reroll(TutorialStep.Game_2_4, "052_reroll", "053_reroll_end"))
        {
            await Tell(TutorialStep.Game_2_5);
            if (FindSameIdGears() is [var first, var second, ..])
            {
                Say(TutorialStep.Game_2_5_1);
                await WaitUntil2ItemsMerged(first, second);
            }
            SetTextBox(TutorialStep.None);
            await WaitForEmptyShelf();
        }
        await SendToBattle(TutorialStep.Game_2_6);
    }

    async Task BuyFirstCell()
    {
        HideButtons();
        Globals.TrackFTUEStep("080_begin_bag_1_3");
        await WaitForEndOfWave();
        await Tell(TutorialStep.Game_3_2_0);
        World.ActiveBuyButton(true);
        // The cells are counted before the purchase, so that one more than this shows that it was
        // made.
        var (shop, cells) = (Scenes.Find<BuySlotView>(), Content.GetUnlockedPositions().Count);
        if (shop?.EnoughSlotGold() == true)
        {
            Say(TutorialStep.Game_3_2);
            ShowHandPointHere(World.BuySlotBtn!.Find("Content"));
            // Running out of gold ends the wait too, since a player who can't buy any more would
            // otherwise never get on.
            await Frame.Until(() => Content.GetUnlockedPositions().Count > cells || !shop.EnoughSlotGold());
            Hand.Hide();
            Globals.TrackFTUEStep("081_buy_slot");
            await Tell(TutorialStep.Game_3_3);
        }
        // HideButtons took this away, so there is no reroll until the step with the cell is over.
        World.RerollBtn!.Active = true;
        Say(TutorialStep.Game_3_4);
        await WaitForEmptyShelf();
        await SendToBattle(TutorialStep.Game_3_5);
    }

    async Task MergeInTheBag()
    {
        HideButtons();
        Globals.TrackFTUEStep("110_begin_bag_1_4");
        await WaitForEndOfWave();
        await Tell(TutorialStep.Game_4_1_0);
        // Needs one of these on the shelf and one in the bag. If either is missing, the lesson
        // goes on with the buy button.
        if (Shelf.FindGearsWithID(Socks) is [var offered, ..] && Content.Gears.Find(static gear => gear.Id == Socks) is { } worn)
        {
            Say(TutorialStep.Game_4_1);
            // The result is read before the merge, while the offered gear is sure to be there;
            // ShowNeighbours later finds the merged gear by it. All other gears stay locked until
            // unlock is called, or until the lesson gives everything back.
            var (pair, unlock) = (offered.MergeTo, LockAllBut(offered, worn));
            await WaitUntil2ItemsMerged(offered, worn);
            unlock();
            Globals.TrackFTUEStep("111_synergy");
            await Frame.Seconds(StarsCome);
            await ShowNeighbours(pair, TutorialStep.Game_4_2);
        }
        World.ActiveBuyButton(true);
        await WaitForEmptyShelf();
        await Reroll(TutorialStep.Game_4_3, "112_reroll");
        Say(TutorialStep.Game_4_4);
        World.StartButton!.Active = true;
        // The second sword step runs only if the first returns true.
        if (await new GameEpicSwordMergeStep(this).Run()) await new GameLegendSwordMergeStep(this).Run();
        await SendToBattle(TutorialStep.Game_5_0);
    }

    // ---- what they share ----

    /// <summary>The way to the fight, the reroll, what buys cells, and others.</summary>
    void HideButtons(params ReadOnlySpan<SceneObject?> others)
    {
        var chest = RewardPhase.GearChest;
        _withheld.Take(() => chest.DontShowButton = true, () => chest.DontShowButton = false);
        // They are switched on whenever the chest opens.
        foreach (var button in (ReadOnlySpan<SceneObject>)[World.StartButton!, World.RerollBtn!]) _withheld.Take(() => button.Active = false, () => button.Active = true);
        _withheld.Hide(others);
        HideAroundBag(World.BuySlotBtnContent);
    }

    void HideLockedCells()
    {
        foreach (var piece in World.Object.GetAllInChildren<NewSlot>(includeInactive: true)) HideAroundBag(piece.Object.Find("Patch"));
    }

    /// <summary>On the way to battle it waits until the Bag is closed, or it would come only to go.</summary>
    void HideAroundBag(SceneObject? part)
    {
        // A part that is already off isn't taken, or giving back would show something that the
        // lesson never hid. A second call for the same part does nothing for the same reason.
        if (part is not { Active: true }) return;
        _withheld.Take(() => part.Active = false, () =>
        {
            // This is asked when the part is given back, not when it is hidden. OnAction sets the
            // flag before it stops the lesson, so EndLesson already finds it set.
            if (_goesToBattle) Run(async () =>
            {
                await Frame.Until(() => World.Lid.Opacity == 1);
                part.Active = true;
            });
            else part.Active = true;
        });
    }

    /// <summary>Whom it helps, until the player taps.</summary>
    async Task ShowNeighbours(GearData? helper, TutorialStep line)
    {
        if (Content.Gears.Find(found => found.GearData == helper) is not { } gear) return;
        // Passed as a function, because FollowLight asks for the bounds again on every update
        // while the highlighter is active. They are widened by the size of a bag cell to take in
        // what lies around the gear.
        Highlight(() => [BoundsOf(gear.Object)?.Grow(gear.BagCell * Camera.CanvasUnits)]);
        await Explain(line);
        ObjHighlighter.Hide();
    }

    /// <summary>Only the two can be taken, and only dropped on each other or on free cells.</summary>
    Action LockAllBut(Gear first, Gear second)
    {
        // The list is fixed here, so unlocking reaches the same gears that were locked. Some may
        // be gone by then, hence the check with Exists.
        var (content, others) = (Content, Gear.AllGears.Where(gear => gear != first && gear != second).ToArray());
        return _withheld.Take(() => Lock(true), () => Lock(false));

        void Lock(bool isLocked)
        {
            content.OnlyMerge = isLocked;
            foreach (var gear in others)
                if (gear.Exists()) gear.SetInteractable(!isLocked);
        }
    }

    /// <returns>False when the player can't pay it.</returns>
    async Task<bool> Reroll(TutorialStep step, string begins, string? ends = null)
    {
        var chest = RewardPhase.GearChest;
        bool CanPay() => chest.FreeReroll > 0 || Globals.PlayerInfo.CombatGold.Value >= chest.RerollPrice;
        if (!CanPay()) return false;
        Say(step);
        Globals.TrackFTUEStep(begins);
        World.RerollBtn!.Active = true;
        ShowHandPointHere(World.RerollBtn);
        var count = chest.RerollCount;
        // Compares with the count from before, so any further reroll ends the wait. So does losing
        // the means to pay, and the method returns true then as well.
        await Frame.Until(() => chest.RerollCount > count || !CanPay());
        Hand.Hide();
        SetTextBox(TutorialStep.None);
        if (ends is not null) Globals.TrackFTUEStep(ends);
        await Frame.Seconds(1);
        return true;
    }

    /// <summary>The button doesn't begin the fight, unless the player insists.</summary>
    /// <returns>Makes it begin fights again.</returns>
    public Action TakeOverStart(Action onTap)
    {
        var (button, taps) = (((AskingButton)World.StartButton!).Plain, 0);
        // Must be read before Answer takes its place, or Answer would end up calling itself.
        var kept = button.OnClick;
        return _withheld.Take(() => button.OnClick = Answer, () => button.OnClick = kept);

        void Answer()
        {
            // With Insists at 3, the first and second tap call onTap. The third skips the lesson
            // and passes the tap on to the kept handler.
            if (++taps < Insists) onTap();
            else
            {
                Skip();
                kept?.Invoke();
            }
        }
    }

    /// <summary>Nothing merges on the shelf meanwhile.</summary>
    public Action LockShelf()
    {
        var shelf = Shelf;
        return _withheld.Take(() => shelf.LockMerge = true, () => shelf.LockMerge = false);
    }

    /// <summary>Points at the button until the fight begins, which ends the lesson.</summary>
    public async Task SendToBattle(TutorialStep step)
    {
        World.StartButton!.Active = true;
        // Has no exit of its own. If gears come back to the shelf, the hand goes away until it is
        // empty again, and then the line and the hand return. Code after a call to this method
        // doesn't run.
        while (true)
        {
            Say(step);
            ShowHandPointHere(World.StartButton);
            await Frame.Until(static () => !IsShelfClear);
            Hand.Hide();
            await WaitForEmptyShelf();
        }
    }
}
