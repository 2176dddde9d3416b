using Tavo.Kit;
using TavoUI;

namespace Ludo;

public sealed class RushLudoScene : Scene
{
    protected override Node Build()
    {
        var stage = new LudoMenuStage(isRush: true);
        var board = new RushBoardView();
        var waiting = new RushWaitingScreen();
        var picker = new LudoBeadSelection { gameName = LudoBeadSelection.GameName.Rush };
        var emoji = new EmojiPanel { ButtonBox = RaceTable.EmojiButtonBox, PickerBox = RaceTable.EmojiPickerBox };
        var takeOver = new Button("Tap to take over", Ramp.Green)
        {
            Box = new(27, 1122, 565, 92),
            Radius = 28,
            Indent = 80,
            Active = false,
            Content = [new Portrait(Portraits.Computer, 70) { Place = Place.At(76, 41) }],
        };
        var table = new RaceTable("Rush Ludo", board) { Children = [waiting, takeOver, emoji] };
        var frame = new RaceFrame
        {
            Menu = new(stage, new ChoiceRow(new Choice("Online", Opponent: Portraits.Men[0]), Choice.Computer, Choice.PassAndPlay)),
            Table = table,
            Picker = picker,
            Result = new() { ScoreCaption = "Kills" },
        };

        var chat = new ChatManagerLudo { Table = table, m_Panel = emoji };
        var game = new RushLudoGameManager
        {
            frame = frame,
            MainMenuUI = stage,
            gameBoard = board,
            Picker = picker,
            WaitingMenu = waiting,
            ChatSystem = chat,
            BotActiveButton = takeOver,
        };
        return new Node("RushLudo")
        {
            Children = [new Background(360, 620, 620), table, frame.Menu, picker, frame.Result],
            Components = [new RushLudoAudioManager(game), frame, chat, game],
        };
    }
}
