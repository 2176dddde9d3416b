/*
 * Builds the texts that the table shows and holds its fixed names. The sentences about a seat take
 * its name from an array indexed by seat number, so each array needs an entry for every seat, in
 * the same order: the person, right, top, left. The arrays differ in wording to suit the sentence
 * they go into, and can't be swapped freely.
 */
using VELTO_KIT;

namespace VavavuZido;

/// <summary>The table's tags, the names set aside for its events, and what its banners say of a seat.</summary>
public static class VavavuZidoStrings
{
    public const string GameTagName = "VavavuZidoGame";
    public const string UiTagName = "VavavuZidoUIManager";

    public const string MATCH_START = "g29_match_start";
    public const string MATCH_COMPLETE = "g29_match_complete";
    public const string MATCH_SCORE = "g29_match_score";
    public const string MATCH_WIN = "g29_match_win";
    public const string MATCH_LOSE = "g29_match_lose";
    public const string SINGLE_HAND = "g29_playing_single_hand";
    public const string SEVENTH_CARD = "g29_choosing_seventh_card";
    public const string JOKER_TRUMP = "g29_choosing_joker_trump";

    /// <summary>
    /// Used for the person and for bots alike when a seat has no card that it can play.
    /// </summary>
    public const string TrumpNotShown = "Trump wasn't shown !";
    public const string OpponentsWithoutTrump = "The bidder's opponents have no trump";

    static readonly string[] bidders = ["You", "Right", "Top", "Left"];
    static readonly string[] jackHolders = ["You", "Opponent (Right)", "Your TeamMate", "Opponent (Left)"];
    static readonly string[] handHolders = ["You", "Opponent(RIGHT)", "Your Partner", "Opponent(LEFT)"];
    /// <summary>
    /// The first entry carries its own verb so that the shared ending fits: seat 0 gives "You've
    /// got Marriage !" and seat 2 gives "Your Partner got Marriage !".
    /// </summary>
    static readonly string[] marriageHolders = ["You've", "Opponent (RIGHT)", "Your Partner", "Opponent (LEFT)"];

    /// <summary>
    /// Seat 2 with a bid of 18 gives "Top (18)".
    /// </summary>
    public static string Bidder(int seat, int bid) => $"{bidders[seat]} ({bid})";

    public static string FourJacks(int seat) => $"{jackHolders[seat]} got 4 Jacks. Not allowed.";

    public static string NoPoints(int seat) => $"{handHolders[seat]} got no Point Card !";

    public static string OneSuit(int seat) => $"{handHolders[seat]} got only One Card Type !";

    /// <param name="seventh">The bidder's trump that is set aside, which may be a point card itself.</param>
    public static string NoTrumpPoints(ICard seventh) =>
        $"The bidder has no {(seventh.CardPoint > 0 ? "other " : "")}point card in {seventh.CardType.ToString().ToLowerInvariant()}s";

    public static string Marriage(int seat) => $"{marriageHolders[seat]} got Marriage !";

    /// <summary>At its limits the bid stays as it is.</summary>
    public static string BidAfterMarriage(int before, int bid) =>
        $"Bid {(bid < before ? "Reduced to" : bid > before ? "Increased to" : "stays at")} {bid}";
}
