/*
 * Shows the name and level of a rewarded hero at once, then has the hero's unit displayed and lets
 * it play its victory clip.
 */
using Brimvale.Common.Heroes;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;

namespace Brimvale.UI.CardPacks;

/// <summary>A hero who steps out of a chest.</summary>
public sealed class UICardPackSpecificHeroReward : UICardPackRewardWithAmount
{
    UIUnitDisplay _hero;
    Text _heroNameText;
    Text _heroLevelText;
    IHeroesService _heroes;

    void Construct(IHeroesService heroes) => _heroes = heroes;

    public override void Display(IRewardInfo rewardInfo)
    {
        if (rewardInfo is not ISpecificHeroRewardInfo reward || _heroes.GetHeroDefinition(reward.GetHeroId()) is not { } hero) return;
        _heroNameText.Key = hero.GetNameKey();
        _heroLevelText.SetKey("rewards.heroLevel", reward.GetLevel());
        // Display returns without waiting for the unit, so the texts are there before it is.
        Greet(hero).LogFailure();
    }

    async Task Greet(IHeroDefinition hero)
    {
        await _hero.DisplayUnitAsync(hero);
        // The item may be destroyed while the unit is awaited, and no clip must be played on it
        // then.
        if (!IsDestroyed) _hero.PlayAnimationClip(ClipNames.Victory);
    }
}
