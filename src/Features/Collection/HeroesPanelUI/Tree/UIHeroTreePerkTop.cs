/*
 * Shows the name, level and picture of the hero it is given; the texts are set at once, while the
 * picture loads asynchronously and is not waited for.
 */
using Brimvale.Common.Heroes;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.HeroesPanel;

/// <summary>Whose tree it is.</summary>
public sealed class UIHeroTreePerkTop : Component
{
    UIHeroIllustration _heroIllustration;
    Text _heroNameText, _heroLevelText;

    public void RefreshHeroInfos(IHeroServiceItem hero)
    {
        _heroNameText.Key = hero.GetDefinition().GetNameKey();
        _heroLevelText.SetKey("heroes.level", hero.GetLevel());
        _heroIllustration.DisplayAsync(hero.GetDefinition()).LogFailure();
    }
}
