using VELTO_KIT;

namespace Hearts;

/// <summary>Tells of a shot at the moon or a dismissed game.</summary>
public sealed class HeartsCommonPanel : MessagePanel;
