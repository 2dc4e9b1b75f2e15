namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>How ball boards are chosen, and from which level their parts may be hidden.</summary>
public sealed class BallsLevelsConfig
{
    public bool UseAdvancedPools = true;
    public int MinimumLevelForHiddenEffectors = 7;
}
