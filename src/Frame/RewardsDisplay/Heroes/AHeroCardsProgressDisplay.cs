/*
 * Gives subclasses the two steps of a hero card display: ShowHero fills in name, portrait and
 * background, and Grow runs the bar from the count before the reward up to the count with it.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>Cards of one hero, with a bar that grows by them.</summary>
public abstract class AHeroCardsProgressDisplay : UIAmountRewardDisplay
{
    const float GrowSeconds = 0.7f;

    protected Image _heroImage;
    protected Image _heroBackgroundImage;

    UIProgressBar _cardsSlider;
    IHeroesService _heroes;

    void Initialize(IHeroesService heroes) => _heroes = heroes;

    protected IHeroServiceItem? ShowHero(string heroId)
    {
        if (_heroes.GetHeroServiceItem(heroId) is not { } hero) return null;
        _nameText?.Key = hero.GetDefinition().GetNameKey();
        _heroImage.Sprite = hero.GetDefinition().GetPreviewIcon();
        _heroBackgroundImage.Sprite = hero.GetDefinition().GetHeroCardColorSchemeDefinition().GetCardBackground();
        return hero;
    }

    /// <param name="owned">With the reward in it.</param>
    protected Tween Grow(IAmountRewardInfo reward, int owned, int required)
    {
        // With 30 owned and a reward of 10 the bar grows from 20 to 30. CreateSaturating caps an
        // amount too large for an int instead of throwing, and Max keeps the start at 0 or above.
        var before = Math.Max(owned - int.CreateSaturating(reward.GetAmount()), 0);
        Show(before);
        return World.Tweens.Between(before, owned, GrowSeconds, Show).Eased(Ease.EaseOutQuad).InRealTime().BoundTo(this);

        void Show(float cards)
        {
            // A requirement of 0 gives a full bar and avoids a division by zero.
            _cardsSlider.Amount = required > 0 ? cards / required : 1;
            _cardsSlider.Value = $"{(int)cards} / {required}";
        }
    }
}
