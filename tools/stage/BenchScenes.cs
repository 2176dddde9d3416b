/*
 * Builds the heavy content that Bench shows: a cloud of particles, a crowd of mixed nodes and an
 * oversized catalogue for the lobby. Particles and Crowd return loose nodes for the driver to
 * show, while FullCatalogue returns an AppTemplate from which a PersistentScene is made. Places,
 * angles and scores come from Chance, so they follow its seed.
 */
using Tavo.Kit;
using TavoKit.GameManagementSystem;

namespace Tavo.Stage;

/// <summary>Scenes that exist only to be timed.</summary>
static class BenchScenes
{
    static readonly Ramp[] Ramps = [Ramp.Red, Ramp.Green, Ramp.Blue, Ramp.Gold, Ramp.Purple, Ramp.Orange, Ramp.Teal, Ramp.Pink];

    public static Node Particles(int count) => new("Particles")
    {
        Children =
        [
            new Background(),
            new ParticleEmitter(Pieces.Petal)
            {
                Limit = count,
                Rate = 2 * count,
                Seconds = (1.2f, 1.8f),
                Speed = (60, 420),
                Spin = (-200, 200),
                Colours = [.. Ramps.Select(ramp => ramp.Light)],
            },
        ],
    };

    /// <summary>300 sprites of 24 kinds, a whole deck and 60 outlined texts.</summary>
    public static Node Crowd(bool moving)
    {
        Sprite[] kinds = [.. Ramps.SelectMany(ramp => new[] { Pieces.Ball(ramp), Pieces.Disc(ramp), Pieces.Pawn(ramp) })];
        // The eight ramps in three shapes make 24 kinds, so each appears 12 or 13 times among 300.
        // Card i takes suit i / 13 and value 2 + i % 13: card 0 is value 2 of suit 0, card 51
        // value 14 of suit 3.
        Node[] crowd =
        [
            .. Enumerable.Range(0, 300).Select(i => new Picture(kinds[i % kinds.Length]) { Size = new(64) }),
            .. Enumerable.Range(0, 52).Select(i =>
                new Picture(CardArt.Face((Suit)(i / 13), 2 + i % 13)) { Size = new(100, 140), Rotation = Chance.Range(-30f, 30f) }),
            .. Enumerable.Range(0, 60).Select(_ => new Label($"Score {Chance.Range(0, 10000)}", TextStyle.Outlined(26, Ramp.Blue))),
        ];
        // A move lasts ten seconds, longer than the 450 frames that Bench runs, which take 7.5
        // seconds at 60 a second; the nodes are thus still moving in the last timed frame.
        foreach (var node in crowd)
        {
            node.Position = Anywhere();
            if (moving)
                node.MoveTo(Anywhere(), 10).SetEase(Ease.Linear);
        }
        return new Node("Crowd") { Children = [new Background(), .. crowd] };
    }

    /// <summary>So many games, which borrow the pictures of those that ship.</summary>
    public static AppTemplate FullCatalogue(int count)
    {
        string[] kinds = ["card", "broad", "casual"];
        // Cuts "games/hearts/art/icon.svg" down to "hearts". The stand-by entry keeps the list
        // from being empty, as id % folders.Length would then divide by zero.
        string[] folders =
        [
            .. Assets.List("games").Where(path => path.EndsWith("/art/icon.svg"))
                .Select(path => path["games/".Length..^"/art/icon.svg".Length])
                .DefaultIfEmpty("none"),
        ];
        // The remainders deal out the variety: game 5 gets kind 5 % 3 = 2, "casual", and style 5 %
        // 4 = 1.
        var games = Enumerable.Range(1, count).Select(id => new Game(new GameEntry
        {
            id = id,
            name = $"Game {id}",
            folder = folders[id % folders.Length],
            kind = kinds[id % kinds.Length],
            style = (Game.ButtonStyle)(id % 4),
        }));

        var shipped = Catalogue.Load();
        return new AppTemplate(shipped.PersistentScene, shipped.MainLobby, [.. games], shipped.AllOtherLobbies);
    }

    static Vector2 Anywhere() => new(Chance.Range(-320f, 320f), Chance.Range(-590f, 590f));
}
