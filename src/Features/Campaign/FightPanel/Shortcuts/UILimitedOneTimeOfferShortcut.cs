/*
 * Fills a one-time offer's button from its service item and, for the hero kind, puts the hero's
 * icon on it. The kind must be set before Initialize, which reaches ShowRewards through the base
 * class.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Offers;

namespace Brimvale.UI.FightPanel.Shortcuts;

/// <summary>The button of an offer that is made once and runs out. A guest's shows his head.</summary>
public sealed class UILimitedOneTimeOfferShortcut : UILimitedTimeOfferShortcut
{
    Image _iconImage;
    IHeroesService _heroes;

    void Construct(IHeroesService heroes) => _heroes = heroes;

    public void Initialize(ILimitedOneTimeOfferServiceItem offer, Action onClick)
    {
        var config = offer.GetOfferConfig();
        // The countdown is told not to use server time.
        Initialize(offer.GetRewards(), config, config.GetOfferValueDefinition(), offer.GetExpirationDate(), useServerTime: false, onClick);
    }

    protected override void ShowRewards(List<IReward> rewards)
    {
        // Other kinds keep the picture they have; a hero offer without a hero throws.
        if (GetOfferType() != EOfferType.Hero_LimitedOneTime) return;

        var hero = _heroes.FindOfferedHero(rewards) ?? throw new InvalidOperationException(OfferHeroes.NoHero);
        _iconImage.Sprite = hero.GetPreviewIcon();
    }
}
