namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Whether and when the offerwall opens.</summary>
public sealed class TapjoyConfig
{
    public bool IsEnabled;
    public int MinLevel = 19;
}
