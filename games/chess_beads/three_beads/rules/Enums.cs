namespace ThreeBeads;

/// <summary>Clockwise from the top; also the places in a point's array of neighbours.</summary>
public enum SwipeDirection { UpSwipe, UpRightSwipe, RightSwipe, DownRightSwipe, DownSwipe, DownLeftSwipe, LeftSwipe, UpLeftSwipe, None }

/// <summary>The bottom side is the player's, the top side the enemy's.</summary>
public enum TBPlayerType { Player, Enemy }
