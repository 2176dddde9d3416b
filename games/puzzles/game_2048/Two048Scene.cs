/*
 * Builds the whole 2048 screen and wires it together. The visible parts are made first, then
 * GridView receives the swipes and the board, and Two048UIManager receives that view with the
 * plates, button and panels. The root holds the visible parts as children and the logic as
 * components. Tree and logic share the same objects, so a part replaced in one place must be
 * replaced in the other.
 */
using Tavo.Kit;

namespace Two048;

public sealed class Two048Scene : Scene
{
    protected override Node Build()
    {
        var swipes = new InputRecognition { FillsParent = true };
        // Centred on x = 360, as 42 + 636 / 2 shows. The prefab is a function, so each call makes
        // a new GridBox.
        var board = new GridBoard
        {
            Box = new(42, 350, 636, 636),
            m_Margin = 6,
            m_Padding = 8,
            m_GridUIPrefab = () => new GridBox { m_MinAnimLength = .15f },
        };
        var score = new ScorePlate("Score", Pieces.Star) { Box = new(24, 188, 328, 108) };
        var best = new ScorePlate("Highscore", Pieces.Trophy) { Box = new(368, 188, 328, 108) };
        var restart = new Button("Restart", Ramp.Blue, Signs.Restart) { Box = new(204, 1040, 312, 92), RestartsGame = true };
        var lesson = new LessonPill("Drag or use the arrow keys: equal tiles merge") { Place = Place.At(360, 1184) };
        var title = new Lettering("2048", Ramp.Orange, 96) { Arch = 8, Place = Place.At(360, 84) };
        // It does not start by being shown; something has to set it off.
        var confetti = new Confetti { PlaysWhenShown = false };
        var gameOver = new GameOverPanel();
        // Gathers all that stands round the board under one node, so that Two048UIManager can
        // handle it as a whole, apart from the board, the confetti and the panel.
        var surroundings = new Node("Surroundings")
        {
            FillsParent = true,
            Children =
            [
                new LevelHeader { Plate = { Active = false } },
                title,
                Spark(206, 58, size: 34, Palette.LiveNumber),
                Spark(520, 108, size: 26, Palette.LiveNumber),
                Spark(508, 44, size: 18, Colour.White),
                score,
                best,
                restart,
                lesson,
            ],
        };

        // Made before the manager, the sounds and the playable, which all reach the game through
        // this one view.
        var game = new GridView { m_AnimationDuration = .12f, m_InputRecognition = swipes, board = board };
        var screens = new Two048UIManager
        {
            m_GridView = game,
            m_CurrentScoreText = score,
            m_HighScoreText = best,
            m_GameOverPanel = gameOver,
            m_RestartBtn = restart,
            lesson = lesson,
            title = title,
            confetti = confetti,
            surroundings = surroundings,
        };

        return new Node("2048")
        {
            Children = [new Picture(NumberArt.Roofs), swipes, surroundings, board, confetti, gameOver],
            Components = [game, screens, new G2048AudioManager { m_GridView = game, m_InputRecog = swipes }, new Two048Playable(screens)],
        };
    }

    static Picture Spark(float x, float y, float size, Colour tint) =>
        new(Pieces.Sparkle) { Size = new(size), Place = Place.At(x, y), Tint = tint };
}
