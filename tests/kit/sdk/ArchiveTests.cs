/*
 * Builds small tar.gz archives in the test's data folder and checks how Utility unpacks them and
 * refuses bad ones. Archive writes the file, the tests may then damage its bytes, and Utility
 * either extracts it into a folder or removes just the gzip layer. Since an entry's content is its
 * own name, the text found at a path tells which entry landed there.
 */
using System.Formats.Tar;
using System.IO.Compression;
using System.Text;
using QV;

namespace Tavo.Tests.Sdk;

public sealed class ArchiveTests : SceneTest
{
    [Fact]
    public void TheTopFolderIsReplacedByTheExtractFolder()
    {
        // The older text is longer than the new one, so an overwrite that did not cut the file to
        // length would leave a tail and fail the first comparison.
        DataFolder.WriteText("pack/a.txt", "an older and much longer text");

        Utility.ExtractTarGz(Archive("./top/", "./top/a.txt", "top/sub/b.txt", "loose.txt"), DataFolder.Root, "pack");

        Assert.Equal("./top/a.txt", DataFolder.ReadText("pack/a.txt"));
        Assert.Equal("top/sub/b.txt", DataFolder.ReadText("pack/sub/b.txt"));
        Assert.Equal("loose.txt", DataFolder.ReadText("pack/loose.txt"));
    }

    [Theory]
    [InlineData("top/../escaped")]
    [InlineData("top/../pack-two/escaped")]
    [InlineData("top/{root}/escaped")]
    public void AnEntryThatLeavesItsFolderIsRefused(string name)
    {
        // Attribute arguments must be constants, so the absolute path of the data folder is put in
        // here at run time.
        var archive = Archive(name.Replace("{root}", DataFolder.Root));

        Assert.Throws<InvalidDataException>(() => Utility.ExtractTarGz(archive, DataFolder.Root, "pack"));
        Assert.Empty(Directory.GetFiles(DataFolder.Root, "escaped", SearchOption.AllDirectories));
    }

    [Fact]
    public void AFileIsUncompressedOnceAndWithoutItsVersion()
    {
        QVSDKDelegate.Init();
        var packed = Archive("top/a.txt");

        Assert.Equal(DataFolder.PathOf("levels"), Utility.UncompressFile(packed, DataFolder.Root));
        Assert.Contains("top/a.txt", DataFolder.ReadText("levels"));
        // The second call finds "levels" already there and answers with an empty string instead of
        // a path.
        Assert.Equal("", Utility.UncompressFile(packed, DataFolder.Root));
    }

    [Fact]
    public void ADownloadThatBrokeOffIsAFailureAndLeavesNoFile()
    {
        QVSDKDelegate.Init();
        var packed = Archive("top/a.txt");
        // A gzip trailer takes 8 bytes, so losing 30 also cuts into the compressed data.
        File.WriteAllBytes(packed, File.ReadAllBytes(packed)[..^30]);

        Assert.Throws<InvalidDataException>(() => Utility.UncompressFile(packed, DataFolder.Root));
        Assert.False(DataFolder.Exists("levels"));
    }

    [Fact]
    public void AnArchiveThatFailsItsChecksumIsRefused()
    {
        var packed = Archive("top/a.txt");
        var bytes = File.ReadAllBytes(packed);
        // The trailer is a 4-byte CRC followed by a 4-byte length. The sixth byte from the end is
        // in the CRC, so the data still unpacks but no longer matches its checksum.
        bytes[^6] ^= 1;
        File.WriteAllBytes(packed, bytes);

        Assert.Throws<InvalidDataException>(() => Utility.ExtractTarGz(packed, DataFolder.Root, "pack"));
        Assert.False(DataFolder.Exists("pack/a.txt"));
    }

    /// <summary>Each file holds its own name.</summary>
    static string Archive(params string[] names)
    {
        var path = DataFolder.PathOf("levels-1.tar.gz");
        // Disposing the writer also closes the gzip and file streams, so the archive is complete
        // when the caller gets the path.
        using var writer = new TarWriter(new GZipStream(File.Create(path), CompressionMode.Compress));
        foreach (var name in names)
        {
            var content = new MemoryStream(Encoding.UTF8.GetBytes(name));
            writer.WriteEntry(name.EndsWith('/')
                ? new PaxTarEntry(TarEntryType.Directory, name)
                : new PaxTarEntry(TarEntryType.RegularFile, name) { DataStream = content });
        }
        return path;
    }
}
