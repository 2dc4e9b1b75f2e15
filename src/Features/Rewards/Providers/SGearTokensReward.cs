/*
 * Pays out S-gear tokens through the WalletReward base, which is handed the wallet service. What
 * is added here is whether tokens are of use to the player, their worth in diamonds and their
 * analytics currency name.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Economy;
using Brimvale.Common.Gear;

namespace Brimvale.Features.Rewards.Providers;

public sealed class SGearTokensRewardData(long amount) : AnyAmountRewardData(amount, ERewardType.SGearTokens);

/// <summary>
/// IsOfUse is false once no piece is missing and none can be enhanced. It asks forge only about a
/// definition that already has a made piece, and both Lazy services are resolved on first use.
/// </summary>
public sealed class SGearTokensReward(SGearTokensRewardData data, ISGearTokensService wallet, IEconomyService economy,
    Lazy<IGearService> gear, Lazy<IGearEnhanceService> forge) : WalletReward<SGearTokensRewardData>(data, wallet)
{
    // They make pieces, and enhance them.
    public override bool IsOfUse() => gear.Value.SGradeGearDefinitions.Any(piece =>
        gear.Value.GetBestItemForDefinition(piece) is not ISGradeGearServiceItem made || forge.Value.SGearCanBeEnhanced(made));

    public override long GetDiamondsValue() => (long)MathF.Ceiling(rewardData.Amount / economy.GetSGearTokensPerDiamond());

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetSGearTokenCurrencyType();
}

public sealed class SGearTokensRewardDefinition : AmountRewardDefinition
{
    public int Amount => _amount;

    protected override IReward Create(IRewardsService rewards) => rewards.CreateSGearTokensReward(_amount);
}
