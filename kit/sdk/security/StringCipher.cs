using System.Security.Cryptography;
using System.Text;
using System.Text.Unicode;

namespace QV;

/// <summary>
/// Enciphers texts under a passphrase as Base64 of salt, initialisation vector and Rijndael blocks (CBC, PKCS#7).
/// </summary>
public static class StringCipher
{
    public const int Keysize = 256;
    public const int DerivationIterations = 1000;

    const int Block = Rijndael256.BlockSize;
    const int HeaderSize = 2 * Block;
    const string PasswordCharacters = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";

    public static string Encrypt(string plainText, string passPhrase)
    {
        var plain = Encoding.UTF8.GetBytes(plainText);
        var padding = Block - plain.Length % Block;
        var salt = Generate256BitsOfRandomEntropy();
        byte[] bytes = [.. salt, .. Generate256BitsOfRandomEntropy(), .. plain, .. Enumerable.Repeat((byte)padding, padding)];

        var cipher = CipherFor(passPhrase, salt);
        for (var at = HeaderSize; at < bytes.Length; at += Block)
        {
            var block = bytes.AsSpan(at, Block);
            Rijndael256.Xor(block, bytes.AsSpan(at - Block, Block));
            cipher.EncryptBlock(block);
        }
        return Convert.ToBase64String(bytes);
    }

    /// <exception cref="FormatException">The text is not Base64.</exception>
    /// <exception cref="CryptographicException">The text is damaged or was made with another passphrase.</exception>
    public static string Decrypt(string cipherText, string passPhrase)
    {
        var bytes = Convert.FromBase64String(cipherText);
        if (bytes.Length <= HeaderSize || bytes.Length % Block != 0)
            throw new CryptographicException("The cipher text has an impossible length.");

        // Backwards, so that the block before each one is still enciphered.
        var cipher = CipherFor(passPhrase, bytes[..Block]);
        for (var at = bytes.Length - Block; at >= HeaderSize; at -= Block)
        {
            var block = bytes.AsSpan(at, Block);
            cipher.DecryptBlock(block);
            Rijndael256.Xor(block, bytes.AsSpan(at - Block, Block));
        }

        // A wrong key yields valid padding once in 256 tries; refusing invalid UTF-8 catches those.
        var padding = bytes[^1];
        if (padding is 0 or > Block || bytes.AsSpan(^padding).ContainsAnyExcept(padding)
            || !Utf8.IsValid(bytes.AsSpan(HeaderSize..^padding)))
            throw new CryptographicException("The text does not decipher with this passphrase.");
        return Encoding.UTF8.GetString(bytes.AsSpan(HeaderSize..^padding));
    }

    public static byte[] Generate256BitsOfRandomEntropy() => RandomNumberGenerator.GetBytes(32);

    public static string CreatePassword(int length) => Random.Shared.GetString(PasswordCharacters, length);

    /// <summary>Whether the error is one of the two with which <see cref="Decrypt"/> refuses a text.</summary>
    internal static bool IsFailure(Exception error) => error is FormatException or CryptographicException;

    static Rijndael256 CipherFor(string passPhrase, byte[] salt) =>
        new(Rfc2898DeriveBytes.Pbkdf2(passPhrase, salt, DerivationIterations, HashAlgorithmName.SHA1, Keysize / 8));
}
