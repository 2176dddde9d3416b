/*
 * Turns a web address and an optional body into one awaitable reply. The public methods prepare
 * the body and go through Send, which turns away unusable addresses and moves the work to the
 * thread pool. There Exchange adds the headers, sends, buffers the reply and sorts failures into
 * outcomes. All requests share one lazily built client, so time limit, size limit and headers come
 * from each call's HttpOptions.
 */
using System.Net;
using System.Net.Http.Headers;
using System.Text;

namespace Tavo.Platform;

/// <summary>
/// Web requests. They never throw: every failure is an <see cref="HttpReply"/>.
/// They need no help from the main thread, so a worker may block on them.
/// </summary>
public static class Http
{
    static readonly HttpOptions usual = new();

    static readonly Lazy<HttpClient> client = new(() =>
    {
        // Pooled connections are replaced after five minutes, so a client that lives this long
        // still notices changed DNS entries. Without cookies, one reply leaves nothing behind for
        // the next request.
        var handler = new SocketsHttpHandler
        {
            AutomaticDecompression = DecompressionMethods.All,
            MaxAutomaticRedirections = 5,
            PooledConnectionLifetime = TimeSpan.FromMinutes(5),
            Proxy = SystemProxy.Shared,
            UseCookies = false,
        };
        // Exchange sets a deadline for each request; the client's default of 100 seconds would cut
        // off a longer TimeOut.
        return new HttpClient(handler) { Timeout = Timeout.InfiniteTimeSpan };
    });

    public static Task<HttpReply> Get(string? url, HttpOptions? options = null) => Send(HttpMethod.Get, url, null, options);

    /// <summary>Fetches a PNG, JPEG or WebP into <see cref="HttpReply.Picture"/>.</summary>
    public static async Task<HttpReply> GetPicture(string? url, HttpOptions? options = null)
    {
        // Resuming on the caller's context would deadlock a caller that blocks that thread while
        // waiting.
        var reply = await Get(url, options).ConfigureAwait(false);
        if (!reply.IsSuccess)
            return reply;

        return Sprite.FromBytes(reply.Body) is { } picture
            ? reply with { Picture = picture }
            : reply with { Outcome = HttpOutcome.Unreadable, Error = "The reply is not a picture" };
    }

    /// <summary>
    /// The array is wrapped, not copied, so leave it unchanged until the task ends.
    /// </summary>
    public static Task<HttpReply> Post(string? url, byte[] body, string contentType, HttpOptions? options = null) =>
        Send(HttpMethod.Post, url, () => Bytes(body, contentType), options);

    public static Task<HttpReply> PostJson(string? url, string json, HttpOptions? options = null) =>
        Post(url, Encoding.UTF8.GetBytes(json), "application/json", options);

    public static Task<HttpReply> PostForm(string? url, IEnumerable<(string Name, string Value)> fields, HttpOptions? options = null)
    {
        // The list is made before the worker starts, so the caller's sequence is read on the
        // caller's thread.
        var pairs = fields.Select(field => KeyValuePair.Create(field.Name, field.Value)).ToList();
        return Send(HttpMethod.Post, url, () => new FormUrlEncodedContent(pairs), options);
    }

    static ByteArrayContent Bytes(byte[] body, string contentType)
    {
        // Parsing keeps parameters, as in "text/plain; charset=utf-8"; text that does not parse is
        // sent as plain bytes.
        if (!MediaTypeHeaderValue.TryParse(contentType, out var type))
            type = new MediaTypeHeaderValue("application/octet-stream");
        return new ByteArrayContent(body) { Headers = { ContentType = type } };
    }

    static Task<HttpReply> Send(HttpMethod method, string? url, Func<HttpContent>? content, HttpOptions? options)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
            return Task.FromResult(HttpReply.Failure(HttpOutcome.NoAddress, "No web address"));

        // Even the start of a request is too slow for a frame: the first one loads the whole network stack.
        return Task.Run(() => Exchange(new HttpRequestMessage(method, address) { Content = content?.Invoke() }, options ?? usual));
    }

    static async Task<HttpReply> Exchange(HttpRequestMessage request, HttpOptions options)
    {
        using var deadline = CancellationTokenSource.CreateLinkedTokenSource(options.Cancellation);
        // Whichever comes first, the caller's cancellation or the time limit, ends every step
        // below.
        deadline.CancelAfter(TimeSpan.FromSeconds(options.TimeOut));
        try
        {
            foreach (var (name, value) in options.Headers)
            {
                // Such headers can only hang on a body, if need be on an empty one.
                bool describesBody = name.StartsWith("Content-", StringComparison.OrdinalIgnoreCase);
                HttpHeaders headers = describesBody ? (request.Content ??= new ByteArrayContent([])).Headers : request.Headers;
                headers.Add(name, value);
            }

            // Returning at the headers leaves the body unread, so that the next line can apply
            // this request's own size limit, counted after decompression.
            using var response = await client.Value.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, deadline.Token);
            await response.Content.LoadIntoBufferAsync(options.MaxReplyBytes, deadline.Token);
            var body = await response.Content.ReadAsByteArrayAsync(deadline.Token);
            var status = (int)response.StatusCode;
            return response.IsSuccessStatusCode
                ? new HttpReply(HttpOutcome.Success, status, body)
                : new HttpReply(HttpOutcome.ErrorStatus, status, body, $"The server answered {status} {response.ReasonPhrase}");
        }
        catch (Exception error)
        {
            // The token is asked, not the exception's type, so the caller's own cancellation also
            // counts as TimedOut.
            return deadline.IsCancellationRequested
                ? HttpReply.Failure(HttpOutcome.TimedOut, "The request timed out")
                : HttpReply.Failure(OutcomeOf(error), error.Message);
        }
        finally
        {
            request.Dispose();
        }
    }

    /// <summary>
    /// A body beyond MaxReplyBytes arrives as ConfigurationLimitExceeded, and corrupt compressed
    /// data as InvalidDataException. Failed name lookups and refused connections fall through to
    /// the last case.
    /// </summary>
    static HttpOutcome OutcomeOf(Exception error) => error switch
    {
        HttpRequestException { HttpRequestError: HttpRequestError.ConfigurationLimitExceeded } => HttpOutcome.TooLarge,
        HttpRequestException { HttpRequestError: HttpRequestError.InvalidResponse } or InvalidDataException => HttpOutcome.Unreadable,
        _ => HttpOutcome.ConnectionFailed,
    };
}
