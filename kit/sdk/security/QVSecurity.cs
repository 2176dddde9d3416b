/*
 * Chooses the passphrase for a text and leaves the ciphering to StringCipher. The game's
 * passphrase is made in the constructor; those of the user and the session are made on first use,
 * under the gate, and need a logged-in player. Passphrase derives them all from ids and the stored
 * secret. SetPidForEncryption fixes the player and the week for the life of the instance, until
 * PurgeSecurityData forgets it.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace QV;

/// <summary>
/// Enciphers texts for this device, for the player or for the session. The ids in the passphrases are stored in the clear,
/// so each also holds a random secret from the user's protected file.
/// </summary>
public sealed class QVSecurity
{
    public const long WEEK_IN_MS = 604_800_000;

    const string Module = "QVSecurity";
    const string CacheSection = "QVSecurity";
    const string SecretName = "sdk_device_secret";
    const char Separator = '#';

    static readonly PerRun<QVSecurity> instance = new(() => new QVSecurity());

    readonly Lock gate = new();
    readonly DiskCacheHandler cache = DiskCacheHandler.getInstance();
    /// <summary>
    /// Without the stored secret a new one is made, and texts enciphered under the old one can no
    /// longer be read.
    /// </summary>
    readonly string secret = Secrets.Get(SecretName) ?? NewSecret();
    readonly string gameCryptoKey;
    EncryptionData encryptionData = new(null, UserManager.GenerateDuid(), null, null);
    /// <summary>
    /// Kept only in memory, so session texts can be read only by the instance that enciphered them.
    /// </summary>
    string? sessionCryptoKey;
    string? userCryptoKey;
    string? oldUserCryptoKey;

    /// <summary>
    /// Field initializers run first, so the secret and the duid are there. With pid and week left
    /// empty, this key needs no login.
    /// </summary>
    QVSecurity() => gameCryptoKey = Passphrase("", encryptionData.duid, "");

    public static QVSecurity GetInstance() => instance.Value;

    /// <summary>Forgets the passphrases, at logout.</summary>
    public static void PurgeSecurityData() => instance.Forget();

    public string EncryptForGame(string rawText) => StringCipher.Encrypt(rawText, gameCryptoKey);

    public string DecryptForGame(string encrytedText) => StringCipher.Decrypt(encrytedText, gameCryptoKey);

    public string EncryptForUser(string rawText) => StringCipher.Encrypt(rawText, UserKeys().Now);

    /// <summary>The user's passphrase changes every week; texts from the last week in which it was used are still read.</summary>
    public string DecryptForUser(string encrytedText)
    {
        var keys = UserKeys();
        string text;
        try
        {
            text = StringCipher.Decrypt(encrytedText, keys.Now);
        }
        catch (Exception error) when (StringCipher.IsFailure(error))
        {
            QVLogger.warn(Module, "Decrypting for user failed. Attempting with old key.\n" + error.Message);
            // If this fails too, the exception goes to the caller.
            text = StringCipher.Decrypt(encrytedText, keys.Old);
        }
        QVLogger.info(Module, "Decrypt Success");
        return text;
    }

    public string EncryptForSession(string rawText) => StringCipher.Encrypt(rawText, SessionKey());

    public string DecryptForSession(string encrytedText) => StringCipher.Decrypt(encrytedText, SessionKey());

    (string Now, string Old) UserKeys()
    {
        lock (gate)
        {
            SetPidForEncryption();
            userCryptoKey ??= Passphrase(encryptionData.pid, encryptionData.duid, encryptionData.weekNow);
            oldUserCryptoKey ??= Passphrase(encryptionData.pid, encryptionData.duid, encryptionData.weekLast);
            return (userCryptoKey, oldUserCryptoKey);
        }
    }

    string SessionKey()
    {
        lock (gate)
        {
            SetPidForEncryption();
            // The time and the random number make the key differ from one session to the next.
            return sessionCryptoKey ??= Passphrase(
                encryptionData.pid, $"{SdkWorkers.Time.GetLocalNow():O}", $"{RandomNumberGenerator.GetInt32(1000)}");
        }
    }

    void SetPidForEncryption()
    {
        // The week is not looked up again once the pid is set, so the keys stay the same even if
        // the week turns meanwhile.
        if (!string.IsNullOrEmpty(encryptionData.pid))
            return;

        var pid = UserManager.SharedController().GetPid();
        if (pid == "")
            throw new Exception("User not logged. User must be logged in before attempting session or user level encryption.");

        // The ticks count local time from Monday, 1 January of year 1, so the week number goes up
        // on Mondays at local midnight.
        var milliseconds = SdkWorkers.Time.GetLocalNow().Ticks / TimeSpan.TicksPerMillisecond;
        var week = (milliseconds / WEEK_IN_MS).ToString(CultureInfo.InvariantCulture);
        var lastUsed = cache.Value(CacheSection, "week_now_" + pid, "");
        // Moves the week of last use back before storing the new one. A player seen in week 105
        // and then in week 110 gets 105 as the last week, however long the gap. Within the same
        // week nothing changes.
        if (lastUsed != week)
            cache.UpdateData(CacheSection, [("week_last_" + pid, lastUsed), ("week_now_" + pid, week)]);
        var weekLast = cache.Value(CacheSection, "week_last_" + pid, "");
        encryptionData = encryptionData with { pid = pid, weekNow = week, weekLast = weekLast };
    }

    /// <summary>A 128-bit hash of the parts under the secret, as 32 hexadecimal digits.</summary>
    string Passphrase(params string?[] parts)
    {
        // A null part counts as empty, and the separator keeps the places apart: the game's parts
        // become "#duid#".
        var hash = HMACSHA256.HashData(Encoding.UTF8.GetBytes(secret), Encoding.UTF8.GetBytes(string.Join(Separator, parts)));
        return Convert.ToHexStringLower(hash, 0, 16);
    }

    static string NewSecret()
    {
        var secret = RandomNumberGenerator.GetHexString(64);
        Secrets.Set(SecretName, secret);
        return secret;
    }

    readonly record struct EncryptionData(string? pid, string duid, string? weekNow, string? weekLast);
}
