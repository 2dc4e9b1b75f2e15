namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Where the balance of the late game takes over.</summary>
public sealed class EndGameBalancingConfig
{
    public bool IsEnabled = true;
    public int ChapterThreshold = 200;
    public int PreviousLevelCap = 139;
}
