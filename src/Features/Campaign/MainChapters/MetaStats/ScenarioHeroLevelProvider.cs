/*
 * Raises a hero's level to the configured minimum during the boss chapter of the new scenario, and
 * otherwise returns it unchanged.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.GameConfigs.Configs;

namespace Brimvale.Features.GameModes.MainChapters;

public sealed class ScenarioHeroLevelProvider(IMainChapterService chapters, GameConfig config) : IScenarioHeroLevelProvider
{
    const int BossLevelChapter = 16;

    /// <summary>
    /// Replaying chapter 16 still counts while 16 is the top one; completing 17 ends it.
    /// </summary>
    bool IsInBossLevel => config.NarrationConfig.UseNewScenario && chapters.IsChapterLevelInProgress()
        && chapters.GetSelectedChapterLevel() == BossLevelChapter && chapters.GetTopCompletedChapter() <= BossLevelChapter;

    public int GetScenarioLevel(int heroLevel) =>
        IsInBossLevel ? Math.Max(heroLevel, config.NarrationConfig.BossLevelHeroLevel) : heroLevel;
}
