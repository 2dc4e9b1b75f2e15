/*
 * Paints a cell's background and leaves the reward itself to the inner display.
 */
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.Offers;

/// <summary>The coloured cell in which an offer's popup shows one reward.</summary>
public sealed class UIBaseOfferRewardDisplay : Component
{
    UIRewardDisplay _uiRewardDisplay;
    Graphic _bgImage;

    public void DisplayReward(IRewardInfo rewardInfo, Color bgColor)
    {
        // Painted first, so a widget that fetches this colour while it is being displayed gets the
        // new one.
        _bgImage.Color = bgColor;
        _uiRewardDisplay.Display(rewardInfo);
    }

    /// <summary>
    /// Copies the colour once; a later DisplayReward does not update the child.
    /// </summary>
    public void FetchBackgroundColorFromParent(Graphic childBgImage) => childBgImage.Color = _bgImage.Color;
}
