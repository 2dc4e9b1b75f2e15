namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>From which chapter (counted from 1) and wave full-screen advertisements may show.</summary>
public sealed class AdsConditionConfig
{
    public int InterstitialDisplayMinimumChapter = 3;
    public int InterstitialDisplayMinimumChapterRevamp = 4;
    public int InterstitialDisplayMinimumWave = 1;
    public bool ShowInterstitials = true;
}
