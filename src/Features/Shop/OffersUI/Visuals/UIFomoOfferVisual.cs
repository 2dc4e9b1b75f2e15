/*
 * Adds one choice to the base visual: once the base setup is done, a single hero joker among the
 * rewards is enough to switch the main icon.
 */
using Brimvale.Common.Jokers;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Offers;

/// <summary>The comfort offer, whose picture tells whether it holds hero jokers.</summary>
public sealed class UIFomoOfferVisual : UIValueToDiscountOfferVisual
{
    Image _mainIcon;
    string _icon2Jokers, _icon3Jokers;

    public override void Initialize(
        List<IReward> rewards, OfferValueDefinition? offerValueDefinition, OfferValueDisplayMode displayMode, bool isShownInShop)
    {
        base.Initialize(rewards, offerValueDefinition, displayMode, isShownInShop);
        _mainIcon.Sprite = rewards.Exists(IsHeroJokers) ? _icon3Jokers : _icon2Jokers;
    }

    /// <summary>
    /// A reward without joker data gives null, which does not equal Hero, so an empty or jokerless
    /// list gets _icon2Jokers.
    /// </summary>
    static bool IsHeroJokers(IReward reward) => (reward.GetRewardData() as ISpecificJokersRewardInfo)?.GetJokerType() == JokerType.Hero;
}
