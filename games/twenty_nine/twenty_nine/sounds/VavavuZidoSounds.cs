/*
 * Loads the table's clips from a single sound file into static fields, once for the whole program,
 * and picks the bell for a bid by its distance above the lowest bid: 16 asks for note 0, 28 for
 * note 12.
 */
using Tavo.Kit;

namespace VavavuZido;

/// <summary>The table's own sounds.</summary>
public static class VavavuZidoSounds
{
    public static readonly SoundClip DOUBLE = Load("double");
    public static readonly SoundClip REDOUBLE = Load("redouble");
    public static readonly SoundClip SET = Load("full_set");
    public static readonly SoundClip SINGLE = Load("single_hand");
    public static readonly SoundClip TRUMP_REVEAL = Load("trump_reveal");
    public static readonly SoundClip OHNO = Load("oh_no");
    public static readonly SoundClip PASS = Load("pass");

    /// <summary>A bell that is one note higher for each higher bid.</summary>
    public static SoundClip Call(int bid) => Sounds.Bid(bid - VavavuZidoRules.LowestBid);

    static SoundClip Load(string name) => SoundClip.Load("games/twenty_nine/twenty_nine/sounds/table.sound", name);
}
