/*
 * Dresses the base class's reward item with the name, preview icon and card background of the hero
 * that the reward names.
 */
using Brimvale.Common.Heroes;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.CardPacks;

/// <summary>Cards of one hero.</summary>
public sealed class UICardPackSpecificHeroCardReward : UICardPackRewardWithAmount
{
    Image _heroImage;
    Image _heroBackgroundImage;
    Text _heroName;
    IHeroesService _heroes;

    void Construct(IHeroesService heroes) => _heroes = heroes;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        // Runs after the base display, so a reward of another kind or an unknown hero keeps
        // whatever name and images the item had.
        if (rewardInfo is not ISpecificHeroCardsRewardInfo cards || _heroes.GetHeroDefinition(cards.GetHeroId()) is not { } hero) return;
        _heroName.Key = hero.GetNameKey();
        _heroImage.Sprite = hero.GetPreviewIcon();
        _heroBackgroundImage.Sprite = hero.GetHeroCardColorSchemeDefinition().GetCardBackground();
    }
}
