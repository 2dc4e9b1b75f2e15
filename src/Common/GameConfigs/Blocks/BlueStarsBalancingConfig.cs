namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>The power that each range of player levels gives.</summary>
public sealed class BlueStarsBalancingConfig
{
    public string BlueStarsPowerCSV = "";
}
