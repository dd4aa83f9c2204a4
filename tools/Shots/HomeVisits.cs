using Game;
using Game.Combat;
using Game.Data;
using Toybox;

namespace Mislaid.Shots;

/// <summary>A player who wins one chapter after the other and comes home in between: tells what each visit puts before them.</summary>
public sealed class HomeVisits(HeadlessGame game)
{
    // Whoever reads nothing new for so long is left in peace.
    const double Quiet = 6, Patience = 60;
    const int Endless = 40, Stubborn = 10;

    readonly RunHands _hands = new(game);
    string? _folder;
    int _pictures;
    double _calmAfter;

    /// <param name="count">None only meets what stands before the player now.</param>
    /// <param name="folder">Gets a picture of everything that is met, and of the calm home.</param>
    public void Play(int count, string? folder = null)
    {
        _folder = folder;
        if (count == 0) Tell("Now", MeetNews());
        foreach (var (chapter, news) in WinChapters(count)) Tell($"After chapter {chapter}", news);

        void Tell(string when, List<string> news)
        {
            Console.WriteLine($"{when}: {news.Count} in {_calmAfter:0} s ({string.Join(", ", news)}); badges: {string.Join(", ", LitBadges())}");
            Picture("calm");
        }
    }

    public IEnumerable<(int Chapter, List<string> News)> WinChapters(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var chapter = Math.Min(Globals.PlayerInfo.GetMainCampaignProgress(), Database.AllCampaigns.Count);
            Win(chapter);
            yield return (chapter, MeetNews());
        }
    }

    /// <summary>Closes whatever stands before the player until the home is calm. Lists it.</summary>
    public List<string> MeetNews()
    {
        var met = new List<string>();
        object? last = null;
        var tries = 0;
        var start = game.Engine.Clock.UnscaledNow;
        _calmAfter = 0;
        while (game.WaitUntil(static () => Front() is not null, Quiet))
        {
            var (thing, name) = Front()!.Value;
            if (thing != last)
            {
                met.Add(name);
                tries = 0;
            }
            if (++tries > Stubborn) throw new ScriptException($"{name} stays open");
            if (met.Count > Endless) throw new ScriptException($"The home never gets calm: {string.Join(", ", met)}");
            last = thing;
            game.Wait(1.5);
            if (tries == 1) Picture(name);
            if (thing is FTUECanvasManager guide) guide.Skip();
            else if (tries % 2 == 1) game.Key("Escape");
            else game.Tap(540, 1700);
            game.Wait(.5);
            _calmAfter = game.Engine.Clock.UnscaledNow - start;
        }
        return met;
    }

    /// <summary>What asks for a tap at home, by the names of their buttons.</summary>
    public static IEnumerable<string> LitBadges() => Sight.Shown().OfType<Badge>()
        .Where(static badge => badge is { Calm: false, Text: not "" }).Select(static badge => badge.Parent!.Name);

    void Picture(string name)
    {
        if (_folder is not null) game.Save(Path.Combine(_folder, $"{Globals.PlayerInfo.GetMainCampaignProgress() - 1}-{++_pictures:00}-{name}.png"));
    }

    /// <summary>What stands before the player at home.</summary>
    public static (object Thing, string Name)? Front()
    {
        if (Scenes.Persistent.Root.Children.FirstOrDefault(static o => o.Name == "Service") is { } question) return (question, question.Name);
        if (FTUECanvasManager.Instance is { IsTeaching: true } guide) return (guide, "a tour");
        if (UnlockPopup.Instance?.Object.Children.FirstOrDefault() is { } news) return (news, news.Name);
        if (UINagivator.Instance is not { } navigator) return null;
        if (navigator.ModalContainer.Modals.LastOrDefault() is { } modal) return (modal, modal.Name);
        if (navigator.PageContainers.SelectMany(static layer => layer.Pages).LastOrDefault() is { } page) return (page, page.Name);
        return null;
    }

    void Win(int chapter)
    {
        FTUECanvasManager.IsSilent = true;
        if (!Globals.IsGameplayNow()) _hands.Begin(chapter);
        Frame.Run(Globals.CheatInstantWin);
        if (!game.WaitUntil(static () => RunHands.IsOver, Patience)) throw new ScriptException($"Chapter {chapter} isn't won");
        game.Wait(5);
        FTUECanvasManager.IsSilent = false;
        Scenes.Find<VictoryPhase>()!.GoHome();
        if (!game.WaitUntil(static () => Globals.IsHomeNow() && !LoadingScreen.Visible, Patience)) throw new ScriptException("The way home is blocked");
    }
}
