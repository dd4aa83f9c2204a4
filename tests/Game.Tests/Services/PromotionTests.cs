/*
 * Checks the promotion of other apps and the countdown before an interstitial. For the promotion,
 * Server answers the HTTP requests from memory: the service loads the list and its films, a box
 * shows a film, and a click leads to the store. Replies arrive on other threads, so the test steps
 * the game until a condition holds. The countdown test needs only game steps and a TestPublisher.
 */
using System.Net;

namespace Game.Tests.Services;

public class PromotionTests
{
    /// <summary>
    /// One line for each reason to be skipped: an id that isn't a plain file name, a film that
    /// answers 404, and an app that TestPublisher reports as installed. The last line alone may be
    /// shown. Its click address already has a query, so click_id must follow with an ampersand, and
    /// the &amp; in its store id must arrive as %26.
    /// </summary>
    const string Config = """
        {"lines": [
          {"external_id": "../../escape", "creative_type": "video", "creative_url": "https://promo.test/film"},
          {"external_id": "broken", "creative_type": "video", "creative_url": "https://promo.test/gone"},
          {"external_id": "owned", "app_scheme": "here", "creative_type": "video", "creative_url": "https://promo.test/film"},
          {"external_id": "new", "app_title": "New", "creative_type": "video", "creative_url": "https://promo.test/film",
           "impression_url": "file:///etc/hostname", "click_url": "https://promo.test/click?a=1", "app_store_id": "a&b"}
        ]}
        """;

    [Fact]
    public void Only_films_that_are_there_for_apps_that_are_not_show_and_lead_to_the_store()
    {
        using var game = new TestGame();
        var asked = new List<string>();
        // Set before the publisher is made, because its constructor starts BrelvoApp and requests
        // may follow from there.
        BrelvoInternal.NetworkService.HandlerSource = _ => new Server(asked);
        using var publisher = new TestPublisher("https://promo.test/v1");
        var service = CrossPromoService.Instance;
        WaitUntil(game, service.IsAvailable);

        // The home's box finds out by itself.
        var edge = new Column(8);
        PromotionBox.AddTo(edge, 108);
        Scenes.Persistent.Add(new Canvas("Home") { edge });
        game.Step(3);
        Assert.True(((VideoPlayer)Scenes.FindObject(static o => o is VideoPlayer)!).IsPlaying);
        // Removes the home's box so that the second part works with its own player and button.
        edge.Destroy();

        var (box, button, player) = (new UiObject(), new Button("Go", Tone.Green), new VideoPlayer());
        box.Add(player);
        Scenes.Persistent.Add(new Canvas("Promo") { box, button });
        service.Show(box, button, player);
        Assert.EndsWith("crosspromo_new.mp4", player.Source);
        button.OnClick!();
        // The second click must not report another click, which the single matching address below
        // proves.
        button.OnClick!();
        var platform = (HeadlessPlatform)Engine.Current.Platform;
        WaitUntil(game, () => platform.OpenedAddress is not null);

        Assert.Equal("https://play.google.com/store/apps/details?id=a%26b", platform.OpenedAddress);
        Assert.Single(asked, address => address.StartsWith("https://promo.test/click?a=1&click_id="));
        // The film of the installed app is loaded as well, though it isn't shown. The first two
        // lines leave no film in this folder.
        Assert.Equal(["crosspromo_new.mp4", "crosspromo_owned.mp4"], Directory.GetFiles(Engine.Current.Options.DataFolder, "*.mp4").Select(Path.GetFileName).Order());
        game.Errors.Clear(); // the film that was gone
    }

    // The network's threads take long on a busy machine.
    static void WaitUntil(TestGame game, Func<bool> isDone)
    {
        // Gives up silently after 10,000 rounds, so a timeout shows in the assertion that follows.
        // Each round also moves the game on.
        for (var i = 0; i < 10_000 && !isDone(); i++)
        {
            game.Step();
            Thread.Sleep(1);
        }
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(2, false)] // no advert at the end
    [InlineData(0, true)]
    public void A_countdown_always_lets_the_caller_go_on(int seconds, bool shows)
    {
        using var game = new TestGame();
        using var publisher = new TestPublisher { Shows = shows };
        game.Step();
        var heard = new List<string>();
        Assert.True(Brelvo.showInterstitialWithPopup("a", seconds, null, () => heard.Add("on")));
        if (seconds > 0)
        {
            // While one countdown runs, a second request lets its caller go on at once and leaves
            // the first untouched.
            Brelvo.showInterstitialWithPopup("b", seconds, null, () => heard.Add("second"));
            Assert.Equal(["second"], heard);
            heard.Clear();
            game.Step(5);
            Assert.Empty(publisher.Adverts);
        }
        // Fifty steps for each second and five to spare: 105 for two seconds, and 5 when there is
        // no countdown.
        game.Step(seconds * 50 + 5);
        Assert.Equal(["a"], publisher.Adverts);
        publisher.Close(false);
        game.Step();
        Assert.Equal(["on"], heard);
    }

    sealed class Server(List<string> asked) : HttpMessageHandler
    {
        static byte[] Film()
        {
            using var picture = new SKBitmap(2, 2);
            return picture.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        }

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken token)
        {
            var address = request.RequestUri!.AbsoluteUri;
            // Several requests can arrive at once from different threads, and the list itself
            // isn't made for that.
            lock (asked) asked.Add(address);
            await Task.Yield();
            // Whatever isn't the missing film or the list gets the bytes of a tiny picture, clicks
            // included.
            return address.EndsWith("gone") ? new(HttpStatusCode.NotFound) : new() { Content = address.Contains("/v1?") ? new StringContent(Config) : new ByteArrayContent(Film()) };
        }
    }
}
