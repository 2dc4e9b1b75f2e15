/*
 * Unlocks one pantheon unit, looked up by its id. The reward asks the units service for the unit
 * on each read, tries to unlock it on claim if it is locked, and hands back its data in both
 * cases. The definition supplies the unit and exposes its id.
 */
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Rewards.Providers;

public sealed class SpecificPantheonUnitRewardData(string pantheonUnitId)
    : RewardData(ERewardType.SpecificPantheonUnit), ISpecificPantheonUnitRewardInfo
{
    public string PantheonUnitId = pantheonUnitId;

    public string GetPantheonUnitId() => PantheonUnitId;

    public override bool Equals(RewardData? other) => other is SpecificPantheonUnitRewardData same && same.PantheonUnitId == PantheonUnitId;
}

/// <summary>Unlocks a troop of the league. One that the player has already is shown all the same.</summary>
public sealed class SpecificPantheonUnitReward(SpecificPantheonUnitRewardData data, IPantheonUnitsService units)
    : CompoundReward<SpecificPantheonUnitRewardData>(data)
{
    IPantheonUnitServiceItem? Unit => rewardData == null ? null : units.GetUnitServiceItem(rewardData.PantheonUnitId);

    /// <summary>
    /// True for an unlocked unit too; it is false only when the unit is not found.
    /// </summary>
    public override bool IsAvailable() => Unit != null;
    /// <summary>
    /// A unit that is not found is worth 1 diamond, not 0.
    /// </summary>
    public override long GetDiamondsValue() => Unit?.DiamondsValue ?? 1;

    protected override IRewardInfo OnClaim()
    {
        if (Unit is { IsUnlocked: false } unit) unit.TryUnlock();
        return rewardData;
    }
}

public sealed class SpecificPantheonUnitRewardDefinition
    : RewardDefinition, IPantheonUnitRewardDefinition, IPlayerLevelAutoClaimRewardDefinition
{
    /// <summary>
    /// Holds the definition itself, not its id; PantheonUnitDefinitionId asks it for that.
    /// </summary>
    PantheonUnitDefinition _pantheonUnitDefinitionId;

    public string PantheonUnitDefinitionId => _pantheonUnitDefinitionId.GetDefinitionId();

    public override IEnumerable<IReward> GetReward(Container container)
    {
        yield return container.Resolve<IRewardsService>().CreateSpecificPantheonUnitReward(_pantheonUnitDefinitionId);
    }
}
