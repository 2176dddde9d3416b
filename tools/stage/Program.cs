/*
 * Picks a command by the shape of the arguments, runs it and returns its result as the exit code.
 * Arguments that fit no command throw the usage text, which the first catch prints as a bare
 * message, as it does for other mistakes in the input. The second catch prints the whole error
 * with its stack trace, since there the cause is not plain. Both end with exit code 1.
 */
using Tavo.Stage;

const string Usage = """
    stage games
    stage scenes
    stage play GAME [--for 120] [--seed 1] [--scene 0] [--level N] [--out DIR]
    stage picture NAME [--at 1,5] [--do "tap Play, wait 1"] [--size 720x1280] [--seed 1] [--scene 0] [--level N] [--solids PERCENT] --out DIR
    stage compare GAME [--seed 1] --out DIR (a round in the window and without one; fails where their pictures differ)
    stage sounds --out DIR
    stage bench
    stage bench GAME [--for 20] [--seed 1] [--scene 0] [--level N]
    stage tour

    NAME is a game, "lobby", "gallery" or a scene. Places are design units from the upper left.
    Actions: tap NAME|TEXT|X Y, drag X Y X Y, route SECONDS X Y X Y ..., hold SECONDS X Y, press X Y, move X Y, release X Y,
    wheel NOTCHES, key KEY, type TEXT, wait SECONDS, moves COUNT (the game's sensible ones),
    finish (play to the end of the round), shot (a picture now).
    A tap at a place comes at once, even as the second half of a double click; one by name waits until it counts.
    """;

try
{
    // The arms are tried from the top, so the compare that ends in "--window only", as
    // Comparison.Run starts it, stands before the plain one. There the two words would reach
    // Options, which refuses a name it isn't told of.
    return args switch
    {
        ["games"] => Commands.Games(byScene: false),
        ["scenes"] => Commands.Games(byScene: true),
        ["play", var game, .. var rest] => Commands.Play(game, new Options(rest, "for", "seed", "scene", "level", "out")),
        ["picture", var name, .. var rest] => Commands.Picture(name, new Options(rest, "at", "do", "size", "seed", "scene", "level", "solids", "out")),
        ["compare", var game, .. var rest, "--window", "only"] => Comparison.PlayInWindow(game, new Options(rest, "seed", "out")),
        ["compare", var game, .. var rest] => Comparison.Run(game, new Options(rest, "seed", "out")),
        ["sounds", "--out", var folder] => Commands.Sounds(folder),
        ["bench"] => Bench.Run(),
        ["tour"] => GameBench.Tour(),
        ["bench", var game, .. var rest] => GameBench.Run(game, new Options(rest, "for", "seed", "scene", "level")),
        _ => throw new ArgumentException(Usage),
    };
}
catch (Exception error) when (error is ArgumentException or FormatException or InvalidOperationException or TimeoutException)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
catch (Exception error)
{
    Console.Error.WriteLine(error);
    return 1;
}
