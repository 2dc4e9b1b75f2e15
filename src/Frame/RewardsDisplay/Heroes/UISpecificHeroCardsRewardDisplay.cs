/*
 * Shows a hero's cards on the way to the next level. ShowHero fills the shared parts and ends the
 * display if the hero is unknown; colour, name and level follow, and Grow then runs the bar.
 */
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>The way to a hero's next level.</summary>
public sealed class UISpecificHeroCardsRewardDisplay : AHeroCardsProgressDisplay
{
    Graphic _heroNameBackgroundImage;
    Text _cardHeroNameText;
    Text _heroLevelText;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        if (rewardInfo is not ISpecificHeroCardsRewardInfo reward || ShowHero(reward.GetHeroId()) is not { } hero) return;
        _heroNameBackgroundImage.Color = hero.GetDefinition().GetHeroCardColorSchemeDefinition().GetBackgroundColor();
        _cardHeroNameText.Key = hero.GetDefinition().GetNameKey();
        _heroLevelText.Value = $"{hero.GetLevel()}";
        // Grow subtracts the reward from this count, so the cards have to be credited before
        // Display runs.
        Grow(reward, hero.GetHeroCardsAmount(), hero.GetHeroCardsRequiredForCurrentLevel());
    }
}
