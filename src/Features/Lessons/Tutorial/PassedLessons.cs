/*
 * Sets lesson flags from the player's progress, so that lessons already outgrown do not hold
 * anything back. It only ever sets flags to true: a lesson whose condition is not met keeps the
 * flag it has.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Tutorial;

/// <summary>Counts the lessons that open a tab or a button as taught, as far as the player has come.</summary>
public sealed class PassedLessons(ITutorialService tutorial, IMainChapterService chapters, IPlayerLevelService levels,
    IPurpleStarsDailyPacksService packs)
{
    public void MarkForAnOldSave()
    {
        // With no completed chapter the player counts as new, and all flags stay as they are.
        if (chapters.GetTopCompletedChapter() > 0) Mark();
    }

    public void Mark()
    {
        tutorial.SetIsPlayChapterCompleted(true);
        // At a threshold of 6, a top completed chapter of 6 marks the lesson and 5 does not.
        if (chapters.GetTopCompletedChapter() >= tutorial.GetChapterNumberForCardUpgrade()) tutorial.SetIsCardUpgradeCompleted(true);
        if (levels.IsFeatureLevelReached(FeatureEnum.Heroes)) tutorial.SetIsHeroesCompleted(true);
        if (packs.GetGamesSinceTrainingPacks() > 0) tutorial.SetIsSeasonPassCompleted(true);
        if (levels.HasUnlocked(FeatureEnum.Gear)) tutorial.SetIsGearCompleted(true);
        if (levels.HasUnlocked(FeatureEnum.Pets)) tutorial.SetIsPetsCompleted(true);
        if (levels.HasUnlocked(FeatureEnum.Guild)) tutorial.SetIsGuildCompleted(true);
    }
}
