/*
 * Checks conversations from the event that starts them to the view that shows them. AtHome boots a
 * headless game up to the home scene, where the manager lives, and the tests then raise events or
 * run scripts on it. They look at the runner, which holds the current conversation, and at the
 * log, which has to stay empty. The last test reads a script as plain text and needs no game.
 */
using Game.DialougeSystem;
using Mislaid.Shots;

namespace Game.Tests.Narrative;

public class DialogueTests
{
    static DialogueManager Manager => DialogueManager.Instance!;

    [Fact]
    public void Each_moment_finds_those_who_have_something_to_say()
    {
        using var game = AtHome();
        // As the run tells it: chapters by their id and waves from 1, but a fall by the chapter's number and its wave from 0.
        Assert.Equal([3], Heard("WaveStarted;2;4", Wave(2, 3), Wave(3, 4), Wave(2, 4)));
        Assert.Equal([2], Heard("waveended;2;4", it => it.InvokeWaveEnded(2, 3), it => it.InvokeWaveEnded(2, 4)));
        // A boss event carries no place of its own; it takes that of the wave started last. The
        // fourth event is silent because wave 6 has begun.
        Assert.Equal([2], Heard("bossintro;1;5", Wave(1, 5), static it => it.InvokeBossIntro(), Wave(1, 6), static it => it.InvokeBossIntro()));
        Assert.Equal([2], Heard("bossdefeated;1;5", Wave(1, 5), static it => it.InvokeBossDefeated()));
        // -1 stands for any skill and the last number is how often it may be heard, so the third
        // cast is silent.
        Assert.Equal([2, 3], Heard("skillcasted;3;5;-1;2", Wave(3, 5), Cast(1), Cast(2), Cast(3)));
        // Without that number a skill is heard once in a wave: the second cast of 7 is silent, and
        // the same wave started anew lets it speak again.
        Assert.Equal([3, 6], Heard("skillcasted;3;5;7", Wave(3, 5), Cast(8), Cast(7), Cast(7), Wave(3, 5), Cast(7)));
        Assert.Equal([2], Heard("reviveavailable;-1;-1;1", static it => it.InvokeReviveAvailable(9, 0, 0), static it => it.InvokeReviveAvailable(9, 0, 1)));
        // A place that is no number, an unknown moment and a chance of 0 all stay silent, and none
        // of them may log an error.
        Assert.Empty(Heard("wavestarted;one", Wave(0, 0)));
        Assert.Empty(Heard("earthquake", Wave(0, 0)));
        Assert.Empty(HeardWith(0, "wavestarted", [Wave(0, 0)]));
        Assert.Empty(game.Errors);

        static Action<DialogueManager> Wave(int chapter, int wave) => it => it.InvokeWaveStarted(chapter, wave);
        static Action<DialogueManager> Cast(int skill) => it => it.InvokeSkillCasted(null, skill);

        IEnumerable<int> Heard(string moment, params Action<DialogueManager>[] events) => HeardWith(1, moment, events);

        // Which of the events let somebody talk, from 1.
        List<int> HeardWith(float chance, string moment, Action<DialogueManager>[] events)
        {
            List<int> heard = [];
            // Replaces the whole table, so one row at a time is under test.
            DialogueManager.SetDialogueDatas([new() { DialogueScriptName = "Woods", LocationData = moment, Chances = chance, UIPosition = "CenterLow" }]);
            for (var i = 0; i < events.Length; i++)
            {
                events[i](Manager);
                game.Step(4);
                if (Manager.Runner.Conversation is not null) heard.Add(i + 1);
                // Stopped after every event; a conversation still running would be counted for the
                // next event too.
                Manager.Runner.Stop();
            }
            return heard;
        }
    }

    /// <summary>
    /// The seconds are an upper bound for each way to end: a script that doesn't exist is over at
    /// once, a skip takes up to 1, leaving the scene up to 3, and the rest run out by themselves.
    /// </summary>
    [Theory]
    [InlineData("nobody wrote this", "", .1)]
    [InlineData("_HonkIntro", "skip", 1)]
    [InlineData("_HonkIntro", "", 20)]
    [InlineData("_HonkIntro", "leave", 3)]
    [InlineData("RedBossIntro", "", 30)]
    public void A_conversation_never_holds_up_the_game(string script, string how, double seconds)
    {
        using var game = AtHome();
        var talk = Manager.RunDialogue(script, "Center");
        game.Wait(.5);
        if (how == "skip") game.Tap("Skip");
        if (how == "leave") Assert.True(AdditiveSceneLoader.LoadScene("Home", LoadingSceneSettings.Default));
        Assert.True(game.WaitUntil(() => talk.IsCompleted, seconds));
        // However it ends, the time must run at full scale again and no conversation may remain,
        // or the game would stand still.
        Assert.Equal((1, null), (Time.Scale, Manager.Runner.Conversation));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Scripts_say_who_talks_and_how_fast()
    {
        using var game = AtHome();
        Manager.RunDialogue(new RunOptions("_HonkIntro", "center"));
        var (view, who, line) = (Manager.Object.GetInChildren<NarractiveConversation>()!, Manager.UIPositions[1].CharacterUis, Manager.UIPositions[1].LineView);
        Assert.Same(line, Manager.Runner.LineView);
        // The first one comes into play by the script, the second always listens.
        view.SetTalker(1);
        Assert.Equal([CharacterState.None, CharacterState.Listener], who.Select(it => it.CurrentState));
        view.SetType(2);
        view.SetTalker(1);
        Assert.Equal([CharacterState.Active, CharacterState.Listener], who.Select(it => it.CurrentState));
        view.SetTextSpeed(.25f);
        Assert.Equal(12, line.LettersPerSecond); // of 12.5
        view.SetTextSpeed(0);
        // A speed of 0 is raised to one letter a second, so a line still comes to its end.
        Assert.Equal(1, line.LettersPerSecond);
        Manager.RunDialogue(new RunOptions("_HonkIntro", "nowhere"));
        // An unknown position keeps the view used last, and a new dialogue drops the speed that
        // the one before had set.
        Assert.Equal((line, LinePresenter.UsualSpeed), (Manager.Runner.LineView, line.LettersPerSecond));
    }

    [Fact]
    public void A_script_loses_only_the_lines_that_make_no_sense()
    {
        List<int> faults = [];
        var script = new DialogueProject("say too early\n[A]\n# a note\nset_name 2 Madame Honk\nset_active two true\nsing\nsay TALK/Hello $dungeon_id\n[A]", (line, _) => faults.Add(line));
        Assert.Equal([1, 5, 6, 8], faults);
        var steps = script.Find("A")!;
        Assert.Equal([2, "Madame Honk"], steps[0].Arguments);
        Assert.Equal(("TALK/Hello", "$dungeon_id"), (steps[1].Text, steps[1].Variables.Single()));
    }

    /// <summary>
    /// The caller owns the game and has to dispose of it. Waiting comes first, since the manager
    /// and the player are there only after loading.
    /// </summary>
    static HeadlessGame AtHome()
    {
        var game = new HeadlessGame(halfArt: true);
        Assert.True(game.WaitUntil(() => Globals.IsHomeNow() && !LoadingScreen.Visible));
        Globals.PlayerAlive = true;
        return game;
    }
}
