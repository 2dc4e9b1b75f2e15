namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Whether the first loss unlocks the speed boost.</summary>
public sealed class EarlySpeedBoostConfig
{
    public bool ShouldShowSpeedBoostAfterFirstLoss;
}
