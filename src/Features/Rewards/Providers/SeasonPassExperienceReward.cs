/*
 * Pays out season pass experience: claiming adds the amount to the pass, and the balance is read
 * from the same service.
 */
using System.Numerics;
using Brimvale.Common.SeasonPass;

namespace Brimvale.Features.Rewards.Providers;

public sealed class SeasonPassExperienceRewardData(int amount) : AmountRewardData<int>(amount, ERewardType.SeasonPassExperience);

public sealed class SeasonPassExperienceReward(SeasonPassExperienceRewardData data, ISeasonPassService seasonPass)
    : CurrencyReward<SeasonPassExperienceRewardData>(data)
{
    protected override void OnClaim() => seasonPass.AddXP(rewardData.Amount);

    /// <summary>
    /// Reads the total that OnClaim adds to, widened to BigInteger.
    /// </summary>
    protected override BigInteger GetBalance() => seasonPass.GetCurrentTotalXP();

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetSeasonPassXpCurrencyType();
}
