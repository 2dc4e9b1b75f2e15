/*
 * Pays coins into their wallet. Of the two definitions, one is set in diamonds and converted to
 * coins when the reward is made, while the other pays its number of coins as it stands.
 */
using System.Numerics;
using Brimvale.Common.Currencies;

namespace Brimvale.Features.Rewards.Providers;

public sealed class CoinsRewardData(BigInteger amount) : AmountRewardData<BigInteger>(amount, ERewardType.Coins);

public sealed class CoinsReward(CoinsRewardData data, ICoinsService wallet, ICurrencyConversionService conversion)
    : WalletReward<CoinsRewardData>(data, wallet)
{
    public override long GetDiamondsValue() => conversion.GetDiamondsForCoinsAmount(rewardData.Amount);

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetCoinCurrencyType();
}

/// <summary>As many coins as so many diamonds are worth.</summary>
public sealed class CoinsRewardDefinition : RewardDefinition
{
    int _diamondsAmount;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        // The conversion happens here and not at the claim, so the reward carries a fixed number
        // of coins from now on.
        var coins = container.Resolve<ICurrencyConversionService>().GetCoinsForDiamondsAmount(_diamondsAmount);
        yield return container.Resolve<IRewardsService>().CreateCoinsReward(coins);
    }
}

/// <summary>
/// For a sum that must not follow the conversion between diamonds and coins.
/// </summary>
public sealed class UnscaledCoinsRewardDefinition : RewardDefinition
{
    int _coinsAmount;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreateCoinsReward(_coinsAmount);
    }
}
