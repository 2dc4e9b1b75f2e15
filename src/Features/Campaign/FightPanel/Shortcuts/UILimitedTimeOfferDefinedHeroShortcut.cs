/*
 * Puts the offered hero's preview icon on the button when the base class shows the rewards.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Offers;

namespace Brimvale.UI.FightPanel.Shortcuts;

/// <summary>Shows the head of the hero who is on offer.</summary>
public sealed class UILimitedTimeOfferDefinedHeroShortcut : UILimitedTimeOfferShortcut
{
    Image _heroIcon;
    IHeroesService _heroes;

    void Construct(IHeroesService heroes) => _heroes = heroes;

    /// <summary>
    /// Without a hero among the rewards the sprite becomes null; nothing is thrown.
    /// </summary>
    protected override void ShowRewards(List<IReward> rewards) => _heroIcon.Sprite = _heroes.FindOfferedHero(rewards)?.GetPreviewIcon();
}
