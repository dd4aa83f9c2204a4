/*
 * Checks the adverts, store, publisher and event tracking that the desktop game answers by itself.
 * Each test writes a settings file into its own profile folder and starts a headless game on it;
 * the settings say whether a service asks the player, agrees, declines, refuses or fails, and
 * after what delay. The tests then let game time pass with Wait, answer questions with Tap or Key,
 * and compare what the callbacks, tasks and files say.
 */
using Mislaid.Desktop.Services;
using Mislaid.Shots;
using Toybox;
using WendleServices;

namespace Mislaid.Desktop.Tests.Services;

public sealed class LocalServicesTests : IDisposable
{
    readonly string _profile = Directory.CreateTempSubdirectory("mislaid-test-").FullName;

    public void Dispose() => Directory.Delete(_profile, recursive: true);

    /// <summary>
    /// A null button means that nothing is pressed, because the service answers without a question.
    /// "closed" is heard in each row, and where a reward is due it comes first.
    /// </summary>
    [Theory]
    [InlineData(ServiceAnswer.Ask, "TAKE REWARD", true, "reward, closed")]
    [InlineData(ServiceAnswer.Ask, "LEAVE EARLY", true, "closed")]
    [InlineData(ServiceAnswer.Ask, "Escape", true, "closed")]
    [InlineData(ServiceAnswer.Yes, null, true, "reward, closed")]
    [InlineData(ServiceAnswer.No, null, true, "closed")]
    [InlineData(ServiceAnswer.Refuse, null, false, "closed")]
    [InlineData(ServiceAnswer.Fail, null, true, "closed")]
    public void An_advert_rewards_only_who_watches_it_to_the_end(ServiceAnswer answer, string? button, bool isOffered, string expected)
    {
        using var game = Start($$"""{ "adverts": { "answer": "{{answer}}" }, "advertSeconds": 2 }""");
        var heard = new List<string>();
        Assert.Equal(isOffered, AdsService.IsRewardAdsAvailable("gameplay_revive"));

        AdsService.ShowRewardAds(() => heard.Add("reward"), _ => heard.Add("closed"), "gameplay_revive");
        var before = Time.Now;
        // The advert lasts 2 seconds by the settings. Three seconds are enough to earn the reward;
        // the rows that leave early press their button after one.
        game.Wait(button == "TAKE REWARD" ? 3 : 1);
        if (button is not null)
        {
            Assert.Empty(heard);
            // Up to 3 seconds were waited through, yet the game's own clock may have moved by no
            // more than .1.
            Assert.InRange(Time.Now - before, 0, .1); // the game stands still meanwhile
            if (button == "Escape") game.Key(button);
            else game.Tap(button);
            game.Wait(1);
        }

        Assert.Equal(expected, string.Join(", ", heard));
        Assert.Equal(isOffered, AdsService.IsRewardAdsAvailable("gameplay_revive"));
        // A hold left on the clock would keep the game standing still after the advert is gone.
        Assert.Empty(game.Engine.Clock.Holds);
    }

    [Theory]
    [InlineData(ServiceAnswer.Ask, "TAKE IT", true)]
    [InlineData(ServiceAnswer.Ask, "NOT NOW", false)]
    [InlineData(ServiceAnswer.Yes, null, true)]
    [InlineData(ServiceAnswer.Refuse, null, false)]
    [InlineData(ServiceAnswer.Fail, "OK", false)]
    public async Task The_store_sells_only_to_who_knows_that_it_is_none(ServiceAnswer answer, string? button, bool isSold)
    {
        using var game = Start($$"""{ "store": { "answer": "{{answer}}", "delay": 0.5 } }""");
        // A store that refuses gives -1 and an empty text, the same answer as for the unknown
        // product on the next line.
        Assert.Equal(answer == ServiceAnswer.Refuse ? (-1, "") : (.99m, "$0.99"), (IAPManager.GetPrice("gems_80"), IAPManager.GetPriceString("gems_80")));
        Assert.Equal((-1, ""), (IAPManager.GetPrice("nothing"), IAPManager.GetPriceString("nothing")));

        var purchase = IAPManager.Buy("gems_80");
        // The store takes .5 seconds, so after one the question is on screen or the purchase is
        // over.
        game.Wait(1);
        if (button is not null) game.Tap(button);
        game.Wait(1);

        Assert.True(purchase.IsCompleted);
        Assert.Equal(isSold, await purchase);
        // Who was told once isn't told again.
        var another = IAPManager.Buy("gems_80");
        game.Wait(1);
        // Nothing is tapped this time, so the second purchase completes only where nobody has to
        // be asked: after a sale, or in the rows that had no question in the first place. After
        // "NOT NOW" or "OK" the question is open again.
        Assert.Equal(isSold || button is null, another.IsCompleted);
    }

    [Fact]
    public void A_question_goes_with_whoever_asked_it()
    {
        using var game = Start("{}");
        var asker = new SceneObject("Asker") { new PointerEvents() };
        Scenes.Persistent.Add(asker);
        // The purchase is started through a component of the asker, which ties it to that object.
        // Called directly from the test, it would have no owner whose end could take the question
        // away.
        asker.Require<PointerEvents>().Run(() => IAPManager.Buy("gems_80"));
        game.Wait(1);
        Assert.NotNull(Scenes.FindObject(o => o.Name == "Service"));

        asker.Destroy();
        // Destroy does its work in a later frame, so the game runs on for a moment before the
        // check.
        game.Wait(.1);

        Assert.Null(Scenes.FindObject(o => o.Name == "Service"));
        Assert.Empty(game.Engine.Clock.Holds);
    }

    [Fact]
    public void A_late_publisher_leaves_the_defaults_until_it_is_there()
    {
        using var game = Start("""{ "start": { "delay": 1 }, "config": { "delay": 2 }, "remoteConfig": { "game_settings": { "InterAdsStartLevel": 9 } } }""");
        // At 0 seconds nothing is ready and the level is its default, 3. At 1.1 the publisher has
        // started, but its configuration, due at 2, hasn't come. At 2.1 the 9 has arrived, while
        // OfferAdsRemovalAtLevel, which the settings don't mention, keeps its 4.
        Assert.Equal((false, false, 3), (Brelvo.isInitialized, Brelvo.isRewardedAvailable("x"), Brelvo.gameConfig.InterAdsStartLevel));
        game.Wait(1.1);
        Assert.Equal((true, true, 3), (Brelvo.isInitialized, Brelvo.isRewardedAvailable("x"), Brelvo.gameConfig.InterAdsStartLevel));
        game.Wait(1);
        Assert.Equal((9, 4), (Brelvo.gameConfig.InterAdsStartLevel, Brelvo.gameConfig.OfferAdsRemovalAtLevel));
    }

    /// <summary>
    /// The first row misspells a section, and the error names that section. The second is JSON that
    /// breaks off, so the error can only name the file. Either way there is one error and the
    /// publisher starts.
    /// </summary>
    [Theory]
    [InlineData("""{ "advert": {} }""", "advert")]
    [InlineData("""{ "adverts": """, "services.json")]
    public void Wrong_settings_are_named_and_dont_count(string settings, string named)
    {
        using var game = Start(settings);
        Assert.Contains(named, Assert.Single(game.Errors));
        Assert.True(Brelvo.isInitialized);
    }

    [Fact]
    public void Events_are_written_only_while_the_player_agrees()
    {
        using var game = Start("{}");
        var file = Path.Combine(game.Engine.Options.DataFolder, "events", "events.jsonl");
        TrackingServices.SendEnergy(3, 10, "first");
        // Revoking stops the writing at once, before the popup is answered: "second" is sent
        // without a frame in between and must not reach the file.
        Brelvo.revokeGdprConsent();
        TrackingServices.SendEnergy(3, 10, "second");
        game.Wait(1);
        game.Key("Escape"); // leaves the popup, not the decision
        game.Wait(1);
        TrackingServices.SendEnergy(3, 10, "still none");
        Brelvo.revokeGdprConsent();
        game.Wait(1);
        game.Tap("WRITE ON");
        game.Wait(1);
        TrackingServices.SendEnergy(3, 10, "third");

        // Assert.Collection wants exactly as many lines as it gets checks, so "second" and "still
        // none" can't have slipped in. The first line is compared only from "event" to its end, as
        // more may stand before it.
        Assert.Collection(File.ReadAllLines(file), line => Assert.EndsWith("""
            "event":"energy_income","param1":3,"param2":10,"extra1":"first"}
            """, line), line => Assert.Contains("third", line));
    }

    /// <summary>
    /// The settings have to lie in the profile before the game is made on it. The caller disposes
    /// the game, which happens before Dispose deletes the folder under it.
    /// </summary>
    HeadlessGame Start(string settings)
    {
        File.WriteAllText(Path.Combine(_profile, ServiceSettings.FileName), settings);
        return new(_profile);
    }
}
