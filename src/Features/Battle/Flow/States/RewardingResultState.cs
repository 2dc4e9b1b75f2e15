using System.Collections;
using Brimvale.Common.Analytics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Battle.Flow;

/// <summary>A result that pays. All is granted in the frame in which it is entered; the panels that follow only show it.</summary>
public abstract class RewardingResultState(EAnalyticsPlacementType placement) : ResultState
{
    List<IReward> _rewards = [];

    protected List<IRewardInfo> ClaimAllRewards(List<IReward> rewards)
    {
        _rewards = rewards;
        return [.. rewards.SelectMany(Claim)];
    }

    protected List<IRewardInfo> ClaimDoubleRewards()
    {
        foreach (var reward in _rewards) reward.ResetReward();
        return ClaimAllRewards(_rewards);
    }

    protected List<IRewardInfo> Claim(IReward reward) => reward.Claim(placement, EAnalyticsRewardSourceType.gameplay);

    protected IEnumerator ShowUnlocked(List<ICardsUnlockServiceItem> cards)
    {
        foreach (var card in cards) yield return Panels.Show<IUICardsUnlockPanel>(onClose => new UICardsUnlockPanelData(card, onClose));
    }

    /// <summary>Records a result and gives the cards that it has unlocked.</summary>
    protected static List<ICardsUnlockServiceItem> UnlockedBy(ICardsUnlockService cards, Action record)
    {
        List<ICardsUnlockServiceItem> unlocked = [];
        cards.OnCardUnlocked += unlocked.Add;
        record();
        cards.OnCardUnlocked -= unlocked.Add;
        return unlocked.FindAll(card => card.IsForOwnedHero);
    }
}
