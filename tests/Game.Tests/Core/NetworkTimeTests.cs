/*
 * Checks how NetworkTime takes its time from the date header of web answers and what it does when
 * none is usable. Start builds an engine with three endpoints and puts Server in place of the
 * network; Server notes each address in _asked and replies with whatever _answer returns. A test
 * therefore sets _answer, calls Start, steps the engine and compares the time and the number of
 * requests. Without a test's own _answer each request fails.
 */
using System.Net;

public sealed class NetworkTimeTests
{
    static readonly DateTime Device = new(2026, 12, 25, 8, 0, 0, DateTimeKind.Local);

    readonly List<string> _asked = [];
    Func<string, HttpResponseMessage> _answer = _ => throw new HttpRequestException("no route");

    /// <summary>
    /// Settings, clocks and handler must be in place before RuntimeLoad, which starts the clock
    /// under test.
    /// </summary>
    TestEngine Start()
    {
        var game = new TestEngine();
        File.WriteAllText(Path.Combine(game.Content, "NetworkTimeSettings.json"), "{\"Endpoints\": [\"https://a/x\", \"http://plain/\", \"https://b/y\"]}");
        // Ties real time to the engine's clock, so that 100 steps of .1 count as 10 seconds
        // without waiting.
        game.Engine.Clock.RealSource = () => game.Engine.Clock.UnscaledNow;
        game.Engine.Clock.DeviceSource = () => Device;
        (NetworkTime.HandlerSource, NetworkTime.IsNetworkReachable) = (() => new Server(this), () => true);
        NetworkTime.RuntimeLoad();
        return game;
    }

    /// <summary>
    /// TryAddWithoutValidation lets malformed dates into the header, which the tests of odd dates
    /// need.
    /// </summary>
    static HttpResponseMessage Dated(string date, HttpStatusCode status = HttpStatusCode.NoContent)
    {
        var answer = new HttpResponseMessage(status);
        answer.Headers.TryAddWithoutValidation("date", date);
        return answer;
    }

    [Fact]
    public void The_first_answer_sets_the_time_and_the_device_clock_no_longer_matters()
    {
        // The first endpoint answers with an error, so the time has to come from the next one.
        _answer = url => url.Contains("//a/") ? new(HttpStatusCode.InternalServerError) : Dated("Thu, 24 Dec 2026 10:00:00 GMT");
        using var game = Start();
        Assert.Equal(Device, NetworkTime.TimeNow);
        game.Step(3);
        game.Engine.Clock.DeviceSource = () => Device.AddYears(5);
        Assert.True(NetworkTime.HasInternetConnection);
        Assert.Equal(new DateTime(2026, 12, 24, 10, 0, 0, DateTimeKind.Utc).ToLocalTime(), NetworkTime.TimeNow, TimeSpan.FromSeconds(1));
        Assert.Equal(["https://a/x", "https://b/y"], _asked); // never the plain one
        // 10 seconds after a success nothing is asked again; the following 60 seconds bring
        // exactly one more round of two requests.
        game.Step(100, .1);
        Assert.Equal(2, _asked.Count);
        game.Step(600, .1);
        Assert.Equal(4, _asked.Count);
    }

    /// <summary>
    /// Three dates don't have the form of the header, and two have it but lie far in the future.
    /// All prove a connection, yet none may move the clock.
    /// </summary>
    [Theory]
    [InlineData("yesterday")]
    [InlineData("")]
    [InlineData("2026-12-24T10:00:00Z")]
    [InlineData("Sat, 25 Dec 2100 08:00:00 GMT")]
    [InlineData("Fri, 31 Dec 9999 23:59:59 GMT")]
    public void An_odd_date_means_online_without_a_new_time(string date)
    {
        _answer = _ => Dated(date);
        using var game = Start();
        game.Step(3);
        Assert.True(NetworkTime.HasInternetConnection);
        Assert.Equal(Device, NetworkTime.TimeNow, TimeSpan.FromSeconds(1));
    }

    [Fact]
    public void Without_a_network_the_clock_goes_on_and_a_failing_listener_cannot_stop_it()
    {
        using var game = Start();
        void Fail() => throw new InvalidOperationException("listener");
        NetworkTime.onTimeUpdated += Fail;
        // 12 seconds pass, and the clock must show them although the listener throws.
        game.Step(120, .1);
        NetworkTime.onTimeUpdated -= Fail;
        Assert.Equal(6, _asked.Count); // at 0, 5 and 10 seconds, two endpoints each
        Assert.False(NetworkTime.HasInternetConnection);
        Assert.True(NetworkTime.FirstChecked);
        Assert.Equal(Device.AddSeconds(12), NetworkTime.TimeNow, TimeSpan.FromSeconds(1));
        NetworkTime.AddOffset(TimeSpan.FromHours(1));
        // 3612 is the hour of offset plus the 12 seconds.
        Assert.Equal(Device.AddSeconds(3612), NetworkTime.TimeNow, TimeSpan.FromSeconds(1));
    }

    sealed class Server(NetworkTimeTests test) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            Assert.Equal(HttpMethod.Head, request.Method);
            test._asked.Add(request.RequestUri!.ToString());
            return Task.FromResult(test._answer(request.RequestUri.ToString()));
        }
    }
}
