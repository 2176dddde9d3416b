using System.Globalization;

namespace QV;

/// <summary>One statistics row.</summary>
public abstract class StatsBase
{
    /// <summary>When the row was made, in seconds since 1970.</summary>
    public long timestamp = SdkWorkers.UnixSeconds;

    public virtual bool Init() => true;

    public abstract string serialize();

    internal static string JoinFields(params object?[] fields) => string.Join(
        GlobalVariables.STATS_FIELD_SEPARATOR, fields.Select(field => Convert.ToString(field, CultureInfo.InvariantCulture)));
}

/// <summary>An event kind, a number and five qualifiers from the most general to the most specific.</summary>
public sealed class StatsCounter : StatsBase
{
    public string counter = "";
    public int count;
    public string kingdom = "";
    public string phylum = "";
    public string classs = "";
    public string family = "";
    public string genus = "";
    public string? clientversion;
    public string? sessionid;
    public string? country;
    public string? city;
    public string? isp;

    public override string serialize() => JoinFields(
        counter, count, kingdom, phylum, classs, family, genus, timestamp, country, city, isp, clientversion, sessionid);
}
