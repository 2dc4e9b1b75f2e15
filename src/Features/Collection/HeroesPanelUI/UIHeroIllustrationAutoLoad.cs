using Brimvale.Common.Heroes;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;

namespace Brimvale.UI.HeroesPanel;

/// <summary>Fades in the picture of the hero whom its template names, through a group if it has one.</summary>
public sealed class UIHeroIllustrationAutoLoad : Component
{
    Image _heroImage;
    HeroDefinition _heroDefinition;
    CanvasGroup? _fadingCanvasGroup;

    protected override void OnStarted() => (_fadingCanvasGroup == null
        ? UIUnitsUtilities.DisplayHeroIllustrationAsync(_heroImage, _heroDefinition)
        : UIUnitsUtilities.DisplayHeroIllustrationAsync(_heroImage, _heroDefinition, _fadingCanvasGroup)).LogFailure();
}
