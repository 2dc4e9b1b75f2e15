/*
 * Gives whole gear sets at one rarity by breaking them down into single-piece rewards. The
 * compound reward filters the regular gear by set id, and its value, its previews and its claim
 * all go through that same list, so they agree on what the set contains. The definition class at
 * the end works without the compound: it draws a set and yields the single-piece rewards directly.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;

namespace Brimvale.Features.Rewards.Providers;

public sealed class SpecificGearSetRewardData(string gearSetDefinitionId, string gearRarityDefinitionId, int amount)
    : AmountRewardData<int>(amount, ERewardType.SpecificGearSet), ISpecificGearSetRewardInfo
{
    public string GearRarityDefinitionId = gearRarityDefinitionId;
    public string GearSetDefinitionId = gearSetDefinitionId;

    /// <summary>
    /// A tuple compares by value, so two records share a subject when both their ids match.
    /// </summary>
    protected override object Subject => (GearSetDefinitionId, GearRarityDefinitionId);

    public string GetGearRarityDefinitionId() => GearRarityDefinitionId;

    public string GetSetDefinitionId() => GearSetDefinitionId;
}

/// <summary>Every ordinary piece of a set. They are listed from the record each time, which may have been stacked or reset since.</summary>
public sealed class SpecificGearSetReward(SpecificGearSetRewardData data, IGearService gear, IRewardsService rewards,
    ICurrencyConversionService conversion) : CompoundReward<SpecificGearSetRewardData>(data)
{
    readonly IGearRarityDefinition _rarity = gear.GetRarity(data.GearRarityDefinitionId);

    /// <summary>
    /// Queries afresh on each use and repeats each piece by the amount: six pieces with an amount
    /// of 2 give twelve entries, the copies of a piece side by side. An amount below 1 counts as 1.
    /// </summary>
    IEnumerable<IGearDefinition> Pieces => gear.RegularGearDefinitions
        .Where(piece => piece.SetDefinition.GetDefinitionId() == rewardData.GearSetDefinitionId)
        .SelectMany(piece => Enumerable.Repeat(piece, Math.Max(rewardData.Amount, 1)));

    public override long GetDiamondsValue() => conversion.GetDiamondsForSpecificGearRarity(_rarity.Rarity) * Pieces.Count();

    public override IEnumerable<IRewardInfo> GetNestedPreviews() =>
        Pieces.Select(piece => new SpecificGearRewardData(piece.GetDefinitionId(), _rarity.GetDefinitionId()));

    protected override IRewardInfo? OnClaim()
    {
        // Each entry becomes a reward of its own, so the set itself has no record to return.
        foreach (var piece in Pieces) AddReward(rewards.CreateSpecificGearReward(piece, _rarity));
        return null;
    }
}

/// <summary>The six pieces of a set that is drawn when the rewards are made.</summary>
public sealed class RandomSetSpecificItemsDefinition : RewardDefinition
{
    GearRarityDefinition _gearRarityDefinition;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        var (gear, rewards) = (container.Resolve<IGearService>(), container.Resolve<IRewardsService>());
        // Drawn once, ahead of the loop, so that the pieces all belong to one set. As this is an
        // iterator, the draw happens on enumeration, and enumerating the result again draws again.
        var set = container.Resolve<IRandom>().Pick(gear.AllSetDefinitions);
        foreach (var piece in gear.GetRegularDefinitionsForSet(set))
        {
            yield return rewards.CreateSpecificGearReward(piece, _gearRarityDefinition);
        }
    }
}
