/*
 * Gives copies of one regular gear piece at one rarity. The record keeps the two definition ids
 * and the amount; the reward looks both ids up in the gear service when it is constructed, and a
 * claim adds one item per copy. The item added last is remembered, so tracking reports something
 * only after a claim. The definition class builds the reward through the rewards service from its
 * configured piece and rarity.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;

namespace Brimvale.Features.Rewards.Providers;

public sealed class SpecificGearRewardData(string gearDefinitionId, string gearRarityDefinitionId, int amount = 1)
    : AmountRewardData<int>(amount, ERewardType.SpecificGear), ISpecificGearRewardInfo
{
    public string GearDefinitionId = gearDefinitionId;
    public string GearRarityDefinitionId = gearRarityDefinitionId;

    public string GetGearDefinitionId() => GearDefinitionId;

    public string GetGearRarityDefinitionId() => GearRarityDefinitionId;

    /// <summary>Every piece has a tile of its own.</summary>
    public override bool TryStackWith(IAmountRewardInfo? other) => false;

    /// <summary>The same piece, whatever the amount.</summary>
    public override bool Equals(RewardData? other) =>
        other is SpecificGearRewardData same
        && (same.GearDefinitionId, same.GearRarityDefinitionId) == (GearDefinitionId, GearRarityDefinitionId);
}

/// <summary>Copies of one ordinary piece at one rarity. All other kinds of ordinary gear hand on to it.</summary>
public sealed class SpecificGearReward(SpecificGearRewardData data, IGearService gear, ICurrencyConversionService conversion)
    : DefinedReward<SpecificGearRewardData>(data), ICustomTrackingReward
{
    readonly IGearDefinition _definition = gear.RegularGearDefinitions.GetGear(data.GearDefinitionId);
    readonly IGearRarityDefinition _rarity = gear.GetRarity(data.GearRarityDefinitionId);
    /// <summary>
    /// Null until a claim adds an item. Each copy overwrites it, so after three copies it holds the
    /// third.
    /// </summary>
    IGearServiceItem? _receivedItem;

    /// <summary>
    /// Counts at least one: an amount of 0 still gives, and is valued as, a single piece.
    /// </summary>
    int Copies => Math.Max(rewardData.Amount, 1);

    /// <summary>
    /// Priced by rarity alone, whichever piece it is: 3 copies at 40 diamonds make 120.
    /// </summary>
    public override long GetDiamondsValue() => conversion.GetDiamondsForSpecificGearRarity(_rarity.Rarity) * Copies;

    public void TrackAnalytics(EAnalyticsPlacementType placement, EAnalyticsRewardSourceType rewardSource)
    {
        if (_receivedItem != null) gear.TrackGearReceived(_receivedItem, placement);
    }

    protected override void OnClaim()
    {
        for (var copy = 0; copy < Copies; copy++) _receivedItem = gear.AddRegularItem(_definition, _rarity);
    }
}

public sealed class SpecificGearRewardDefinition : RewardDefinition
{
    GearDefinition _gearDefinition;
    GearRarityDefinition _gearRarityDefinition;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreateSpecificGearReward(_gearDefinition, _gearRarityDefinition);
    }
}
