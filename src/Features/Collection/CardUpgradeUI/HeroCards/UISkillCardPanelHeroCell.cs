/*
 * Fills a hero's cell with his picture and name key; a repeated call with the hero already shown
 * returns before the illustration is requested again.
 */
using Brimvale.Common.Heroes;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;

namespace Brimvale.UI.CardUpgrades;

public sealed class UISkillCardPanelHeroCell : Component
{
    Image _heroImage;
    Text _heroNameText;
    IHeroDefinition? _shown;

    public void RefreshHeroInfos(IHeroDefinition hero)
    {
        if (hero == _shown) return;
        _shown = hero;
        _heroNameText.Key = hero.GetNameKey();
        UIUnitsUtilities.DisplayHeroIllustrationAsync(_heroImage, hero).LogFailure();
    }
}
