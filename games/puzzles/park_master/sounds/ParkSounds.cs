/*
 * Holds the game's sound clips, loaded by name from one sound file through Clip when the class is
 * initialised, so that callers share the same clip objects.
 */
namespace ParkMaster;

static class ParkSounds
{
    public static readonly SoundClip Chosen = Clip("chosen"), Closed = Clip("closed"), DriveOff = Clip("drive_off"), Parked = Clip("parked");
    public static readonly SoundClip Crash = Clip("crash"), Bump = Clip("bump"), Crate = Clip("crate");
    public static readonly SoundClip Plate = Clip("plate"), Rise = Clip("rise"), Confetti = Clip("confetti"), Engine = Clip("engine");

    static SoundClip Clip(string name) => SoundClip.Load("games/puzzles/park_master/sounds/park.sound", name);
}
