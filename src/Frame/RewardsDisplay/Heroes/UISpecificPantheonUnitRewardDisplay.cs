/*
 * Shows a pantheon unit alive and with its name, from a definitions provider that is optional.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Common.Rewards;
using Brimvale.UI.Units;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>A troop of the league, alive in its tile.</summary>
public sealed class UISpecificPantheonUnitRewardDisplay : UIRewardDisplayItemBase
{
    UIUnitDisplay _pantheonUnitDisplay;

    IPantheonUnitDefinitionsProvider? _units;

    void Initialize(IPantheonUnitDefinitionsProvider? units = null) => _units = units;

    public override void Display(IRewardInfo rewardInfo)
    {
        if (rewardInfo is not ISpecificPantheonUnitRewardInfo reward) return;
        // Without a provider the lookup gives null and Display ends here, with name and unit left
        // as they were.
        if (_units?.GetPantheonUnitDefinition(reward.GetPantheonUnitId()) is not { } unit) return;
        _nameText?.Value = unit.Name;
        _pantheonUnitDisplay.DisplayUnitAsync(unit).LogFailure();
    }
}
