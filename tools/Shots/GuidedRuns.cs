using System.Numerics;
using Game;
using Game.Combat;
using Game.Data;
using Toybox;

namespace Mislaid.Shots;

/// <summary>
/// The chapters that teach, played by pupils who obey the hand, ignore it, fight it, or do all of that. Whatever they have
/// done, each comes into the next fight as soon as they want to, and finds everything in its place there.
/// </summary>
public sealed class GuidedRuns(HeadlessGame game)
{
    enum Mood { Obeys, Ignores, Fights, Changes }

    const int Chapters = 4;
    // Seconds: a pupil's mischief before a fight, and what the way into it may take then.
    const double Mischief = 30, Patience = 60;

    // From which wave to which the lessons of a chapter are given, from 1.
    static readonly (int First, int Last)[] Lessons = [(1, 4), (2, 3), (4, 5), (1, 1)];

    readonly RunHands _hands = new(game);
    readonly Pupil _pupil = new(game);

    /// <param name="first">The number of the first run. Each number is always the same chapter, played in the same way.</param>
    public void Play(int count, int first = 0)
    {
        var wasSilent = FTUECanvasManager.IsSilent;
        FTUECanvasManager.IsSilent = false;
        try
        {
            for (var number = first; number < first + count; number++)
            {
                var errors = game.Errors.Count;
                try { Play(number); }
                catch (ScriptException error) { throw new ScriptException($"Guided run {number}, wave {Globals.Wave + 1}: {error.Message}"); }
                if (game.Errors.Count > errors) throw new ScriptException($"Guided run {number}: {game.Errors[errors]}");
                if (number % 50 == 49) Console.WriteLine($"{number + 1 - first} runs");
            }
        }
        finally { FTUECanvasManager.IsSilent = wasSilent; }
    }

    void Play(int number)
    {
        var chance = new Random(number);
        var (chapter, mood) = (number % Chapters + 1, (Mood)(number / Chapters % 4));
        var (wave, last) = Lessons[chapter - 1];
        // The third chapter has a lesson in its first fight, too.
        if (chapter == 3 && chance.Next(2) == 0) (wave, last) = (1, 2);
        CombatSaveManager.ClearSave();
        _hands.Begin(chapter, wave);
        for (; wave <= last; wave++)
        {
            var end = Time.Now + (mood == Mood.Obeys ? 4 * Mischief : chance.NextDouble() * Mischief);
            while (Time.Now < end && !IsFighting && Globals.IsGameplayNow()) Act(mood == Mood.Changes ? (Mood)chance.Next(3) : mood, chance);
            // Who taps everywhere finds the way home as well.
            if (!Globals.IsGameplayNow()) return;
            GoOn();
            // What stands round the Bag comes back behind its lid.
            game.WaitUntil(static () => WorldUI.Instance is { Lid.Opacity: 1 }, Patience);
            CheckTable();
            game.Wait(chance.NextDouble() * 12);
            if (wave < last) EndFight();
        }
    }

    static bool IsFighting => Globals.GamePhase == GamePhase.Fight;

    void Act(Mood mood, Random chance)
    {
        if (mood == Mood.Obeys)
        {
            if (!_pupil.Obey()) game.Wait(.2);
            return;
        }
        if (mood == Mood.Ignores)
        {
            if (CounterDropArea.Instance?.GetAllGears() is [var gear, ..] && chance.Next(3) == 0) _hands.Drag(gear, new(chance.Next(-4, 5), chance.Next(-3, 4)));
            else if (RunHands.Traits is [.., var trait]) _hands.Take(trait);
            else game.Wait(chance.NextDouble() * 4);
            return;
        }
        switch (chance.Next(9))
        {
            case 0: game.Key("Escape"); break;
            case 1: Touch("SkipLesson"); break;
            case 2: Touch("Battle"); break;
            case 3: Touch("Reroll"); break;
            case 4: Touch("Buy"); break;
            // The window loses the focus with something in the hand.
            case 5 when Gear.AllGears is { Count: > 0 } gears:
                game.Hold(Place(gears[chance.Next(gears.Count)]), new(chance.Next(1080), chance.Next(1920)));
                game.Engine.Input.LetGo();
                game.Wait(.3);
                break;
            case 6 or 7 when Gear.AllGears is { Count: > 0 } gears:
                game.Drag(Place(gears[chance.Next(gears.Count)]), new(chance.Next(1080), chance.Next(600, 1900)));
                break;
            default: game.Tap(chance.Next(1080), chance.Next(1920)); break;
        }
        game.Wait(chance.NextDouble());
    }

    /// <summary>Does what anybody does who wants to fight.</summary>
    void GoOn()
    {
        for (var end = Time.UnscaledNow + Patience; !IsFighting;)
        {
            if (Time.UnscaledNow > end) throw new ScriptException("there is no way into the fight");
            if (_hands.SayYes()) game.Wait(.5);
            else if (RunHands.IsPopupOpen) _hands.ClosePopups();
            else if (RunHands.Traits is [var trait, ..]) _hands.Take(trait);
            else if (Globals.GetBag(1) is { ContentDropArea.Gears.Count: 0 } && CounterDropArea.Instance!.GetAllGears().Count > 0) new RunPlayer(game).Pack();
            else if (!Touch("Battle") && !Touch("RecycleAndBattle")) game.Wait(.5);
            game.Wait(.3);
        }
    }

    bool Touch(string name)
    {
        if (Scenes.FindObject(o => o is Button && o.Name == name) is not UiObject button) return false;
        _hands.Tap(button);
        return true;
    }

    Vector2 Place(Gear gear)
    {
        var canvas = Camera.Main!.WorldToCanvas(gear.Object.WorldPosition);
        return new(canvas.X, game.Engine.Screen.Height - canvas.Y);
    }

    /// <summary>Nothing that a lesson took away is missing.</summary>
    public void CheckTable()
    {
        game.Step(3);
        var (world, chest, bag) = (WorldUI.Instance!, Scenes.Find<RewardPhase>(includeInactive: true)!.GearChest, Globals.GetBag(1)!.ContentDropArea);
        foreach (var part in (ReadOnlySpan<SceneObject?>)[world.StartButton, world.RerollBtn, world.BuySlotBtnContent, world.GoldBar, world.PauseButton, world.SpeedUpButton, world.BenchSlot, world.Recycle])
            if (part is not { Active: true }) throw new ScriptException($"{part?.Path} is still hidden");
        if (chest.DontShowButton || bag.OnlyMerge || CounterDropArea.Instance!.LockMerge || Globals.OverrideTakeAllBuffCost is not null) throw new ScriptException("a lesson still rules the table");
        if (world.Object.GetAllInChildren<NewSlot>(includeInactive: true).Any(static piece => piece.Object.Find("Patch") is { Active: false })) throw new ScriptException("locked cells are still hidden");
    }

    void EndFight()
    {
        var wave = Globals.Wave;
        if (!game.WaitUntil(() =>
        {
            if (FightPhase.Instance is { InCombat: true }) Globals.NextCombatWave();
            return Globals.Wave > wave;
        }, Patience)) throw new ScriptException("the fight doesn't end");
    }
}
