/*
 * Gives jokers of one type, kept in a wallet with a separate balance for each type. The type
 * travels in the record and is passed to each wallet call, which is why the claim and the balance
 * are written out here. Two definitions create the reward, one with a fixed amount and one that
 * chooses by chapter progress.
 */
using System.Numerics;
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Jokers;

namespace Brimvale.Features.Rewards.Providers;

public sealed class JokersRewardData(long amount, JokerType jokerType)
    : AmountRewardData<long>(amount, ERewardType.SpecificJokerType), ISpecificJokersRewardInfo
{
    public JokerType JokerType = jokerType;

    /// <summary>
    /// Sets records of different joker types apart, as their amounts belong to different balances.
    /// </summary>
    protected override object Subject => JokerType;

    public JokerType GetJokerType() => JokerType;
}

/// <summary>
/// Of use only while the shards missing on core cards of this type outnumber the jokers held: with
/// 30 missing, 29 held is of use and 30 is not. The sum is taken in long, so many cards cannot
/// overflow it.
/// </summary>
public sealed class JokersReward(JokersRewardData data, IJokersService wallet, Lazy<ICardUpgradeService> cards)
    : CurrencyReward<JokersRewardData>(data)
{
    // Each stands in for a shard of its own kind of card, those that are still to come among them.
    public override bool IsOfUse() => cards.Value.GetAllItems(ECardUpgradePoolScope.CoreOnly)
        .Where(card => card.GetJokerDefinition()?.JokerType == rewardData.JokerType)
        .Sum(card => (long)card.GetMissingShardsForMaxLevel()) > wallet.GetAmount(rewardData.JokerType);

    protected override void OnClaim() => wallet.AddAmount(rewardData.JokerType, rewardData.Amount);

    protected override BigInteger GetBalance() => wallet.GetAmount(rewardData.JokerType);

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetJokerCurrencyType(rewardData.JokerType);
}

public sealed class JokersRewardDefinition : RewardDefinition
{
    int _amount;
    JokerType _jokerType;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreateJokersReward(_jokerType, _amount);
    }
}

/// <summary>Jokers in one amount for a player in the early chapters, and in another from then on.</summary>
public sealed class JokersFtueRewardDefinition : RewardDefinition
{
    int _amountFtue;
    int _amount;
    int _maxChapterFtue = 29;
    JokerType _jokerType;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        // Strictly below the limit: with 29, chapter 28 as the top completed one still counts as
        // early, and 29 does not.
        var isEarly = container.Resolve<IMainChapterService>().GetTopCompletedChapter() < _maxChapterFtue;
        yield return container.Resolve<IRewardsService>().CreateJokersReward(_jokerType, isEarly ? _amountFtue : _amount);
    }
}
