namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Whether diamonds can buy a revive.</summary>
public sealed class ReviveForDiamondsConfig
{
    public bool IsEnabled;
    public bool IsFirstReviveAvailableForDiamondsInsteadOfRv;
}
