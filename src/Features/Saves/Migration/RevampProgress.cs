/*
 * Replaces the player's progress with what the bucket prescribes. Convert calls its steps in order
 * and ends with the yellow stars, which are counted from the levels set before. Most amounts are
 * overwritten whatever they were, while heroes are only added. Chance picks the heroes, the cards
 * and the spare shards, so the same save may turn out differently each time. Nothing is rolled
 * back here: an exception goes up to the handler, which restores the save.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.DailyGift;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Migration;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.Rewards;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Migration;

/// <summary>The first half of a conversion: lessons, heroes, cards, gear, coins, chapter and stars become those of the bucket.</summary>
public sealed class RevampProgress(
    ITutorialService tutorial, IPurpleStarsDailyPacksService dailyPacks, IHeroesService heroes, IPlayerLevelService levels,
    IDailyGiftService dailyGift, IRewardsService rewards, IMigrationService migration, ICardUpgradeService cards,
    IBlueStarsService blueStars, IGearService gear, ICoinsService coins, IMainChapterService chapters, IYellowStarsService yellowStars,
    IYellowStarsMigrationService recount, IRandom random, IDesignsService designs)
{
    const int PacksOfAVeteran = 20;

    public void Convert(RevampBucketConfig bucket)
    {
        ConvertTutorials(bucket.ResetTutorials);
        // The level comes from the bucket's blue stars, not from the level that the player had.
        GrantHeroes(levels.GetLevelFromStars(bucket.BlueStarsAmount));
        ConvertCards(bucket.BlueStarsAmount);
        foreach (var slot in Enum.GetValues<GearSlotType>()) gear.SetSlotLevel(slot, bucket.GearLevel);
        foreach (var slot in Enum.GetValues<GearSlotType>()) designs.SetDesignsAmount(slot, bucket.DesignAmount);
        coins.SetAmount(bucket.CoinsAmount);
        // The bucket names the chapter to be played next: a ChapterLevel of 5 marks 4 as completed
        // and selects 5.
        chapters.SetTopCompletedChapter(bucket.ChapterLevel - 1);
        chapters.SetSelectedChapterLevel(bucket.ChapterLevel);
        // Has to stay last, after heroes, cards and gear, because the recount reads their present
        // levels.
        yellowStars.SetAmount(recount.CalculateTotalYellowStars());
    }

    void ConvertTutorials(bool resets)
    {
        if (resets)
        {
            tutorial.SetIsCardUpgradeCompleted(false);
            tutorial.SetIsGearCompleted(false);
            tutorial.SetIsJokersCompleted(false);
            tutorial.SetIsMiningCompleted(false);
            tutorial.SetIsPetsCompleted(false);
            tutorial.SetIsPlayChapterCompleted(false);
            tutorial.SetIsHeroesCompleted(false);
        }
        // Without a reset the lessons stay as they are, and the count of opened packs becomes 20
        // whatever it was.
        dailyPacks.SetTotalDailyPackOpened(resets ? 0 : PacksOfAVeteran);
    }

    void GrantHeroes(int blueStarsLevel)
    {
        // Stops at the first level above the given one, so the levels must come in ascending
        // order. A level counts once, however many matching features it has.
        var fromLevels = levels.GetAllLevel().TakeWhile(level => level.Level <= blueStarsLevel)
            .Count(level => level.Features.Any(feature => feature.FeatureEnum == FeatureEnum.None));
        // One hero to begin with, one for each level counted, and one if the daily gift is
        // unavailable: three levels and no gift make 5. Whoever owns 4 gets one more, and whoever
        // owns 6 keeps them all.
        var due = 1 + fromLevels + (dailyGift.IsUnavailable() ? 1 : 0);
        for (var owned = heroes.UnlockedHeroesCount; owned < due; owned++)
        {
            // Without an available reward the granting ends, even short of the number due.
            if (rewards.CreateRandomHeroReward(1) is not { } reward || !reward.IsAvailable()) return;

            // Shows which hero the random reward brought: one that was locked before the claim and
            // is unlocked after it. ToList is needed, as a lazy filter would run only after the
            // claim and miss the newcomer.
            var before = heroes.GetHeroServiceItems().Where(hero => !hero.IsUnlocked()).ToList();
            reward.Claim(EAnalyticsPlacementType.migration_revamp, EAnalyticsRewardSourceType.gameplay);
            if (before.Find(hero => hero.IsUnlocked()) is { } joined) migration.AddHero(joined.GetDefinitionId());
        }
    }

    void ConvertCards(long starsDue)
    {
        var core = cards.GetAllItems(ECardUpgradePoolScope.CoreOnly);
        foreach (var card in core)
        {
            card.SetLevel(0);
            if (card.ShardsAmount > 0) card.SubtractShards(card.ShardsAmount);
        }
        var granted = RaiseCards(cards.GetLootableItems(), starsDue);
        foreach (var card in core.Where(card => !card.IsMaxLevel()))
        {
            var cost = card.GetShardsRequiredForLevelUp(card.Level);
            // Leaves a random start towards the next level. If Next excludes its bound, as
            // System.Random does, a cost of 10 gives 0 to 8 shards, too few for the level. A cost
            // of 1 is skipped, which keeps the bound above 0.
            if (cost > 1 && random.Next(cost - 1) is > 0 and var shards) card.AddShards(shards);
        }
        // The stars of the levels really given, which may be more or fewer than those due.
        blueStars.SetAmount(granted);
        levels.SetOpenedRewards(Math.Max(1, levels.GetPlayerLevel()));
        levels.SetLastLevelSeen(levels.GetPlayerLevel());
    }

    /// <summary>The least advanced first, until the stars are reached or every card is at its last level.</summary>
    long RaiseCards(List<ICardUpgradeServiceItem> lootable, long starsDue)
    {
        long granted = 0;
        while (granted < starsDue)
        {
            // MinBy takes the first among equals, so the shuffle leaves ties to chance. Cards are
            // compared by the share of their own maximum: level 2 of 10 comes before level 1 of 4.
            random.Shuffle(lootable);
            if (lootable.Where(card => !card.IsMaxLevel()).MinBy(card => card.Level / (float)card.GetMaxLevel()) is not { } least) break;
            // Read before the level is raised, as the stars belong to the level being left. The
            // last card may overshoot: with 100 due and 95 granted, a card worth 10 ends at 105.
            granted += least.GetBlueStarRewardAtLevel(least.Level);
            least.SetLevel(least.Level + 1);
        }
        return granted;
    }
}
