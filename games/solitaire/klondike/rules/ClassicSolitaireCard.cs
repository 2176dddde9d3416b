using VELTO_KIT.Patience;

namespace ClassicSolitaire;

public sealed class ClassicSolitaireCard : PatienceCard;
