/*
 * Shows one piece of regular gear at a rarity and opens its description on a button press. Display
 * resolves the reward's two ids into definitions, fills the tile and keeps a preview item, which
 * the button handler later hands to the panel. Subclasses can choose another rarity through
 * GetDisplayRarity.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Common.RewardsDisplay;

public class UISpecificGearRewardDisplay : AGearRewardDisplay
{
    Text? _rarityNameText;
    IPanelService _panels;
    IGearItemInfo? _preview;

    void Construct(IPanelService panels) => _panels = panels;

    public override void Display(IRewardInfo rewardInfo)
    {
        if (rewardInfo is not ISpecificGearRewardInfo reward) Log.Error("rewardInfo is not ISpecificGearRewardInfo");
        else if (GetGearDefinition(reward.GetGearDefinitionId()) is { } gear && GetDisplayRarity(reward, gear) is { } rarity)
        {
            Show(gear, rarity);
            _preview = _gear.CreateRegularItemPreview(gear, rarity);
            // Only a count above 1 is written; a single piece, or a reward without an amount, gets
            // an empty text, which also clears an earlier number.
            _tile.Value = (reward as IAmountRewardInfo)?.GetAmount() is { } amount && amount > 1 ? NumberFormatter.Format(amount) : "";
            _rarityNameText?.Key = rarity.Name.Key;
            _rarityNameText?.Color = rarity.Color;
        }
    }

    /// <summary>
    /// Returning null makes Display leave the tile and the preview as they were.
    /// </summary>
    protected virtual IGearRarityDefinition? GetDisplayRarity(ISpecificGearRewardInfo reward, IGearDefinition gear) =>
        GetRarityDefinition(reward.GetGearRarityDefinitionId());

    protected IGearDefinition? GetGearDefinition(string id) =>
        _gear.RegularGearDefinitions.FirstOrDefault(gear => gear.GetDefinitionId() == id);

    protected IGearRarityDefinition? GetRarityDefinition(string id) =>
        _gear.AllRarityDefinitions.FirstOrDefault(rarity => rarity.GetDefinitionId() == id);

    void BUTTON_ShowGearInfo()
    {
        if (_preview != null) _panels.Open<IGearDescriptionPanel>(new GearDescriptionPanelData(_preview));
    }
}
