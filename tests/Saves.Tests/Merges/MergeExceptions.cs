/*
 * Lists the fields that MergeTests excuses, and from which check. A key is a place as PlaceOf
 * writes it: the document's name and the path, with empty brackets for list indices. The text
 * beside it is for the reader, since the tests use the keys alone. FromBefore, OfOneDevice and
 * NotTheMost excuse what a merge with an older copy changes; OfOneDevice and WithItsRecord excuse
 * what doesn't arrive from another device; NotTheMost also excuses what an older copy takes back.
 * A key belongs in the table whose checks it has a reason to escape.
 */
using System.IO.Enumeration;

namespace Brimvale.Saves.Tests.Merges;

/// <summary>The fields that a merge treats otherwise than progress, each with the reason. An asterisk stands for any text.</summary>
static class MergeExceptions
{
    /// <summary>Each device keeps its own.</summary>
    public static readonly Dictionary<string, string> OfOneDevice = new()
    {
        ["TolvatGuildData.*"] = "what has been looked at there",
        ["CustomizationData.*.HasBeenSeen"] = "a new look is shown once on each",
        ["CustomizationData.*.guid"] = "nothing reads it",
        ["HeroesData.Heroes[].Perks[].IsEquipped"] = "the player's choice there",
        ["PetsSummonData.SkipSummonAnimation"] = "a switch",
        ["SpeedBoostData.IsActivated"] = "a switch",
        ["GuildBossRaidRepositoryData.UnreportedFights[].*"] = "reported from there",
        ["IAPData.PendingPurchaseIds[]"] = "begun in the store there",
        ["PlayerStatisticData.CurrentChapterDuration"] = "the battle that runs there",
        ["PurpleStarsWalletData.DropBonus*"] = "grows with the battles there",
        ["RewardPacksData.*Streak*"] = "the packs that were opened there",
        ["PonctualOffersData.Offers[].*"] = "made anew at each load",
        ["TolvatRaceLocalRoomData.CachedPlayerScores.*"] = "worked out anew",
        ["TolvatRaceLocalRoomData.playerID"] = "the account's on both",
        ["TolvatRaceLocalRoomData.Players[].PlayerId"] = "the same in one room",
    };

    /// <summary>Another device's value comes only with the whole record that it belongs to.</summary>
    public static readonly Dictionary<string, string> WithItsRecord = new()
    {
        ["GearData.*Items[].De*Id"] = "what a piece is",
        ["GearData.*Items[].IsEquipped"] = "the outfit comes with the larger collection",
        ["HeroesData.Heroes[].DefinitionId"] = "who a hero is",
        ["IAPData.PurchasedItems[].*"] = "a purchase",
        ["LimitedOneTimeOffersData.Offers[].DoNotClearOnRepositoryLoad"] = "an offer",
        ["OneTimeOffersData.Offers[].Rewards[].*"] = "an offer",
        ["KestrovaOffersData.SelectedOfferByRandomGroupId.*"] = "a choice, which gives way to a later one",
        ["MailData.LetterInfos[].LetterTemplateWithParameters.*"] = "a letter",
        ["MailData.LetterInfos[].Message"] = "a letter",
        ["MailData.LetterInfos[].Rewards[].*"] = "a letter",
        ["MigrationData.*[]*"] = "what the old save was changed into",
        ["PantheonSeasonData.LeftSeasons[].*"] = "a season that was left",
        ["GearChestsData.SGradeChestData.Pool*"] = "the chest of which more were opened",
        ["LimitedTimeOffersData.Offers[].IsPurchase*"] = "the offers of a later day",
        ["PantheonSeasonData.MatchHistory[].IsWin"] = "a match",
        ["PetsBuildData.PetBuilds[].*"] = "the traits on which more was spent",
        ["PurpleStarsWalletData.DroppedLastWave"] = "the battle with more stars",
        ["RevampBulkSaleData.CameEarly"] = "the later roll",
        ["PantheonAnalyticsData.LifetimeAggregates.*"] = "the counts of more games",
    };

    /// <summary>The other copy's holds, or the smaller value.</summary>
    public static readonly Dictionary<string, string> NotTheMost = new()
    {
        ["AudioData.*"] = "a setting",
        ["LocalizationData.*"] = "a setting",
        ["FomoOffersData.*"] = "only says when the next offer comes",
        ["UACampaignSegmentationData.*"] = "only for the reports",
        ["ProgressionLogData.*"] = "only for the reports",
        ["CardUpgradePackStoreData.*"] = "nothing reads it",
        ["ChapterLevelData.*"] = "two battles can't be mixed",
        ["ChapterRaceData.*"] = "two races can't be mixed, and with equal stars the other's goes on",
        ["MiningData.*"] = "two grids can't be mixed, and of two that were dug as far the other holds",
        ["GuildBossRaidRepositoryData.CurrentEventID"] = "the server says which raid is on",
        ["GuildBossRaidRepositoryData.Attempts"] = "the server counts them",
        ["GuildBossRaidRepositoryData.LastVictoryDuration"] = "only for the reports",
        ["GuildBossRaidRepositoryData.NbRefreshButtonClicked"] = "only for the reports",
        ["GuildBossRaidRepositoryData.OnboardingShown*"] = "an introduction",
        ["BattleRushData.AttemptsCount"] = "the fewer",
        ["DailyGiftData.LastLoginDateTime"] = "the earlier, so that today's gift is still to come",
        ["GearChestsData.*.RewardedVideoResetTime"] = "the earlier",
        ["GearChestsData.*.PoolRewardsAvailableCount"] = "the fewer, since a pick that was taken must not come back",
        ["MiningToolsData.*.RVAmount"] = "the fewer that are still free",
        ["SGearTokensCompensationData.IsCompensationEligible"] = "one no is enough",
        ["*.Left*[].*"] = "a window that was left, for a clock that leads back to it",
        ["BattleRushData.EarlierLadders[].*"] = "a season that was left, for a clock that leads back to it",
    };

    /// <summary>A copy from before may differ, and nobody gains or loses by it.</summary>
    public static readonly Dictionary<string, string> FromBefore = new()
    {
        ["*.Amount"] = "the larger balance stays, so what was paid since comes back",
        ["*Amounts.*"] = "a balance",
        ["*.CopiesAmount"] = "a balance",
        ["*.*CardsAmount"] = "a balance",
        ["*.*KeysAmount"] = "a balance",
        ["*.*Equipped*"] = "the player's choice on each device",
        ["GiftCardsData.GiftCards[].AvailableDaysLeft"] = "counts from the last login",
        ["GiftCardsData.GiftCards[].LastLoginTime"] = "goes with the days left",
        ["IAPData.GrantedReceipts[]"] = "in another order",
        ["TolvatHighScoreData.EventState"] = "the server says it",
        ["TolvatRaceLocalRoomData.*"] = "the room of a race that was paid",
    };

    /// <summary>
    /// Tries the keys one by one, because they are patterns: a lookup would find just the places
    /// that are written out in full. One match is enough, so keys may overlap, and CoinsData.Amount
    /// is excused by *.Amount without an entry of its own. The asterisk also runs across dots and
    /// brackets, which lets *.Amount take in MiningToolsData.MiningToolAmounts.Pickaxe.Amount. A
    /// broad key therefore excuses fields that are added later too, and the test says nothing of
    /// them. An empty table covers nothing.
    /// </summary>
    public static bool Cover(this Dictionary<string, string> exceptions, string place) => exceptions.Keys.Any(key => IsAbout(key, place));

    /// <summary>
    /// The key must fit the whole place, with capitals as written. An asterisk may stand for
    /// nothing, while brackets mean themselves: GearData.*Items[].De*Id fits
    /// GearData.GearItems[].DescriptionId but not GearData.GearItems[].Id. The order of the
    /// arguments matters, since an asterisk in the place is no wildcard. MergeTests also calls this
    /// for single keys of OfOneDevice and WithItsRecord and fails if one fits no place that it has
    /// tried, so a key there must go when its field does.
    /// </summary>
    public static bool IsAbout(string key, string place) => FileSystemName.MatchesSimpleExpression(key, place, ignoreCase: false);
}
