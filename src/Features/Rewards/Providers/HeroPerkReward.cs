/*
 * Gives the player one perk of one hero. The record keeps only the two ids, and the reward looks
 * the perk up again on each use, so availability, value and claim follow the hero's present state.
 * When the hero or the perk is not found, the reward is unavailable and a claim does nothing.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.Rewards.Providers;

public sealed class HeroPerkRewardData(string heroId, string heroPerkDefinitionId)
    : RewardData(ERewardType.HeroPerk), ISpecificHeroPerkRewardInfo
{
    public string HeroId = heroId;
    public string HeroPerkDefinitionId = heroPerkDefinitionId;

    public string GetHeroId() => HeroId;

    public string GetHeroPerkDefinitionId() => HeroPerkDefinitionId;

    public override bool Equals(RewardData? other) =>
        other is HeroPerkRewardData same && same.HeroId == HeroId && same.HeroPerkDefinitionId == HeroPerkDefinitionId;
}

public sealed class HeroPerkReward(HeroPerkRewardData data, IHeroesService heroes, ICurrencyConversionService conversion)
    : DefinedReward<HeroPerkRewardData>(data)
{
    IHeroPerkServiceItem? Perk => heroes.GetHeroServiceItem(rewardData.HeroId)?.GetPerks()
        .FirstOrDefault(perk => perk.GetPerkDefinition().GetDefinitionId() == rewardData.HeroPerkDefinitionId);

    /// <summary>
    /// The record is checked first because the lookup reads it. Comparing with true makes a perk
    /// that was not found count as unavailable.
    /// </summary>
    public override bool IsAvailable() => rewardData != null && Perk?.CanBePurchased() == true;

    /// <summary>
    /// A perk that was not found is valued as 0 hero tokens.
    /// </summary>
    public override long GetDiamondsValue() => conversion.GetDiamondsForHeroTokensAmount(Perk?.GetPerkDefinition().GetHeroTokenCost() ?? 0);

    protected override void OnClaim() => Perk?.AcquirePerk();
}

public sealed class HeroBonusRewardDefinition : RewardDefinition
{
    HeroBonusDefinition _heroBonusDefinition;
    HeroDefinition _heroDefinition;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreateHeroPerkReward(_heroDefinition, _heroBonusDefinition);
    }
}
