/*
 * Offers RevampMigrationHandler two ways in: RunMinimalCheck for a save that stays as it is, and
 * Convert, which follows RevampProgress. Convert branches on the bucket's ResetTutorials: with a
 * reset the season is migrated, without it the purchases are converted and the gift cards
 * refunded. Rewards are claimed at once, and IMigrationService only records them for the panel.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Funds;
using Brimvale.Common.GiftCards;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Mail;
using Brimvale.Common.Migration;
using Brimvale.Common.Rewards;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Migration;

/// <summary>The second half of a conversion: what was bought or is running starts afresh, and the player is made good for it.</summary>
public sealed class RevampEntitlements(
    MigrationConfig config, ISeasonPassService seasonPass, ISpecialDaysEventService specialDays, IBountyRoadService bountyRoad,
    IFundsService funds, IGiftCardsService giftCards, ILiveEventsService liveEvents, IMailService mail, IRewardsService rewards,
    IMigrationService migration, IDateTimeService dateTime, Container container)
{
    const int DiamondsForADay = 75, LeastRefund = 100;

    /// <summary>For a save that needs no conversion.</summary>
    public void RunMinimalCheck()
    {
        mail.DeleteLettersWithNothingToClaim();
        if (seasonPass.IsOldSeasonHigherThanNewOne()) seasonPass.MigrateRevampSeason();
    }

    public void Convert(RevampBucketConfig bucket)
    {
        if (bucket.ResetTutorials) seasonPass.MigrateRevampSeason();
        else ConvertPurchases();
        // The handler waits for the server's time for a moment only. If it has not come, the
        // events stay as they are and the conversion goes on.
        if (dateTime.ServerTimeAvailable) ResetEvents();
        mail.DeleteLettersWithNothingToClaim();
        foreach (var reward in bucket.CompensationRewards.SelectMany(definition => definition.GetReward(container)))
        {
            migration.AddReward(reward);
            Claim(reward);
        }
        if (!bucket.ResetTutorials) RefundGiftCards();
    }

    static void Claim(IReward reward) => reward.Claim(EAnalyticsPlacementType.migration_revamp, EAnalyticsRewardSourceType.gameplay);

    void ConvertPurchases()
    {
        if (specialDays.IsEventAvailable()) specialDays.ResetRewardsClaimed();
        if (bountyRoad.GetIsAvailable()) bountyRoad.ResetClaimedRewards();
        seasonPass.MigrateToRevamp();
        foreach (var fund in funds.AllFunds) fund.MigrateToRevamp();
    }

    void ResetEvents()
    {
        foreach (var liveEvent in liveEvents.GetAllLiveEvents())
        {
            if (liveEvent.EventType is LiveEventType.BattleRush or LiveEventType.ChapterRace) liveEvent.ResetEvent();
        }
    }

    void RefundGiftCards()
    {
        // Two active monthly cards with 10 and 4 days left are worth 14 * 75 = 1050 diamonds. The
        // sum is a long, so that it does not overflow before it is limited.
        var worth = giftCards.AllGiftCards.Where(card => card is { IsActive: true, CardType: EGiftCardType.Monthly })
            .Sum(card => (long)card.RemainingDurationDays * DiamondsForADay);
        // The upper limit is applied last and so wins over the least refund: without a card, 0 is
        // raised to 100, but a configured maximum of 0 still gives 0, and nothing is claimed.
        var total = (int)Math.Min(Math.Max(worth, LeastRefund), config.RevampMigrationConfig.MaxDiamondsConversion);
        if (total > 0) Claim(rewards.CreateDiamondsReward(total));
        // Only the number that the panel shows; the claim above has granted the diamonds.
        migration.SetDiamonds(total);
    }
}
