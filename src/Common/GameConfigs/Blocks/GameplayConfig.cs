namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Fixed rules of the build.</summary>
public sealed class GameplayConfig
{
    public bool UseSingleSlotDesignsReward => true;
}
