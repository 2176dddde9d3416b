/*
 * Sends posts to the back end and blocks the calling thread until the reply is there.
 * sendPostRequest picks a JSON or a multipart body, and both kinds take their options from the
 * current SdkWorkers. A successful reply yields its text, while failures leave as QVException,
 * with an ApiError where one can be given. Uploaded files are read fully into memory before the
 * request starts.
 */
using System.Net;
using System.Text;
using System.Text.Json;

namespace QV;

/// <summary>A file to send with a post. <c>fileName</c> is its path, and also the name that the server sees.</summary>
public sealed record FormFileData(string paramName, string fileName, string mime);

/// <summary>The blocking HTTP client for the back end.</summary>
public sealed class HttpUtils
{
    internal const string WebFailure = " Failed WebException :";

    const string Module = "UxoUtils";

    static readonly HttpUtils instance = new();

    public static HttpUtils GetInstance() => instance;

    /// <summary>Posts a JSON text, as a multipart form when there are files, and answers the reply's body.</summary>
    /// <exception cref="QVException">Every failure.</exception>
    public static string sendPostRequest(string url, string data, FormFileData[]? files)
    {
        var request = "At HttpUtils : Post request to url " + url;
        HttpReply reply;
        try
        {
            // A null or empty file array means a plain JSON post.
            reply = files is { Length: > 0 } ? sendFilePost(url, data, files) : sendJsonPost(url, data);
        }
        catch (Exception error)
        {
            // Catches what goes wrong before there is a reply, such as a file that cannot be
            // opened or data that cannot be parsed.
            throw new QVException(request + " Failed Unknown Excpetion :", error);
        }

        if (reply.IsSuccess)
            return reply.Text;

        var cause = new WebException(reply.Error);
        // The message prefers the server's own text and falls back to the transport's error when
        // the body is empty.
        var detail = reply.Body.Length == 0 ? reply.Error : reply.Text;
        // Without an address the exception carries no ApiError. A failed connection gets a made-up
        // one with code 404, as no server answered. Other outcomes use the record in the body,
        // which may be null.
        throw reply.Outcome switch
        {
            HttpOutcome.NoAddress => new QVException(request + " Failed Unknown Excpetion :", cause),
            HttpOutcome.ConnectionFailed => new QVException(
                request + WebFailure + detail,
                cause,
                new ApiError { errorCode = ApiErrorCode.ConnectionError, errorMessage = "connection Failure", httpCode = 404 }),
            _ => new QVException(request + WebFailure + detail, cause, ReadApiError(reply)),
        };
    }

    /// <summary>None when the stream fails.</summary>
    public static byte[]? ReadFully(Stream input)
    {
        try
        {
            using var collected = new MemoryStream();
            input.CopyTo(collected);
            return collected.ToArray();
        }
        catch (Exception error)
        {
            Log.Info(error.Message);
            return null;
        }
    }

    static HttpReply sendJsonPost(string url, string data)
    {
        var options = SdkWorkers.Current.HttpOptions;
        QVLogger.debug(Module, "url->" + url);
        QVLogger.debug(Module, "request timeout->" + (int)(options.TimeOut * 1000));

        // The back end reads ASCII. In JSON other characters occur only inside strings, where they can be escaped.
        var body = new StringBuilder(data.Length);
        foreach (var character in data)
        {
            if (char.IsAscii(character))
                body.Append(character);
            else
                body.Append($"\\u{(int)character:x4}");
        }

        var exchange = Http.PostJson(url, body.ToString(), options);
        QVLogger.debug(Module, "Streamwriter finished->");
        // Waits here for the reply. GetResult throws the original exception rather than an
        // AggregateException, so the caller wraps the real cause.
        var reply = exchange.GetAwaiter().GetResult();
        if (reply.IsSuccess)
            QVLogger.debug(Module, "received response->");
        return reply;
    }

    static HttpReply sendFilePost(string url, string data, FormFileData[] files)
    {
        // The same boundary must appear in the content type and, with two more hyphens in front,
        // before each part. The clock's ticks make it differ between requests.
        var boundary = $"---------------_{DateTime.Now.Ticks:x}";
        // The leading line break ends the content of the part before, so no part writes one after
        // its own content.
        var part = $"\r\n--{boundary}\r\nContent-Disposition: form-data; name=";
        using var body = new MemoryStream();
        // Each top-level property of the JSON becomes a form field of its own: {"a":"1"} gives a
        // part named a with the content 1.
        foreach (var (name, value) in SdkJson.ParseObject(data))
            Write($"{part}\"{InHeader(name)}\"\r\n\r\n{value}");

        foreach (var file in files)
        {
            Write($"{part}\"{InHeader(file.paramName)}\"; filename=\"{InHeader(file.fileName)}\"\r\n");
            Write($"Content-Type: {InHeader(file.mime)}\r\n\r\n");
            using var content = File.OpenRead(file.fileName);
            // ReadFully answers null on a failed read; throwing here stops the post instead of
            // sending an incomplete file.
            body.Write(ReadFully(content) ?? throw new IOException($"Cannot read {file.fileName}"));
        }
        // The two hyphens after the boundary mark the end of the form.
        Write($"\r\n--{boundary}--\r\n");

        var contentType = "multipart/form-data; boundary=" + boundary;
        return Http.Post(url, body.ToArray(), contentType, SdkWorkers.Current.HttpOptions).GetAwaiter().GetResult();

        void Write(string text) => body.Write(Encoding.UTF8.GetBytes(text));
    }

    /// <summary>Escaped as browsers do, so that a name cannot end its header.</summary>
    static string InHeader(string text) => text.Replace("\"", "%22").Replace("\r", "%0D").Replace("\n", "%0A");

    static ApiError? ReadApiError(HttpReply reply)
    {
        try
        {
            // An empty body gives null without parsing, and the exception then goes out without an
            // ApiError.
            var error = reply.Body.Length == 0 ? null : SdkJson.Read<ApiError>(SdkJson.ParseObject(reply.Text));
            QVLogger.error(Module, $"Error occured, data  {reply.Error}, {reply.Body.Length} bytes {error?.errorCode}");
            return error;
        }
        catch (Exception failure) when (failure is JsonException or ArgumentException)
        {
            // A body that is not an error record, such as an HTML page, must not hide the HTTP
            // failure behind a parsing error, so it is logged and answered with null.
            QVLogger.error(Module, $"{reply.Error}, with {reply.Body.Length} bytes that are no error record");
            return null;
        }
    }
}
