/*
 * Switches the player to premium in the ads service, which also makes the reward unavailable from
 * then on.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Currencies;

namespace Brimvale.Features.Rewards.Providers;

public sealed class NoAdsRewardData() : RewardData(ERewardType.NoAds);

public sealed class NoAdsReward(NoAdsRewardData data, IAdsService ads, ICurrencyConversionService conversion)
    : DefinedReward<NoAdsRewardData>(data)
{
    const float WorthInDollars = 5;

    public override bool IsAvailable() => !ads.IsPremium();

    /// <summary>
    /// The dollar worth is converted at the current rate, so the diamond value can move while the 5
    /// dollars stay.
    /// </summary>
    public override long GetDiamondsValue() => conversion.GetDiamondsFromDollars(WorthInDollars);

    protected override void OnClaim() => ads.SetPremium(true);
}

public sealed class NoAdsRewardDefinition : RewardDefinition
{
    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreateNoAdsReward();
    }
}
