using TavoUI;

namespace Ludo;

public sealed class LudoScene : Scene
{
    protected override Node Build()
    {
        var stage = new LudoMenuStage(isRush: false);
        var themes = new LudoThemeMenu();
        var effects = new LudoEffects();
        var view = new LudoBoardView { Children = [effects] };
        var emoji = new EmojiPanel { ButtonBox = RaceTable.EmojiButtonBox, PickerBox = RaceTable.EmojiPickerBox };
        var scenery = new Picture { FillsParent = true };
        var behindBoard = new Picture { Size = new(1240), Place = Place.At(360, 604) };
        var table = new RaceTable("Ludo", view) { Ground = [scenery, behindBoard], Children = [emoji] };
        var frame = new RaceFrame
        {
            Menu = new(stage, new ChoiceRow(Choice.Computer, Choice.PassAndPlay)),
            Table = table,
            Result = new(),
            Extra = themes.Stall,
        };

        var chat = new LudoChatingSystem { Table = table, EmojiButton = emoji };
        var board = new LudoBoardManager
        {
            View = view,
            Effects = effects,
            gamePlayBackroundImage = scenery,
            boardBackroundImage = behindBoard,
        };
        var game = board.Game = new LudoGameManager { Table = table, Board = board, Chat = chat };

        // It starts last, because a restart begins its match at once.
        var screens = game.UiManager = new LudoUiManager { Order = 1, Game = game, frame = frame, mainMenu = stage, themeMenu = themes };
        return new Node("Ludo")
        {
            Children = [new Background(), table, frame.Menu, themes, frame.Result],
            Components = [new LudoAudioManager(), frame, chat, board, game, screens],
        };
    }
}
