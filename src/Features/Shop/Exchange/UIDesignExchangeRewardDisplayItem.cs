/*
 * Adds a design icon to the exchange line and takes the name from the design definitions rather
 * than from the reward looks.
 */
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.Exchange;

/// <summary>Designs that the player is short of, with the picture and the name of their slot.</summary>
public sealed class UIDesignExchangeRewardDisplayItem : UIDefaultExchangeRewardDisplayItem
{
    UISpecificDesignsRewardDisplay _designIcon;
    IDesignsService? _designs;

    void Construct(IDesignsService? designs = null) => _designs = designs;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        _designIcon.Display(rewardInfo);
    }

    /// <summary>
    /// Uses the first design whose gear slot matches the reward's. Without the service or a match
    /// the result is null, which the base shows as no name.
    /// </summary>
    protected override StringWithTranslation? NameOf(IRewardInfo rewardInfo) => _designs?.GetDesignDefinitions()
        .FirstOrDefault(design => design.GetGearSlotType() == ((ISpecificDesignsRewardInfo)rewardInfo).GetGearSlotType())?.GetName();
}
