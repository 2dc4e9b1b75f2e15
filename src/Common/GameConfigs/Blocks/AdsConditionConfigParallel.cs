namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>From which wave advertisements may show once the minimum chapter is passed.</summary>
public sealed class AdsConditionConfigParallel
{
    public int InterstitialDisplayMinimumWaveAfterMinimumChapter = 3;
}
