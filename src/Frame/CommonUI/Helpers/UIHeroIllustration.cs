using Brimvale.Common.Heroes;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;

namespace Brimvale.UI.Widgets;

/// <summary>A hero's large picture, which fades in. A picture that cannot be had is only logged.</summary>
public sealed class UIHeroIllustration : Component
{
    Image _heroImage;

    public Task DisplayAsync(IHeroDefinition hero, float delay = 0) =>
        UIUnitsUtilities.DisplayHeroIllustrationAsync(_heroImage, hero, delay);
}
