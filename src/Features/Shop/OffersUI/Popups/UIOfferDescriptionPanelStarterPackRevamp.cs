/*
 * Shows the rewards as tiles in place of coloured cells, and replaces the discount tag and text
 * that the base class has just set.
 */
using Brimvale.Common.Offers;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.Offers;

/// <summary>The starter's popup: plain tiles, and its worth as a whole number.</summary>
public sealed class UIOfferDescriptionPanelStarterPackRevamp : AUIOfferDescriptionPanel, IOfferDescriptionPanelStarterPackRevamp
{
    UIRewardTiles _rewardsContainer;

    protected override void UpdateLayout()
    {
        UpdateValueText(_panelData.GetOfferValueDefinition());
        _rewardsContainer.SetRewards([.. Previews]);
    }

    void UpdateValueText(OfferValueDefinition? worth)
    {
        // The base class ties the tag to the struck price; here a worth above 1 is enough,
        // whatever the cost is paid in.
        _discountTag.SetActive(worth is { Value: > 1 });
        // Rounded up: a worth of 3.2 is shown as 4. A discount tier is shown unchanged.
        if (worth != null) _discountText.Value = DescribeWorth(worth.DiscountTier, MathF.Ceiling(worth.Value));
    }
}
