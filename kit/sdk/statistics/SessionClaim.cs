namespace QV;

/// <summary>
/// Says whose a session's files are. The app can be open twice, and a running session still posts its rows from memory:
/// a sweep that took its files would send them a second time. The system ends a claim with its process.
/// </summary>
static class SessionClaim
{
    /// <summary>None while someone else holds the claim, or when the folder cannot be written.</summary>
    public static IDisposable? Take(string sessionId)
    {
        try
        {
            var path = Path.Combine(Directory.CreateDirectory(DataFolder.Cache).FullName, sessionId + ".lock");
            return File.OpenHandle(path, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None, FileOptions.DeleteOnClose);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }
}
