namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Which story the chapters tell, and the hero and pet of its scripted boss chapter.</summary>
public sealed class NarrationConfig
{
    public bool UseNewScenario = true;
    public bool ShowBackstories;
    public int BossLevelHeroLevel = 6;
    public int BossLevelPetStatsChapter = 16;
}
