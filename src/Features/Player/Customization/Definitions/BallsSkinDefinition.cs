/*
 * Joins the unlock rules that it inherits with the container of the skin's assets, which others
 * see only as an interface.
 */
using Brimvale.Common.Customization;

namespace Brimvale.Features.Customization;

public sealed class BallsSkinDefinition : BaseCustomizationDefinition, IBallsSkinDefinition
{
    BallsSkinAssetsContainer assetsContainerReference;

    public IBallsSkinAssetsContainer AssetsContainer => assetsContainerReference;
}
