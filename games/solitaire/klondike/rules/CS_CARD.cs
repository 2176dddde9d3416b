namespace ClassicSolitaire;

public enum CARD_TYPE { CLUB, DIAMOND, HEART, SPADE, NULLTYPE }

public enum CARDS { ACE, TWO, THREE, FOUR, FIVE, SIX, SEVEN, EIGHT, NINE, TEN, JACK, QUEEN, KING, JOKER }

/// <summary>A card while the deal is being put together.</summary>
public readonly record struct CS_CARD(CARDS value, CARD_TYPE type);
