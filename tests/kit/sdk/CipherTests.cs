/*
 * Checks the encryption from the bottom up: the block cipher against known vectors, then texts
 * under a passphrase, then the game, user and session keys of QVSecurity. The first two need no
 * running SDK. The key tests start it, keep an enciphered text, change the stored secrets, the
 * date or the login, and see whether the text still opens.
 */
using System.Security.Cryptography;
using QV;

namespace Tavo.Tests.Sdk;

public sealed class CipherTests : SdkTest
{
    /// <summary>The published vectors for a block and a key of 256 bits.</summary>
    [Theory]
    [InlineData(
        "2b7e151628aed2a6abf7158809cf4f3c762e7160f38b4da56a784d9045190cfe",
        "3243f6a8885a308d313198a2e03707344a4093822299f31d0082efa98ec4e6c8",
        "a49406115dfb30a40418aafa4869b7c6a886ff31602a7dd19c889dc64f7e4e7a")]
    [InlineData(
        "0000000000000000000000000000000000000000000000000000000000000000",
        "0000000000000000000000000000000000000000000000000000000000000000",
        "c6227e7740b7e53b5cb77865278eab0726f62366d9aabad908936123a1fc8af3")]
    public void TheBlockCipherIsRijndael(string key, string plain, string enciphered)
    {
        var cipher = new Rijndael256(Convert.FromHexString(key));
        var block = Convert.FromHexString(plain);

        // Both calls work in place on the same array, so the decryption starts from the result of
        // the encryption.
        cipher.EncryptBlock(block);
        Assert.Equal(enciphered, Convert.ToHexStringLower(block));
        cipher.DecryptBlock(block);
        Assert.Equal(plain, Convert.ToHexStringLower(block));
    }

    [Theory]
    [InlineData("", 96)]
    [InlineData("नमस्ते 🎲", 96)]
    [InlineData("exactly thirty-two bytes of text", 128)]
    public void ATextComesBackOnlyWithItsPassphrase(string text, int bytes)
    {
        var enciphered = StringCipher.Encrypt(text, "open");

        // A text adds whole 32-byte blocks to 64 fixed bytes. The second text is 23 bytes in UTF-8
        // and fits one block, giving 96; a text of exactly 32 bytes needs a further block for
        // padding, giving 128.
        Assert.Equal(bytes, Convert.FromBase64String(enciphered).Length);
        // Equal text and passphrase must still give different results, so never compare enciphered
        // texts to find equal ones.
        Assert.NotEqual(enciphered, StringCipher.Encrypt(text, "open"));
        Assert.Equal(text, StringCipher.Decrypt(enciphered, "open"));
        Assert.Throws<CryptographicException>(() => StringCipher.Decrypt(enciphered, "sesame"));
        // Eighty Base64 characters hold 60 bytes, fewer than the 64 fixed ones, and this must
        // surface as the same exception type as a wrong passphrase.
        Assert.Throws<CryptographicException>(() => StringCipher.Decrypt(enciphered[..80], "open"));
    }

    [Fact]
    public void TheDeviceIdAloneOpensNothing()
    {
        Start();
        var enciphered = QVSecurity.GetInstance().EncryptForGame("token");
        Restart();
        Assert.Equal("token", QVSecurity.GetInstance().DecryptForGame(enciphered));

        // The first restart kept this file and the text opened; without it the same text is lost.
        DataFolder.Delete("secrets.json");
        Restart();
        Assert.Throws<CryptographicException>(() => QVSecurity.GetInstance().DecryptForGame(enciphered));
    }

    [Fact]
    public void UserTextsOutliveOneChangeOfWeekAndSessionTextsNoLogout()
    {
        Start();
        var forUser = QVSecurity.GetInstance().EncryptForUser("mine");
        var forSession = QVSecurity.GetInstance().EncryptForSession("now");
        Assert.Equal("now", QVSecurity.GetInstance().DecryptForSession(forSession));

        // The 21 days away act as one change of week, which a user text outlives; the 7 days after
        // them bring the second.
        ComeBackAfter(days: 21);
        Assert.Equal("mine", QVSecurity.GetInstance().DecryptForUser(forUser));
        Assert.Throws<CryptographicException>(() => QVSecurity.GetInstance().DecryptForSession(forSession));

        ComeBackAfter(days: 7);
        Assert.Throws<CryptographicException>(() => QVSecurity.GetInstance().DecryptForUser(forUser));

        Users.Logout();
        Assert.StartsWith(
            "User not logged.", Assert.Throws<Exception>(() => QVSecurity.GetInstance().EncryptForUser("")).Message);

        void ComeBackAfter(int days)
        {
            // The clock moves between the restart and the new start, so the SDK meets the later
            // date when it starts.
            Driver.Restart();
            Time.Advance(TimeSpan.FromDays(days));
            Start();
        }
    }
}
