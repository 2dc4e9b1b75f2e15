/*
 * Shows one S-grade piece at the rarity that the gear service reports for its definition, and
 * opens its description on a button press. Display keeps the definition it found, and the button
 * handler builds the preview from it only when pressed.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>A new piece of S-grade gear, at the rarity that the player's pieces of its kind share.</summary>
public sealed class UISpecificSGradeGearRewardDisplay : AGearRewardDisplay
{
    IPanelService _panels;
    ISGradeGearDefinition? _gearDefinition;

    void Construct(IPanelService panels) => _panels = panels;

    public override void Display(IRewardInfo rewardInfo)
    {
        if (rewardInfo is not ISpecificSGradeGearRewardInfo reward)
        {
            Log.Error("rewardInfo is not ISpecificSGradeGearRewardInfo");
            return;
        }
        // Assigned even when nothing is found, so an unknown id turns the button off instead of
        // leaving the previous gear on it.
        _gearDefinition = FindSGrade(reward.DefinitionId);
        if (_gearDefinition != null) Show(_gearDefinition, _gear.GetRarityForSGradeItem(_gearDefinition));
    }

    void BUTTON_ShowGearInfo()
    {
        if (_gearDefinition == null || !_panels.CanOpen<IGearDescriptionPanel>()) return;
        _panels.Open<IGearDescriptionPanel>(new GearDescriptionPanelData(_gear.CreateSGradePreview(_gearDefinition)));
    }
}
