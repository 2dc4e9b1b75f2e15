/*
 * Gives purple stars, which count twice: a claim adds the same amount to the pending stars of the
 * daily packs and to the season pass XP.
 */
using System.Numerics;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.SeasonPass;

namespace Brimvale.Features.Rewards.Providers;

public sealed class PurpleStarsRewardData(long amount) : AmountRewardData<long>(amount, ERewardType.PurpleStar);

public sealed class PurpleStarsReward(PurpleStarsRewardData data, IPurpleStarsDailyPacksService packs, ISeasonPassService seasonPass)
    : CurrencyReward<PurpleStarsRewardData>(data)
{
    protected override void OnClaim()
    {
        // Both services take an int. Saturating turns 3,000,000,000 into 2,147,483,647 where a
        // plain cast could wrap to a negative number.
        var amount = int.CreateSaturating(rewardData.Amount);
        packs.SetPendingPurpleStars(packs.GetPendingPurpleStars() + amount);
        seasonPass.AddXP(amount);
    }

    protected override BigInteger GetBalance() => packs.GetCollectedPurpleStarsToday();

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetPurpleStarCurrencyType();
}
