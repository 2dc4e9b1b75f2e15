/*
 * Gives the player one perk from a hero's perk tree. As the record holds ids only, the perk is
 * searched for on each access, and whatever the hero's tree says at that time decides
 * availability, price and claim.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.Rewards.Providers;

public sealed class HeroTreePerkRewardData(string heroId, string perkDefinitionId)
    : RewardData(ERewardType.HeroTreePerk), ISpecificHeroTreePerkRewardInfo
{
    public string HeroId = heroId;
    public string PerkDefinitionId = perkDefinitionId;

    public string GetHeroId() => HeroId;

    public string GetHeroTreePerkDefinitionId() => PerkDefinitionId;

    public override bool Equals(RewardData? other) =>
        other is HeroTreePerkRewardData same && same.HeroId == HeroId && same.PerkDefinitionId == PerkDefinitionId;
}

public sealed class HeroTreePerkReward(HeroTreePerkRewardData data, IHeroesService heroes, ICurrencyConversionService conversion)
    : DefinedReward<HeroTreePerkRewardData>(data)
{
    /// <summary>
    /// Null when the hero or the perk is not found; the members below then answer false, value 0
    /// tokens, or do nothing.
    /// </summary>
    IHeroTreePerkServiceItem? Perk => heroes.GetHeroServiceItem(rewardData.HeroId)?.GetTreePerks()
        .FirstOrDefault(perk => perk.Definition.GetDefinitionId() == rewardData.PerkDefinitionId);

    /// <summary>
    /// Tests the record before the lookup, which would otherwise fail on a missing one.
    /// </summary>
    public override bool IsAvailable() => rewardData != null && Perk?.CanBePurchased() == true;

    public override long GetDiamondsValue() => conversion.GetDiamondsForHeroTokensAmount(Perk?.GetHeroTokenPrice() ?? 0);

    protected override void OnClaim() => Perk?.AcquirePerk();
}
