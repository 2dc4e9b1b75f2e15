/*
 * Adds the head of the cards' hero to the amount tile of the base class; a reward of another kind
 * gets the base display alone.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>The tile of one hero's cards, which shows whose they are.</summary>
public sealed class UISpecificHeroCardsAmountRewardDisplay : UIAmountRewardDisplay
{
    Image _heroImage;

    IHeroesService _heroes;

    void Initialize(IHeroesService heroes) => _heroes = heroes;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        // An unknown hero id sets the sprite to null rather than keeping the earlier picture.
        if (rewardInfo is ISpecificHeroCardsRewardInfo cards)
            _heroImage.Sprite = _heroes.GetHeroDefinition(cards.GetHeroId())?.GetPreviewIconHead();
    }
}
