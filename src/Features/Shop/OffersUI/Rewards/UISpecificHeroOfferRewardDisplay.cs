/*
 * Fills a hero's head icon, name and level from a reward that carries a hero's id, which the
 * heroes service turns into a definition.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.Offers;

/// <summary>A hero with his name and level.</summary>
public sealed class UISpecificHeroOfferRewardDisplay : UIRewardDisplayItemBase
{
    Image _iconImage;
    Text _levelText;
    StringWithTranslation _levelTextTemplate;
    IHeroesService _heroesService;

    void Initialize(IHeroesService heroes) => _heroesService = heroes;

    public override void Display(IRewardInfo rewardInfo)
    {
        // Another kind of reward, or an id without a definition, leaves the widget as it was,
        // since both checks come before the first write.
        if (rewardInfo is not ISpecificHeroRewardInfo reward || _heroesService.GetHeroDefinition(reward.GetHeroId()) is not { } hero)
            return;

        _iconImage.Sprite = hero.GetPreviewIconHead();
        _nameText?.Key = hero.GetNameKey();
        _levelText.SetKey(_levelTextTemplate.Key, reward.GetLevel());
    }
}
