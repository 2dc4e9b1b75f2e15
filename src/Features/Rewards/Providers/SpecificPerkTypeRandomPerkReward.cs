/*
 * Gives a random perk of one type. OnClaim first draws among the unlocked heroes that have such a
 * perk to learn, then draws one of that hero's perks; when no hero qualifies, it adds diamonds
 * worth GetDiamondsValue instead.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.Rewards.Providers;

public sealed class SpecificPerkTypeRandomPerkRewardData(EHeroPerkType perkType) : RewardData(ERewardType.SpecificPerkTypeRandomPerk)
{
    public EHeroPerkType PerkType = perkType;
}

/// <summary>A perk of one kind that some hero is ready to learn, or its worth in diamonds.</summary>
public sealed class SpecificPerkTypeRandomPerkReward(SpecificPerkTypeRandomPerkRewardData data, IHeroesService heroes,
    IRewardsService rewards, ICurrencyConversionService conversion, IRandom random)
    : CompoundReward<SpecificPerkTypeRandomPerkRewardData>(data)
{
    /// <summary>
    /// The worth is set in hero tokens and then converted: 5000 for an ultimate card, 1000 for the
    /// other named types, 0 for a value outside the enum.
    /// </summary>
    public override long GetDiamondsValue() => conversion.GetDiamondsForHeroTokensAmount(rewardData.PerkType switch
    {
        EHeroPerkType.UltimateCard => 5000,
        var kind => Enum.IsDefined(kind) ? 1000 : 0,
    });

    protected override IRewardInfo? OnClaim()
    {
        if (random.PickOrNone(heroes.GetHeroServiceItems().Where(hero => hero.IsUnlocked() && ToLearn(hero).Any())) is { } chosen)
        {
            // The filter above lets through only heroes with something to learn, so this second
            // draw has a perk to find.
            AddReward(rewards.CreateHeroPerkReward(chosen.GetDefinition(), random.PickOrNone(ToLearn(chosen))!));
            _log.Info($"[Arena] Reward Perk : {rewardData.PerkType}");
        }
        else
        {
            AddReward(rewards.CreateDiamondsReward(GetDiamondsValue()));
            _log.Info("[Arena] Reward Diamonds:");
        }

        return null;
    }

    IEnumerable<IHeroPerkDefinition> ToLearn(IHeroServiceItem hero) => hero.GetPerks().Where(perk => perk.CanBePurchased())
        .Select(perk => perk.GetPerkDefinition()).Where(perk => perk.GetPerkType() == rewardData.PerkType);
}
