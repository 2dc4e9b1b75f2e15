namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Overrides for the league mode's settings.</summary>
public sealed class PantheonRemoteOverrideConfig
{
    public string PantheonRemoteConfig = "";
}
