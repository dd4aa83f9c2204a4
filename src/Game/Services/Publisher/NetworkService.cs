/*
 * Sends the publisher's GET and POST requests and gives back the body together with an error's
 * text. The public methods all lead to Send, which checks the address, makes a client for this one
 * request and reads the whole answer. Success is told by the empty error, not by the body, which
 * may be empty as well.
 */
using System.Text;

namespace BrelvoInternal;

/// <summary>The publisher's requests over the web. They never throw: an answer comes with an error's text, or with an empty one.</summary>
public static class NetworkService
{
    /// <summary>
    /// 64 MiB, or 67,108,864 bytes. A longer answer ends as an error.
    /// </summary>
    const int LargestAnswer = 64 << 20;

    static NetworkService() => Engine.Changed += static () => HandlerSource = AskNetwork;

    /// <summary>What makes the requests, told whether to follow when it is sent elsewhere.</summary>
    public static Func<bool, HttpMessageHandler> HandlerSource { get; set; } = AskNetwork;

    public static async Task<(string Text, string Error)> Post(string url, int timeout, string json)
    {
        var (bytes, error) = await Send(url, timeout, new StringContent(json, Encoding.UTF8, "application/json"));
        return (Encoding.UTF8.GetString(bytes), error);
    }

    public static async Task<(string Text, string Error)> GetAsString(string url, int timeout, bool follows = true)
    {
        var (bytes, error) = await Send(url, timeout, null, follows);
        return (Encoding.UTF8.GetString(bytes), error);
    }

    public static Task<(byte[] Bytes, string Error)> GetAsByteArray(string url, int timeout) => Send(url, timeout, null);

    /// <summary>
    /// The timeout is in seconds and must be above 0, or HttpClient refuses it.
    /// </summary>
    static async Task<(byte[] Bytes, string Error)> Send(string url, int timeout, HttpContent? body, bool follows = true)
    {
        // Refuses relative addresses and other schemes, such as file or ftp, before a request is
        // made.
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || (address.Scheme != Uri.UriSchemeHttps && address.Scheme != Uri.UriSchemeHttp))
            return ([], "Not a web address.");
        try
        {
            // Disposing the client disposes its handler too, so HandlerSource must make a new one
            // for each call.
            using var client = new HttpClient(HandlerSource(follows)) { Timeout = TimeSpan.FromSeconds(timeout), MaxResponseContentBufferSize = LargestAnswer };
            using var request = new HttpRequestMessage(body is null ? HttpMethod.Get : HttpMethod.Post, address) { Content = body };
            using var answer = await client.SendAsync(request);
            // When redirects aren't followed, a 302 is the answer that was asked for and no error.
            var isRedirect = !follows && (int)answer.StatusCode is >= 300 and < 400;
            return answer.IsSuccessStatusCode || isRedirect
                ? (await answer.Content.ReadAsByteArrayAsync(), "")
                : ([], $"Request failed. Error status code: {(int)answer.StatusCode}.");
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException or IOException) { return ([], error.Message); }
    }

    static HttpMessageHandler AskNetwork(bool follows) => new SocketsHttpHandler { AllowAutoRedirect = follows };
}
