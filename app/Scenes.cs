/*
 * Gives the host a table from scene path to a function that builds the scene. The program passes
 * it on together with the persistent path, which is a constant here and also the key of the last
 * entry. Building waits until a function is called, and each call makes a new scene, so no game is
 * constructed just because the table exists. The table itself is filled once, when the class is
 * initialised, and is offered through a read-only type. A further scene needs one more entry under
 * a path of its own.
 */
using TavoKit;
using TavoKit.GameManagementSystem;

namespace Tavo;

/// <summary>Every scene of the app by its path.</summary>
public static class Scenes
{
    /// <summary>Loaded first and never unloaded.</summary>
    public const string Persistent = Catalogue.PersistentScenePath;

    /// <summary>
    /// Entries are written through the indexer, so a repeated key raises no error: the later entry
    /// silently replaces the earlier one. Persistent stands last and would win over a scene of the
    /// same path. Keys are compared by case, so "Gallery" does not find "gallery", and indexing
    /// with an absent path throws KeyNotFoundException. Two paths build a ZandolScene; one passes
    /// standalone as true, the other passes nothing. Catalogue.Load is called inside the persistent
    /// scene's function, so that call waits until the scene is built, and is repeated if it is
    /// built again.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<Scene>> All = new Dictionary<string, Func<Scene>>
    {
        ["art_sheet"] = () => new Kit.ArtSheetScene(),
        ["bead_sort_game_scene"] = () => new BeadSort.BeadSortScene(),
        ["bead_sort_trial"] = () => new BeadSort.TrialScene(),
        ["blackjack_game_scene"] = () => new TAVO_BlackJack.BlackJackScene(),
        ["bubble_shooter_game_scene"] = () => new BubbleShooter.BubbleShooterScene(),
        ["call_break_game_scene"] = () => new CallBreak.CallBreakScene(),
        ["call_bridge_game_scene"] = () => new ZoroVozazo.CallBridgeScene(),
        ["candy_match_game_scene"] = () => new CandyMatch.CandyMatchScene(),
        ["carrom_game_scene"] = () => new CARROM.CarromScene(),
        ["chess_game_scene"] = () => new ChessGame.ChessScene(),
        ["connect_four_game_scene"] = () => new Connect4.ConnectFourScene(),
        ["dots_and_boxes_game_scene"] = () => new BoxLine.DotsAndBoxesScene(),
        ["drop_balls_game_scene"] = () => new DropBalls.DropBallsScene(),
        ["gallery"] = () => new Kit.Gallery.GalleryScene(),
        ["gallery_arranging"] = () => new Kit.Gallery.ArrangingScene(),
        ["gallery_boards"] = () => new Kit.Gallery.BoardWidgetsScene(),
        ["gallery_chips"] = () => new Kit.Gallery.ChipTableScene(),
        ["gallery_level_ends"] = () => new Kit.Gallery.LevelEndsScene(),
        ["gallery_paths"] = () => new Kit.Gallery.PathsScene(),
        ["gallery_patience"] = () => new Kit.Gallery.PatienceScene(),
        ["gallery_races"] = () => new Kit.Gallery.RaceWidgetsScene(),
        ["gallery_rack"] = () => new Kit.Gallery.RackScene(),
        ["gallery_solids"] = () => new Kit.Gallery.SolidsScene(),
        ["gallery_stars"] = () => new Kit.Gallery.StarLevelsScene(),
        ["gallery_tables"] = () => new Kit.Gallery.TablePanelsScene(),
        ["game_2048_game_scene"] = () => new Two048.Two048Scene(),
        ["gin_rummy_game_scene"] = () => new Rummy.GinRummyScene(),
        ["hearts_game_scene"] = () => new Hearts.HeartsScene(),
        ["huntsman_game_scene"] = () => new Huntsman2D.HuntsmanScene(),
        ["klondike_game_scene"] = () => new ClassicSolitaire.KlondikeScene(),
        ["lobby_scene"] = () => new TavoLobbyV2.LobbyScene(),
        ["ludo_game_scene"] = () => new Ludo.LudoScene(),
        ["multiplayer_lobby_scene"] = () => new NewMultiplayerLobby(),
        ["nine_card_game_scene"] = () => new NineCardGame.NineCardScene(),
        ["park_master_game_scene"] = () => new ParkMaster.ParkMasterScene(),
        ["park_master_test_drive"] = () => new ParkMaster.TestDriveScene(),
        ["poker_game_scene"] = () => new PokerCardGame.PokerScene(),
        ["polygon_merge_game_scene"] = () => new PolygonMarge.PolygonMergeScene(),
        ["rush_ludo_game_scene"] = () => new Ludo.RushLudoScene(),
        ["ruzido_game_scene"] = () => new Ruzido.RuzidoScene(),
        ["sevens_game_scene"] = () => new Sevens.SevensScene(),
        ["sixteen_beads_game_scene"] = () => new SixteenBeads.SixteenBeadsScene(),
        ["snake_and_ladder_game_scene"] = () => new SnakeLudo.SnakeAndLadderScene(),
        ["spades_game_scene"] = () => new Spades.SpadesScene(),
        ["spider_game_scene"] = () => new Spider.SpiderScene(),
        ["teen_patti_game_scene"] = () => new TeenPattie.TeenPattieScene(),
        ["thirteen_card_rummy_game_scene"] = () => new IndianRummy.IndianRummyScene(),
        ["three_beads_game_scene"] = () => new ThreeBeads.ThreeBeadsScene(),
        ["tic_tac_toe_game_scene"] = () => new TicTacToe.TicTacToeScene(),
        ["tile_master_editor_game_scene"] = () => new TileMaster.TileEditorScene(),
        ["tile_master_game_scene"] = () => new TileMaster.TileMasterScene(),
        ["tricky_puzzles_game_scene"] = () => new TrickyPuzzle.TrickyPuzzlesScene(),
        ["twenty_nine_game_scene"] = () => new VavavuZido.TwentyNineScene(),
        ["two_three_five_game_scene"] = () => new ThreeTwoFive.TwoThreeFiveScene(),
        ["where_is_the_floor_game_scene"] = () => new Where_is_the_floor.FloorScene(),
        ["zandol_game_scene"] = () => new ZandolMatch3.ZandolScene(),
        ["zandol_standalone_game_scene"] = () => new ZandolMatch3.ZandolScene(standalone: true),
        [Persistent] = () => new PersistentScene(Catalogue.Load()),
    };
}
