/*
 * Lets the amount display run first, then writes the hero's level over the amount and, if the hero
 * has a definition, his head and name over the common look.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>A hero, with the level in place of an amount.</summary>
public sealed class UISpecificHeroAmountRewardDisplay : UIAmountRewardDisplay
{
    Image _iconImage;
    IHeroesService _heroes;

    void Initialize(IHeroesService heroes) => _heroes = heroes;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        if (rewardInfo is not ISpecificHeroRewardInfo reward) return;
        AmountText?.SetKey("rewards.heroLevel", reward.GetLevel());
        // Without a definition the level stays, beside the picture and name that the base has set.
        if (_heroes.GetHeroDefinition(reward.GetHeroId()) is not { } hero) return;
        _iconImage.Sprite = hero.GetPreviewIconHead();
        _nameText?.Key = hero.GetNameKey();
    }
}
