/*
 * Shows progress towards unlocking a hero: portrait and background start grey, the bar grows, and
 * once it is done an unlocked hero gets his colours back with an effect.
 */
using Brimvale.Common.Rewards;
using Brimvale.Engine.Drawing;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>The way to a hero, who is grey until the bar is full.</summary>
public sealed class UISpecificHeroUnlockCardsRewardDisplay : AHeroCardsProgressDisplay
{
    string _fxHeroUnlocked = "";

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        if (rewardInfo is not ISpecificHeroUnlockCardsInfo reward || ShowHero(reward.GetHeroId()) is not { } hero) return;
        _heroImage.Look = _heroBackgroundImage.Look = Look.Grey;
        var required = hero.GetTotalUnlockCardsRequiredToUnlock();
        // An unlocked hero counts as having exactly the required cards, so his bar ends full
        // whatever count the service holds: with 20 required and a reward of 5 it grows from 15 to
        // 20.
        Grow(reward, hero.IsUnlocked() ? required : hero.GetHeroUnlockCardsAmount(), required).OnComplete(() =>
        {
            if (!hero.IsUnlocked()) return;
            _heroImage.Look = _heroBackgroundImage.Look = Look.Plain;
            World.Effects.Play(_fxHeroUnlocked, _heroBackgroundImage.Transform);
        });
    }
}
