/*
 * Shows a hero's head, name and level from the definition that the reward's hero id leads to;
 * another reward kind or an unknown id changes nothing.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>A hero's head with his name and level.</summary>
public sealed class UISpecificHeroRewardDisplay : UIRewardDisplayItemBase
{
    Image _heroIcon;
    Text _heroNameText, _heroLevelText;

    IHeroesService _heroes;

    void Construct(IHeroesService heroes) => _heroes = heroes;

    public override void Display(IRewardInfo rewardInfo)
    {
        if (rewardInfo is not ISpecificHeroRewardInfo reward || _heroes.GetHeroDefinition(reward.GetHeroId()) is not { } hero) return;

        (_heroIcon.Sprite, _heroNameText.Key) = (hero.GetPreviewIconHead(), hero.GetNameKey());
        // The level is the one the reward carries, not one read from the player's heroes.
        _heroLevelText.SetKey("rewards.heroLevel", reward.GetLevel());
    }
}
