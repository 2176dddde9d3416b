/*
 * Builds a playable tray without a level file. Build makes the view, the head and a LevelManager
 * first, because the managers and Setting share them. When Setting starts, it lays the tray,
 * stands the holders, rains beads over them and adds MyLevelManager last, which gives the holders
 * their colours.
 */
using Tavo.Kit;

namespace BeadSort;

/// <summary>Two half circles and both kinds of bead, for trying the head out. The lobby does not lead here.</summary>
public sealed class TrialScene : Scene
{
    protected override Node Build()
    {
        // MyLevelManager reads holders 0 and 1, so the board needs at least two.
        var board = Boards.Named("halves");
        var view = TrayArt.View(new Space3 { Parts = 3 });
        var head = view.Add(new BeadSucker { Active = true });
        head.AddComponent(new Draggable { movementSmoothing = .9f });
        var levels = new LevelManager
        {
            BeadSucker = head,
            levelHolder = view.Add(new Node3("Level") { IsStill = true }),
            view = view,
            BeadHolderDataFOfTheRound = board.allHolderData,
        };

        return new Node("BeadSortTrial")
        {
            Children =
            [
                new Background(360, 680, 600),
                view,
                new Button("Restart", Ramp.Purple, Signs.Restart) { Box = new(200, 1130, 320, 92), Components = [new MyRestartDummy()] },
            ],
            Components =
            [
                // Disabled, it lends its sounds and loads no level.
                new GameManager { beadSucker = head.CenterPoint, levelManager = levels, Enabled = false },
                new MyGameManager { head = head, lvlManager = levels, SuckerBeadType = BeadType.yellow },
                new Setting(board, levels),
            ],
        };
    }

    sealed class Setting(LevelData board, LevelManager levels) : Component
    {
        const int BeadsInAHolder = 12;

        protected override void OnStarted()
        {
            TrayArt.Lay(levels.levelHolder, board);
            var pool = levels.view.Add(new Node3("Pool") { Position = BeadCreator.PoolPlace });
            MyBeadHolder[] holders = [.. board.allHolderData.Select(place => new MyBeadHolder(place.beadHolderType))];
            // Holders and places come from the same list, so the pairs match.
            foreach (var (holder, place) in holders.Zip(board.allHolderData))
            {
                holder.Stand(levels.levelHolder, place, levels.view);
                for (int i = 0; i < BeadsInAHolder; i++)
                {
                    // The kind changes every two beads and the colour every bead, so four in a row
                    // cover all pairings. Twelve beads give each holder three of every pairing,
                    // six yellow and six blue.
                    BeadBase bead = i % 4 < 2 ? new MyBead(shape: 0) : new Bead(shape: 2);
                    bead.JoinPool(pool, "Bead");
                    // Each bead starts one unit above the last, from 4 to 15. A ball is .74
                    // across, so they do not start inside each other.
                    var above = (place.position.OnGround() + Utility.Scatter(.3f)).AtHeight(4 + i);
                    bead.Rain(i % 2 == 0 ? BeadType.yellow : BeadType.blue, above, Quaternion.Identity);
                }
            }
            // Added after the loop, so that the holders already stand when it sets their colours
            // and counts.
            Node.AddComponent(new MyLevelManager { CircleHalfObjects = holders });
        }
    }
}
