namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>How often diamonds may buy a revive.</summary>
public sealed class ReviveConfig
{
    public bool ReviveForDiamondsUnlimited;
    public bool ReviveForDiamondsOnce;
    public bool ReviveForDiamondsTwice;
}
