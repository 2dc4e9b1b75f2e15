/*
 * Holds two rewards about a single S-grade gear piece, whose records share a base class that keeps
 * the piece's definition id. The specific reward looks the piece up when it is constructed, adds
 * it at the claim and keeps the returned item for tracking. The enhanced one needs no service,
 * since it only carries its record for display.
 */
using Brimvale.Common.Economy;
using Brimvale.Common.Gear;

namespace Brimvale.Features.Rewards.Providers;

/// <summary>The record of a reward that is about one S-grade piece.</summary>
public abstract class ASGradeGearRewardData(string gearDefinitionId, ERewardType rewardType) : RewardData(rewardType)
{
    public string GearDefinitionId = gearDefinitionId;

    public string DefinitionId => GearDefinitionId;

    /// <summary>
    /// The base comparison must agree as well as the id. The cast turns a record of another kind
    /// into null, which matches no actual id.
    /// </summary>
    public override bool Equals(RewardData? other) => base.Equals(other) && (other as ASGradeGearRewardData)?.DefinitionId == DefinitionId;
}

public sealed class SpecificSGradeGearRewardData(string gearDefinitionId)
    : ASGradeGearRewardData(gearDefinitionId, ERewardType.SpecificSGradeGear), ISpecificSGradeGearRewardInfo;

public sealed class SpecificSGradeGearReward(SpecificSGradeGearRewardData data, IGearService gear, IEconomyService economy)
    : DefinedReward<SpecificSGradeGearRewardData>(data), ICustomTrackingReward
{
    readonly ISGradeGearDefinition _definition = gear.SGradeGearDefinitions.GetGear(data.GearDefinitionId);
    /// <summary>
    /// Stays null until the claim, and tracking does nothing while it is null.
    /// </summary>
    IGearServiceItem? _receivedItem;

    /// <summary>
    /// One value for all S-grade pieces: the economy service is not told which piece it is.
    /// </summary>
    public override long GetDiamondsValue() => economy.GetSGradeGearDiamondsValue();

    public void TrackAnalytics(EAnalyticsPlacementType placement, EAnalyticsRewardSourceType rewardSource)
    {
        if (_receivedItem != null) gear.TrackGearReceived(_receivedItem, placement);
    }

    protected override void OnClaim() => _receivedItem = gear.AddSGradeItem(_definition);
}

public sealed class EnhancedSGradeGearRewardData(string gearDefinitionId)
    : ASGradeGearRewardData(gearDefinitionId, ERewardType.EnhancedSGear), IEnhancedSGradeGearRewardInfo;

/// <summary>Gives nothing: it is how an enhancement that has been made gets shown among rewards.</summary>
public sealed class EnhancedSGradeGearReward(EnhancedSGradeGearRewardData data) : DefinedReward<EnhancedSGradeGearRewardData>(data)
{
    public override long GetDiamondsValue() => 0;

    protected override void OnClaim() { }
}
