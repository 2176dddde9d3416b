/*
 * Runs the storage classes against a real temporary folder: records, text files, the claim on the
 * folder, preferences, secrets and settings. The folder path is shared state, as it goes into the
 * static DataFolder.Root before a test body starts. xUnit builds a new instance for each test, so
 * each works in a fresh folder. Restart stands in for a new run of the program, and Dispose uses
 * it too before it deletes the folder.
 */
using System.Runtime.InteropServices;

namespace Tavo.Tests.Storage;

public sealed class StorageTests : IDisposable
{
    /// <summary>
    /// The inner assignment runs first, so the root is set and the field keeps the same path for
    /// Restart and Dispose.
    /// </summary>
    readonly string folder = DataFolder.Root = Directory.CreateTempSubdirectory("tavo").FullName;

    /// <summary>
    /// Clubs is zero and so the value of an unset trump, which is why the tests read Hearts to show
    /// that a value arrived.
    /// </summary>
    public enum Suit { Clubs, Hearts }

    public void Dispose()
    {
        // Setting the root anew brings waiting writes to disk first, so none is left to land in a
        // folder that is being deleted.
        Restart();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void RecordsKeepTheOrderOfMaps()
    {
        // The keys end as 0, 3, 1: 2 is removed and 1 comes last. A sorted map would give 0, 1, 3
        // instead.
        var table = new Table { trick = { [2] = Suit.Hearts, [0] = Suit.Clubs, [3] = Suit.Clubs }, at = new(1.5f, -2) };
        table.trick.Remove(2);
        table.trick[1] = Suit.Hearts;
        Records.Save("table.sav", table);

        var loaded = Records.Load<Table>("table.sav")!;

        Assert.Equal([0, 3, 1], loaded.trick.Keys);
        Assert.Equal(table.at, loaded.at);
        Assert.DoesNotContain(nameof(Table.Played), DataFolder.ReadText("table.sav"));
    }

    [Fact]
    public void MissingAndNullMembersKeepTheirDefaults()
    {
        // A null name and missing seats keep the initializers of Table, the enum is read by name,
        // and the unknown member is skipped.
        var table = Records.FromJson<Table>("""{ "name": null, "trump": "Hearts", "unknown": 1 }""");

        Assert.Equal(("table", 4, Suit.Hearts), (table.name, table.seats, table.trump));
    }

    /// <summary>
    /// The cases are no text, a JSON null, a record cut off midway, a wrong type, and sound JSON
    /// that the check passed to Load turns down because 99 is above 4.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{\"seats\": 4, \"na")]
    [InlineData("{\"seats\": \"many\"}")]
    [InlineData("{\"seats\": 99}")]
    public void ADamagedRecordIsPutAsideAndCountsAsMissing(string text)
    {
        DataFolder.WriteText("table.sav", text);

        Assert.Null(Records.Load<Table>("table.sav", table => table.seats <= 4));
        Assert.False(DataFolder.Exists("table.sav"));
        Assert.Equal(text, DataFolder.ReadText("table.sav.damaged"));
    }

    [Fact]
    public void SavesThatDoNotWaitKeepTheirPlaceAmongAllOthers()
    {
        for (int move = 1; move <= 20; move++)
            DataFolder.WriteTextBehind("table.sav", $"{move}");
        // The read has to see the last of the twenty queued writes without being told to wait.
        Assert.Equal("20", DataFolder.ReadText("table.sav"));

        // If this write landed after the deletion, table.sav would come back and the folder would
        // hold two files.
        DataFolder.WriteTextBehind("table.sav", "over");
        DataFolder.Delete("table.sav");
        DataFolder.WriteTextBehind("last.sav", "kept");
        Restart();

        Assert.Equal("last.sav", Path.GetFileName(Assert.Single(Directory.GetFiles(folder))));
    }

    [Fact]
    public void AFailedWriteLeavesNothingBeside()
    {
        // A folder already stands at the target path, so the text cannot take that name and the
        // write has to fail.
        Directory.CreateDirectory(DataFolder.PathOf("saves/taken"));

        Assert.False(DataFolder.WriteText("saves/taken", "text"));
        Assert.Empty(DataFolder.List("saves"));
    }

    [Fact]
    public void TheFolderServesOneProgramAtATime()
    {
        Assert.True(DataFolder.TryClaim(out var first));
        Assert.False(DataFolder.TryClaim(out _));

        first!.Dispose();
        Assert.True(DataFolder.TryClaim(out var second));
        second!.Dispose();
    }

    [Fact]
    public void AFolderThatCannotBeWrittenAnyMoreIsNotClaimed()
    {
        // Anybody may read what a first run has left, and nobody may add to it.
        const UnixFileMode Readable = (UnixFileMode)0b101_101_101;
        // The test needs setfsuid from libc and Unix file modes.
        if (!OperatingSystem.IsLinux())
            return;

        Assert.True(DataFolder.TryClaim(out var first));
        first!.Dispose();
        File.SetUnixFileMode(folder, Readable);
        int user = ActOnFilesAs(65534);
        try
        {
            // True with a null claim means that no other program holds the folder but it cannot be
            // written; false is kept for a folder in use.
            Assert.True(DataFolder.TryClaim(out var second));
            Assert.Null(second);
        }
        finally
        {
            // The old user comes back first, because only the owner or root may change the mode.
            // Dispose then needs the write right to delete the folder.
            ActOnFilesAs(user);
            File.SetUnixFileMode(folder, Readable | UnixFileMode.UserWrite);
        }
    }

    [Fact]
    public void AFullDiskIsNotClaimedAndKeepsNoTrial()
    {
        if (!OperatingSystem.IsLinux())
            return;

        string trial = DataFolder.PathOf("trial.new");
        Directory.CreateDirectory(folder);
        // Opening this device works but writing to it fails for lack of space, so the trial file
        // meets a full disk.
        File.CreateSymbolicLink(trial, "/dev/full");
        Assert.True(DataFolder.TryClaim(out var claim));
        Assert.Null(claim);
        Assert.DoesNotContain(trial, Directory.GetFiles(folder));
    }

    [Fact]
    public void NamesCannotLeaveTheFolder() => Assert.Throws<ArgumentException>(() => DataFolder.WriteText("../escape", ""));

    [Fact]
    public void PreferencesOutliveTheRunAndHoldOneValueAKey()
    {
        Preferences.SetInt("chips", 5);
        Preferences.SetFloat("chips", 2.5f);
        Preferences.SetString("name", "Ravi");
        Preferences.SetInt("gone", 1);
        Preferences.DeleteKey("gone");
        Restart();

        // The float took the place of the integer 5 under the same key, so asking for an integer
        // gives the default of -1.
        Assert.Equal((-1, 2.5f, "Ravi"), (Preferences.GetInt("chips", -1), Preferences.GetFloat("chips"), Preferences.GetString("name")));
        Assert.False(Preferences.HasKey("gone"));
    }

    [Fact]
    public void OnlyTheOwnerCanReadSecrets()
    {
        Secrets.Set("token", "open sesame");

        Assert.Equal("open sesame", Secrets.Get("token"));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(DataFolder.PathOf("secrets.json")));
    }

    [Fact]
    public void ThePlayersSettingsApplyAndOverridesEndWithTheRun()
    {
        DataFolder.WriteText("settings.json", """{ "host": "http://here", "on": true }""");
        // The override lasts only until Restart, after which the value from the file counts.
        AppSettings.Set("host", "http://there");
        Restart();

        Assert.Equal(("http://here", true), (AppSettings.Text("host"), AppSettings.Flag("on")));
        Assert.Equal("", AppSettings.Text("other"));
    }

    void Restart() => DataFolder.Root = folder;

    /// <summary>For this thread alone, so that the rights of a folder also hold for root. Gives back who it was.</summary>
    [DllImport("libc", EntryPoint = "setfsuid")]
    static extern int ActOnFilesAs(int user);

    public sealed class Table
    {
        public string name = "table";
        public int seats = 4;
        public Suit trump;
        public Vector2 at;
        public OrderedDictionary<int, Suit> trick = [];

        /// <summary>
        /// Computed from trick and without a setter, so it must stay out of the saved text.
        /// </summary>
        public int Played => trick.Count;
    }
}
