using VELTO_KIT.Patience;

namespace Spider;

public sealed class SettingsManager() : PatienceStatistics("SPIDER");
