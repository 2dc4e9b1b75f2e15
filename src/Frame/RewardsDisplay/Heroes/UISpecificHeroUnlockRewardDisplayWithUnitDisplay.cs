/*
 * Shows a newly won hero as a unit, with name and level where those texts exist. Display starts
 * showing the unit without awaiting it, then asks for the unlock animation and fades the canvas
 * group in.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>A new hero, who drops in alive.</summary>
public sealed class UISpecificHeroUnlockRewardDisplayWithUnitDisplay : UIRewardDisplayItemBase
{
    Text? _heroLevelText;
    UIUnitDisplay _unitDisplay;
    CanvasGroup _heroDisplayCanvasGroup;
    float _heroDisplayCanvasFadeInDuration = 0.1f;

    IHeroesService _heroes;

    void Initialize(IHeroesService heroes) => _heroes = heroes;

    public override void Display(IRewardInfo rewardInfo)
    {
        if (rewardInfo is not ISpecificHeroRewardInfo reward || _heroes.GetHeroDefinition(reward.GetHeroId()) is not { } hero) return;
        _nameText?.Key = hero.GetNameKey();
        _heroLevelText?.SetKey("rewards.heroLevel", reward.GetLevel());
        // The task isn't awaited, so the animation and the fade begin without waiting for it to
        // finish, and its failure goes to LogFailure instead of the caller.
        _unitDisplay.DisplayUnitAsync(hero, showUnitAsync: false).LogFailure("An exception occured while displaying the reward info: ");
        _unitDisplay.PlayUnlockAnimation();
        _heroDisplayCanvasGroup.Fade(0, 1, _heroDisplayCanvasFadeInDuration);
    }
}
