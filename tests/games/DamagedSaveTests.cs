/*
 * Checks that a game survives a damaged save. The test plays a game, compares the files on disk
 * with those from before, and takes the ones that changed. For each file and each kind of damage
 * it restores the full set with that one file spoilt, starts the app again and plays on.
 */
using System.Text.RegularExpressions;

namespace Tavo.Tests;

/// <summary>Finds the files that a game keeps by playing it, and damages each of them in turn.</summary>
public sealed partial class DamagedSaveTests : AppTest
{
    /// <summary>
    /// The last two keep the JSON well formed and spoil only its values: {"level":3} becomes
    /// {"level":-7}.
    /// </summary>
    static readonly (string Name, Func<string, string> Apply)[] Damages =
    [
        ("cut short", text => text[..(text.Length / 2)]),
        ("empty", _ => ""),
        ("of the wrong shape", _ => """[{ "level": [null] }]"""),
        ("with negative numbers", text => Number().Replace(text, "-7")),
        ("with huge numbers", text => Number().Replace(text, $"{int.MaxValue}")),
    ];

    [Theory]
    [MemberData(nameof(EveryGameTests.Games), MemberType = typeof(EveryGameTests))]
    public void TheGameStillPlaysAndNoOtherFileSuffers(string game)
    {
        var before = QuitAndRead();
        Driver.StartApp();
        Driver.OpenGame(game);
        new ImpatientPlayer(Driver).FinishRound();
        Play(seconds: 15);
        var saved = QuitAndRead();

        // A file that is new has no earlier text, so it compares as null and is included.
        foreach (string file in saved.Keys.Where(file => IsKeptByAGame(file) && saved[file] != before.GetValueOrDefault(file)))
        {
            foreach (var (damage, apply) in Damages)
            {
                // Starts from the saved set each time, so that damage does not add up between
                // rounds.
                Restore(new(saved) { [file] = apply(saved[file]) });
                Driver.StartApp();
                Driver.OpenGame(game);
                int touches = Play(seconds: 8);

                // The spoilt file may be set aside under its own name; any other ".damaged" file
                // means that the harm spread. Reading happens before the errors are taken, so
                // errors raised while quitting count too.
                string[] putAside = [.. QuitAndRead().Keys.Where(name => name.EndsWith(".damaged") && name != file + ".damaged")];
                string[] faults = [.. Driver.TakeErrors(), .. putAside];
                Assert.True(touches > 0 && faults.Length == 0, $"{file} {damage}: {string.Join('\n', faults)}");
            }
        }
    }

    /// <summary>The lobby's and the SDK's files change with every game, and have tests of their own.</summary>
    static bool IsKeptByAGame(string file) => file != TavoLobbyV2.LobbyDataHandler.SessionDataLocation && !file.StartsWith("qvsdk");

    /// <summary>A number that stands as a value in JSON.</summary>
    [GeneratedRegex(@"(?<=[:,\[])-?\d+(\.\d+)?(?=[,\]}])")]
    private static partial Regex Number();

    /// <summary>
    /// A new player each time, so that the touches are those of this run alone.
    /// </summary>
    int Play(float seconds)
    {
        var player = new ImpatientPlayer(Driver);
        player.Play(seconds);
        return player.Touches;
    }

    Dictionary<string, string> QuitAndRead()
    {
        Driver.Restart();
        return Directory.GetFiles(Driver.Home, "*", SearchOption.AllDirectories)
            .ToDictionary(path => Path.GetRelativePath(Driver.Home, path), File.ReadAllText);
    }

    void Restore(Dictionary<string, string> files)
    {
        // Deletes files but not folders, so the writes below find their folders in place.
        foreach (string path in Directory.GetFiles(Driver.Home, "*", SearchOption.AllDirectories))
            File.Delete(path);
        foreach (var (name, text) in files)
            File.WriteAllText(Path.Combine(Driver.Home, name), text);
    }
}
