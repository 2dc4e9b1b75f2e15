using Brimvale.Common.Pantheon;
using Brimvale.Engine.Definitions;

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

    public override bool IsAvailable() => Unit != null;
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
    Definition _pantheonUnitDefinitionId;

    public string PantheonUnitDefinitionId => _pantheonUnitDefinitionId.Id;

    public override IEnumerable<IReward> GetReward(Container container)
    {
        var unit = (IPantheonUnitDefinition)_pantheonUnitDefinitionId;
        yield return container.Resolve<IRewardsService>().CreateSpecificPantheonUnitReward(unit);
    }

    protected override void OnLoaded()
    {
        if (_pantheonUnitDefinitionId is not IPantheonUnitDefinition)
            throw new InvalidDataException("Pantheon Unit Definition Id is not of type IPantheonUnitDefinition");
    }
}
