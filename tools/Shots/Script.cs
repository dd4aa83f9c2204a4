/*
 * Runs small text scripts against a HeadlessGame. The public Play cuts the text into steps and
 * each step into a verb and the rest, and the private Play picks the deed by the verb, doing it on
 * the game or handing it to a helper such as RunHands or RunPlayer. Pair, Number and Answer read
 * the arguments and throw a ScriptException that quotes the step when they can't. Steps share
 * nothing but the game, so each one finds it as the step before left it.
 */
using System.Globalization;
using System.Numerics;
using Game;
using Game.Data;
using Mislaid.Desktop.Services;
using Toybox;

namespace Mislaid.Shots;

/// <summary>Plays the little language of <c>--help</c>: steps between semicolons or line ends.</summary>
public sealed class Script(HeadlessGame game)
{
    /// <summary>
    /// A constant, so PlayerSteps.Help has to be one too. Nothing ties this list to the switch
    /// below: a new verb must be entered in both.
    /// </summary>
    public const string Help = $"""
          shot FILE.png           draw the screen as it is now
          strip FILE.png X,Y WxH [COUNT]   that part again and again, 33 ms apart, side by side (24 times)
          film FOLDER SECONDS     from now on draw the screen that often, whatever plays; film alone ends it
          wait SECONDS            let the game run
          pace SECONDS            the same, and tell how long its frames take without a graphics card (build with -c Release)
          tap X,Y                 press and release
          tap NAME                the same on an element with this name or text
          press X,Y  release X,Y  the same in two steps
          drag X,Y X,Y            press, move, release
          hold X,Y X,Y            the same without the release
          key NAME                Escape, Return, Space, A, 1, Left ...
          type TEXT
          size WIDTHxHEIGHT       the window from now on, in pixels (1080x1920)
          scene NAME              leave all scenes and open this one
          load NAME               change to this scene through the loading screen
          screen NAME             open a screen by name (Page_Shop), over the active scene if that has screens
          scenes                  list the loaded scenes with their objects
          later HOURS             so much later by the calendar; -24 is yesterday
          language CODE           what the player picks in the settings: de, fr, es, pt-BR, ja, zh-CN
          adverts ANSWER          how adverts end from now on: Ask, Yes, No, Refuse, Fail
          store ANSWER            the same for purchases
          network on|off          whether there is one from now on
          player                  tell what the player owns and wears
          player STEP             do what a screen does when its button is tapped:
        {PlayerSteps.Help}
          run CHAPTER [WAVE]      begin a run of this chapter
          dungeon ID [LEVEL]      the same for a level of an event dungeon
          play WAVE               play it until this wave is to be packed, or until it is over
          fight                   pack, and go on as soon as the wave fights
          attacks FILE.png [LEVEL] [SECONDS]   every family of gears attacking, that long from picture to picture
          fights COUNT [FIRST]    fight that often with gears, traits and Keepers by chance, and say what went wrong
          visits COUNT [FOLDER]   win so many chapters (with --new), and list what the home shows after each, with pictures; 0 lists what it shows now
          collect [all]           follow every badge and take what it leads to, until the home is calm; "all" tells each tap
          traits                  play until traits are offered, or the run is over
          battle                  pack what lies on the shelf and go into the fight
          obey [TIMES]            do what the hand of a lesson shows
          lessons COUNT [FIRST]   play the chapters that teach that often, obeying, ignoring and fighting the hand
          save FOLDER             keep the player's files as a profile for --profile
        """;

    /// <summary>
    /// The first step that fails throws, and the steps after it are not played.
    /// </summary>
    public void Play(string script)
    {
        // Semicolons split everywhere, so no argument can contain one, not even the text for
        // "type".
        foreach (var step in script.Split([';', '\n'], StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            // Comes after the split, so a remark ends at a semicolon too: "# first; wait 1" still
            // waits.
            if (step.StartsWith('#')) continue;
            // "tap 10,20" becomes the verb "tap" and the rest "10,20"; a step without a space has
            // an empty rest.
            var space = step.IndexOf(' ');
            Play(step, space < 0 ? step : step[..space], space < 0 ? "" : step[space..].Trim());
        }
    }

    void Play(string step, string verb, string what)
    {
        // The cases are tried from the top, so narrower ones with a condition stand before the
        // general ones of the same verb. A condition that fails lets the step fall through to the
        // error at the end.
        switch (verb)
        {
            case "shot" when what != "": game.Save(what); break;
            case "strip" when what.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var file, var corner, var part, .. var count]:
                var (at, size) = (Pair(step, corner, ','), Pair(step, part, 'x'));
                // Only exactly one further word counts as the number of pictures; otherwise it is
                // 24.
                game.SaveStrip(file, at, size, count is [var times] ? (int)Number(step, times) : 24);
                break;
            case "film" when what.Split(' ') is [var folder, var pause]: game.Film(folder, Number(step, pause)); break;
            // An empty rest splits into one empty part and misses the case above, so it ends the
            // film here.
            case "film" when what == "": game.Film(null, 0); break;
            case "wait": game.Wait(Number(step, what)); break;
            case "pace":
                // Disposed before the next step, so that measuring doesn't go on into it, and
                // printed while it still exists.
                using (var pace = new Pace(game))
                {
                    pace.Run(Number(step, what));
                    Console.WriteLine(pace);
                }
                break;
            // The first character decides: a digit means a place, anything else a name or text. A
            // bare "tap" goes on to the next case, where Pair explains what is missing.
            case "tap" when what != "" && !char.IsAsciiDigit(what[0]): game.Tap(what); break;
            case "tap": Point(step, what, game.Tap); break;
            case "press": Point(step, what, game.Press); break;
            case "release": Point(step, what, game.Release); break;
            case "drag" when what.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var from, var to]: game.Drag(Pair(step, from, ','), Pair(step, to, ',')); break;
            case "hold" when what.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var from, var to]: game.Hold(Pair(step, from, ','), Pair(step, to, ',')); break;
            case "key" when what != "": game.Key(what); break;
            case "type": game.Type(what); break;
            case "size": var window = Pair(step, what, 'x'); game.Resize((int)window.X, (int)window.Y); break;
            case "scene" when Scenes.IsRegistered(what): OpenScene(what); break;
            case "load" when Scenes.IsRegistered(what): AdditiveSceneLoader.LoadScene(what, LoadingSceneSettings.Default); break;
            case "screen" when what != "": game.OpenScreen(what); break;
            case "scenes": ListScenes(); break;
            // The one verb that may go backwards, so the usual lower limit of 0 is lifted.
            case "later": NetworkTime.AddOffset(TimeSpan.FromHours(Number(step, what, least: double.MinValue))); break;
            case "language" when Texts.Languages.Contains(what): Globals.ChangeLanguage(what); break;
            // Replaces only this answer; the one for the store and the other settings stay.
            case "adverts": game.Services.Settings = game.Services.Settings with { Adverts = new(Answer(step, what)) }; break;
            case "store": game.Services.Settings = game.Services.Settings with { Store = new(Answer(step, what)) }; break;
            case "network" when what is "on" or "off": game.IsOnline = what == "on"; break;
            case "player": PlayerSteps.Play(step, what); break;
            // The wave counts from 1 and is 1 when left out.
            case "run" when what.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var chapter, .. var wave]:
                new RunHands(game).Begin((int)Number(step, chapter), wave is [{ } start] ? (int)Number(step, start) : 1);
                break;
            case "dungeon" when what.Split(' ') is [var dungeon, .. var level]: new RunHands(game).BeginDungeon((int)Number(step, dungeon), level.Length > 0 ? (int)Number(step, level[0]) : 1); break;
            case "play": new RunPlayer(game).PlayTo((int)Number(step, what)); break;
            // RunPlayer.Fight would also wait for the end of the wave. GoToBattle returns once it
            // has begun, so the next step can look at the fight.
            case "fight": var player = new RunPlayer(game); player.Pack(); new RunHands(game).GoToBattle(); break;
            // Splitting an empty rest still gives one empty part, which would match as a file
            // name, hence the extra condition.
            case "attacks" when what.Split(' ') is [var sheet, .. var how] && sheet != "": new AttackSheet(game).Save(sheet, how.Length > 0 ? (int)Number(step, how[0]) : 1, how.Length > 1 ? Number(step, how[1]) : .1); break;
            case "fights" when what.Split(' ') is [var often, .. var first]: new RandomFights(game).Play((int)Number(step, often), first is [var number] ? (int)Number(step, number) : 1); break;
            case "visits" when what.Split(' ') is [var chapters, .. var pictures]: new HomeVisits(game).Play((int)Number(step, chapters), pictures.FirstOrDefault()); break;
            case "collect":
                // Without a word the collector gets null and stays silent; with any word it writes
                // to the console.
                var (seconds, taps, left) = new Collector(game).Play(what == "" ? null : Console.WriteLine);
                Console.WriteLine($"Collected in {seconds:0} s with {taps} taps; left: {string.Join(", ", left)}");
                break;
            case "traits": new RunPlayer(game).PlayToTraits(); break;
            case "battle": new RunPlayer(game).Pack(); new RunHands(game).GoToBattle(); break;
            // Unlike "fights", which starts from 1, the first run is 0 when left out.
            case "lessons" when what.Split(' ') is [var runs, .. var from]: new GuidedRuns(game).Play((int)Number(step, runs), from is [var run] ? (int)Number(step, run) : 0); break;
            case "obey": Obey(step, what == "" ? 1 : (int)Number(step, what)); break;
            case "save" when what != "": game.SaveProfile(what); break;
            // Reached by unknown verbs and by known ones whose arguments were refused, such as
            // "network maybe" or a scene that isn't registered.
            default: throw new ScriptException($"Can't do \"{step}\"; see --help");
        }
    }

    /// <summary>
    /// One pupil serves all the times. Obey is asked again until it reports success, and each time
    /// has its own limit of 60, so "obey 3" may wait up to 180.
    /// </summary>
    void Obey(string step, int times)
    {
        var pupil = new Pupil(game);
        for (; times > 0; times--)
            if (!game.WaitUntil(pupil.Obey, 60)) throw new ScriptException($"\"{step}\": nobody shows anything");
    }

    void OpenScene(string name)
    {
        // Goes through a copy, because unloading takes scenes out of the list being walked.
        foreach (var scene in Scenes.Loaded.ToArray()) Scenes.Unload(scene);
        Scenes.Open(name);
        // Lets the new scene live through two frames before the next step looks at it.
        game.Step(2);
    }

    static void ListScenes()
    {
        // The persistent scene is added by hand, as it isn't among the loaded ones.
        foreach (var scene in Scenes.Loaded.Append(Scenes.Persistent)) List(scene.Root, 0);

        // Goes down the tree parent first, two spaces further in at each level, and lists inactive
        // objects too, marked as off.
        static void List(SceneObject at, int depth)
        {
            Console.WriteLine($"{new string(' ', depth * 2)}{at.Name}{(at.Active ? "" : " (off)")}  {string.Join(' ', at.Components.Select(c => c.GetType().Name))}");
            foreach (var child in at.Children) List(child, depth + 1);
        }
    }

    /// <summary>
    /// Shared by tap, press and release, which differ only in the method passed in.
    /// </summary>
    static void Point(string step, string what, Action<float, float> act)
    {
        var at = Pair(step, what, ',');
        act(at.X, at.Y);
    }

    /// <summary>
    /// Needs exactly two parts: "1080x1920" with an x gives (1080, 1920), while "1,2,3" throws. As
    /// both go through Number, negative ones are refused too.
    /// </summary>
    static Vector2 Pair(string step, string text, char between) =>
        text.Split(between) is [var x, var y] ? new((float)Number(step, x), (float)Number(step, y)) : throw new ScriptException($"\"{step}\" needs two numbers with \"{between}\" between them");

    /// <summary>
    /// Upper and lower case don't matter, and the error lists the valid names straight from the
    /// enum.
    /// </summary>
    static ServiceAnswer Answer(string step, string text) =>
        Enum.TryParse<ServiceAnswer>(text, ignoreCase: true, out var answer) ? answer : throw new ScriptException($"\"{step}\" needs one of {string.Join(", ", Enum.GetNames<ServiceAnswer>())}");

    /// <summary>
    /// Reads a point as the decimal sign whatever the language of the machine. Empty text, numbers
    /// below the limit and NaN, which fails each comparison, all end in the same error.
    /// </summary>
    static double Number(string step, string text, double least = 0) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out var number) && number >= least ? number : throw new ScriptException($"\"{text}\" in \"{step}\" is not a number");
}
