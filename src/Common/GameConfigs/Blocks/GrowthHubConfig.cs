namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Whether the growth hub is there.</summary>
public sealed class GrowthHubConfig
{
    public bool IsEnabled => true;
}
