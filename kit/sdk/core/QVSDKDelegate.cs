using System.Globalization;

namespace QV;

/// <summary>Reads the configuration and sets up the logger, once in a run.</summary>
public sealed class QVSDKDelegate
{
    static readonly PerRun<QVSDKDelegate> instance = new(() => new QVSDKDelegate());

    public readonly ConfigFile configData = ConfigFile.getInstance();

    QVSDKDelegate()
    {
        // Read only so that a configuration without it fails here, at the start.
        configData.Value("QVSDK", "game_id");
        QVLogger.Init(int.Parse(configData.Value("QVLogger", "level"), CultureInfo.InvariantCulture));
    }

    public static QVSDKDelegate Init()
    {
        try
        {
            return instance.Value;
        }
        catch (Exception error)
        {
            throw new QVException("Exception at QVSDKDelegate Init", error);
        }
    }
}
