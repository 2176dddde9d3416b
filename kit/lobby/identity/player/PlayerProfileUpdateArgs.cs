/*
 * Tells the profile's listeners what changed and, for GAME_STAT, in which games.
 */
namespace IdentityAndSocial;

public enum PlayerProfileUpdateType { NONE, ALL, PROFILE_PICTURE, PROFILE_INFO, GAME_STAT, SESSION_DATA, OTHERS }

public sealed record PlayerProfileUpdateArgs(PlayerProfileUpdateType UpdateType, string[]? NameOfGamesToUpdateStat = null);
