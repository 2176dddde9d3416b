/*
 * Maps game events to sounds, so that callers name the event and not the clip. The clips are
 * loaded by the field initialisers when the single instance is made, and the methods just choose
 * one and play it. Some come from the kit's shared Sounds, the rest from the game's own sound file
 * through Clip.
 */
using Tavo.Kit;

namespace BubbleShooter;

/// <summary>The sound of each event of the game. Plain buttons click by themselves.</summary>
sealed class AudioManager : Singleton<AudioManager>
{
    readonly SoundClip m_BombPopAudio = Clip("bomb"), m_FireBallShootAudio = Clip("fire_shot");
    readonly SoundClip m_BombGetAudio = Clip("bomb_gift"), m_FireBallGetAudio = Clip("fire_gift");
    readonly SoundClip m_BombSelectAudio = Clip("bomb_armed"), m_FireSelectAudio = Clip("fire_armed");
    readonly SoundClip m_SwapAudio = Clip("swap"), m_ShootBubbleAudio = Clip("shot"), m_BubbleStuckAudio = Clip("stuck");
    readonly SoundClip m_PopMessageAudio = Clip("message"), m_AddMovesAudio = Clip("more_shots"), m_LowMovesAudio = Clip("few_shots");
    readonly SoundClip m_WaterAudio = Clip("water"), m_ChainAudio = Clip("chain"), m_CounterAudio = Clip("counter");
    readonly SoundClip m_SlimeAudio = Clip("slime"), m_IceAudio = Clip("ice"), m_BlackholeAudio = Clip("black_hole");
    readonly SoundClip m_NormalAudio = Sounds.PieceDown, m_DropAudio = Clip("drop");
    /// <summary>
    /// Ordered by star, as Play_StarAudio uses the position.
    /// </summary>
    readonly SoundClip[] StarAudios = [Clip("first_star"), Clip("second_star"), Clip("third_star")];

    public void Play_ButtonPressAudio() => Sounds.Button.Play();

    public void Play_SwaAudio() => m_SwapAudio.Play();

    /// <param name="step">Each bubble of a chain pops a note higher.</param>
    public void Play_BubblePopAudio(ShootBubbleType shootBubble, int step = 0) =>
        (shootBubble == ShootBubbleType.BOMB ? m_BombPopAudio : Sounds.Pop(step)).Play();

    public void Play_DropAudio() => m_DropAudio.Play();

    public void Play_LevelWinLoseAudio(bool hasWon) => (hasWon ? Sounds.MatchWon : Sounds.MatchLost).Play();

    /// <summary>
    /// Takes the kind of shot from the shared Database at the moment of the call, so it must run
    /// while that still describes the bubble being shot.
    /// </summary>
    public void Play_BubbleShootAudio() =>
        (Database.Shared.shootBubbleType == ShootBubbleType.FIRE ? m_FireBallShootAudio : m_ShootBubbleAudio).Play();

    public void Play_PopMessageAudio() => m_PopMessageAudio.Play();

    public void Play_BubbleStuckAudio() => m_BubbleStuckAudio.Play();

    public void Play_GotBomb_Fire(bool isBomb) => (isBomb ? m_BombGetAudio : m_FireBallGetAudio).Play();

    public void Play_SelectBomb_Fireball(bool isBomb) => (isBomb ? m_BombSelectAudio : m_FireSelectAudio).Play();

    /// <summary>
    /// Both chained kinds share a clip. Kinds without one of their own, such as STONE and DIAMOND,
    /// fall back to the ordinary piece sound.
    /// </summary>
    public void PlaySpecialBubbleAudio(BubbleType type) => (type switch
    {
        BubbleType.CHAINED or BubbleType.DOUBLE_CHAINED => m_ChainAudio,
        BubbleType.COUNTER_BUBBLE => m_CounterAudio,
        BubbleType.BLACK_HOLE => m_BlackholeAudio,
        BubbleType.WATER_BUBBLE => m_WaterAudio,
        BubbleType.SLIME => m_SlimeAudio,
        BubbleType.ICE => m_IceAudio,
        _ => m_NormalAudio,
    }).Play();

    public void Play_AddMoves() => m_AddMovesAudio.Play();

    public void Play_LowMoves() => m_LowMovesAudio.Play(volume: .5f);

    /// <summary>
    /// Counts from zero: 0 is the first star and 2 the third; other values throw.
    /// </summary>
    public void Play_StarAudio(int value) => StarAudios[value].Play(volume: .6f);

    /// <summary>
    /// The name must match an entry in the sound file. Static, because instance field initialisers
    /// call it.
    /// </summary>
    static SoundClip Clip(string name) => SoundClip.Load("games/bubble_shooter/bubble_shooter/sounds/bubble_shooter.sound", name);
}
