using TavoKit;
using TavoKit.GameManagementSystem;

namespace Tavo;

/// <summary>Every scene of the app by its path.</summary>
public static class Scenes
{
    /// <summary>Loaded first and never unloaded.</summary>
    public const string Persistent = Catalogue.PersistentScenePath;

    public static readonly IReadOnlyDictionary<string, Func<Scene>> All = new Dictionary<string, Func<Scene>>
    {
        ["art_sheet"] = () => new Kit.ArtSheetScene(),
        ["bead_sort_game_scene"] = () => new BeadSort.BeadSortScene(),
        ["bead_sort_trial"] = () => new BeadSort.TrialScene(),
        ["blackjack_game_scene"] = () => new TAVO_BlackJack.BlackJackScene(),
        ["call_break_game_scene"] = () => new CallBreak.CallBreakScene(),
        ["call_bridge_game_scene"] = () => new ZoroVozazo.CallBridgeScene(),
        ["candy_match_game_scene"] = () => new CandyMatch.CandyMatchScene(),
        ["chess_game_scene"] = () => new ChessGame.ChessScene(),
        ["bubble_shooter_game_scene"] = () => new BubbleShooter.BubbleShooterScene(),
        ["connect_four_game_scene"] = () => new Connect4.ConnectFourScene(),
        ["dots_and_boxes_game_scene"] = () => new BoxLine.DotsAndBoxesScene(),
        ["drop_balls_game_scene"] = () => new DropBalls.DropBallsScene(),
        ["gallery"] = () => new Kit.Gallery.GalleryScene(),
        ["gallery_arranging"] = () => new Kit.Gallery.ArrangingScene(),
        ["gallery_boards"] = () => new Kit.Gallery.BoardWidgetsScene(),
        ["gallery_level_ends"] = () => new Kit.Gallery.LevelEndsScene(),
        ["gallery_stars"] = () => new Kit.Gallery.StarLevelsScene(),
        ["gallery_patience"] = () => new Kit.Gallery.PatienceScene(),
        ["gallery_rack"] = () => new Kit.Gallery.RackScene(),
        ["gallery_solids"] = () => new Kit.Gallery.SolidsScene(),
        ["gallery_chips"] = () => new Kit.Gallery.ChipTableScene(),
        ["gallery_races"] = () => new Kit.Gallery.RaceWidgetsScene(),
        ["gallery_tables"] = () => new Kit.Gallery.TablePanelsScene(),
        ["gallery_paths"] = () => new Kit.Gallery.PathsScene(),
        ["lobby_scene"] = () => new TavoLobbyV2.LobbyScene(),
        ["multiplayer_lobby_scene"] = () => new NewMultiplayerLobby(),
        ["gin_rummy_game_scene"] = () => new Rummy.GinRummyScene(),
        ["hearts_game_scene"] = () => new Hearts.HeartsScene(),
        ["huntsman_game_scene"] = () => new Huntsman2D.HuntsmanScene(),
        ["ludo_game_scene"] = () => new Ludo.LudoScene(),
        ["nine_card_game_scene"] = () => new NineCardGame.NineCardScene(),
        ["ruzido_game_scene"] = () => new Ruzido.RuzidoScene(),
        ["rush_ludo_game_scene"] = () => new Ludo.RushLudoScene(),
        ["poker_game_scene"] = () => new PokerCardGame.PokerScene(),
        ["sixteen_beads_game_scene"] = () => new SixteenBeads.SixteenBeadsScene(),
        ["sevens_game_scene"] = () => new Sevens.SevensScene(),
        ["spades_game_scene"] = () => new Spades.SpadesScene(),
        ["teen_patti_game_scene"] = () => new TeenPattie.TeenPattieScene(),
        ["three_beads_game_scene"] = () => new ThreeBeads.ThreeBeadsScene(),
        ["thirteen_card_rummy_game_scene"] = () => new IndianRummy.IndianRummyScene(),
        ["snake_and_ladder_game_scene"] = () => new SnakeLudo.SnakeAndLadderScene(),
        ["klondike_game_scene"] = () => new ClassicSolitaire.KlondikeScene(),
        ["spider_game_scene"] = () => new Spider.SpiderScene(),
        ["carrom_game_scene"] = () => new CARROM.CarromScene(),
        ["tic_tac_toe_game_scene"] = () => new TicTacToe.TicTacToeScene(),
        ["twenty_nine_game_scene"] = () => new VavavuZido.TwentyNineScene(),
        ["two_three_five_game_scene"] = () => new ThreeTwoFive.TwoThreeFiveScene(),
        ["tile_master_game_scene"] = () => new TileMaster.TileMasterScene(),
        ["tile_master_editor_game_scene"] = () => new TileMaster.TileEditorScene(),
        ["game_2048_game_scene"] = () => new Two048.Two048Scene(),
        ["park_master_game_scene"] = () => new ParkMaster.ParkMasterScene(),
        ["park_master_test_drive"] = () => new ParkMaster.TestDriveScene(),
        ["polygon_merge_game_scene"] = () => new PolygonMarge.PolygonMergeScene(),
        ["tricky_puzzles_game_scene"] = () => new TrickyPuzzle.TrickyPuzzlesScene(),
        ["where_is_the_floor_game_scene"] = () => new Where_is_the_floor.FloorScene(),
        ["zandol_game_scene"] = () => new ZandolMatch3.ZandolScene(),
        ["zandol_standalone_game_scene"] = () => new ZandolMatch3.ZandolScene(standalone: true),
        [Persistent] = () => new PersistentScene(Catalogue.Load()),
    };
}
