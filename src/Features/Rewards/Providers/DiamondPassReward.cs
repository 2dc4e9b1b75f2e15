/*
 * Grants the monthly diamond pass by activating the matching gift card; the record holds nothing
 * beyond its type.
 */
using Brimvale.Common.GiftCards;

namespace Brimvale.Features.Rewards.Providers;

public sealed class DiamondPassRewardData() : RewardData(ERewardType.DiamondPass);

public sealed class DiamondPassReward(DiamondPassRewardData data, IGiftCardsService giftCards)
    : DefinedReward<DiamondPassRewardData>(data)
{
    /// <summary>
    /// The first card of the monthly type is taken. The list is searched at each use, so the claim
    /// must allow for finding none.
    /// </summary>
    IGiftCardServiceItem? Pass => giftCards.AllGiftCards.FirstOrDefault(card => card.CardType == EGiftCardType.DiamondsMonthly);

    public override bool IsAvailable() => Pass != null;

    public override long GetDiamondsValue() => 0;

    protected override void OnClaim()
    {
        if (Pass is { } pass) pass.ActivateFromReward();
        else _log.Warning("DiamondPass reward could not find DiamondsMonthly gift card item.");
    }
}
