/*
 * Receives the rewards when the unlock panel reveals a feature, takes a troop from them if there
 * is one, and shows it with its name.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.PlayerLevel;

/// <summary>In a feature's visual: the troop that came with the level.</summary>
public sealed class LockedPantheonUnitsDisplayer : Component, IFeatureUnlockVisualRewardInfosReceiver
{
    UIRewardDisplay _display;
    Text? _nameText;

    /// <summary>
    /// Optional: without it the troop is still displayed, just without setting a name.
    /// </summary>
    IPantheonUnitDefinitionsProvider? _units;

    void Construct(IPantheonUnitDefinitionsProvider? units = null) => _units = units;

    public void SetRewardInfos(FeatureUnlockVisualRewardInfos rewardInfos)
    {
        // If there is no troop to take, the display stays as it was.
        if (rewardInfos.TryConsume<ISpecificPantheonUnitRewardInfo>(out var troop)) SetUnlockedUnit(troop);
    }

    public void SetUnlockedUnit(ISpecificPantheonUnitRewardInfo troop)
    {
        _display.Display(troop);
        // The name needs the provider, a definition for the troop's id and a text field; if one is
        // missing, the text is left alone.
        if (_units?.GetPantheonUnitDefinition(troop.GetPantheonUnitId()) is { } unit) _nameText?.Value = unit.Name;
    }
}
