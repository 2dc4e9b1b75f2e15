/*
 * Colours the background, its gradient and the reward cells straight from the offer's config, with
 * no picture template or palette lookup.
 */
using Brimvale.Common.Offers;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Offers;

/// <summary>The popup for any offer, in the offer's own colours.</summary>
public sealed class UIOfferDescriptionPanel : AUIOfferDescriptionPanel, IOfferDescriptionPanel
{
    Graphic _backgroundImage, _backgroundGradientImage;
    SceneObject _rewardsContainer;

    protected override void UpdateLayout()
    {
        // An offer without a scheme gets the default values of a new OfferColorSchemeConfig, so
        // the colours below are always set.
        var colors = Config.GetOfferColorScheme() ?? new OfferColorSchemeConfig();
        _backgroundImage.Color = colors.GetBackgroundColor();
        _backgroundGradientImage.Color = colors.GetBackgroundGradientColor();
        SpawnOfferRewards(_rewardsContainer, Previews, colors.GetRewardsBackgroundColor());
    }
}
