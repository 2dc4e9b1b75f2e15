/*
 * Runs the base visual's setup, then hands the same rewards to ShowHero, where a subclass finds
 * its hero and draws him.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.Offers;

/// <summary>A visual that shows the hero whom the rewards name.</summary>
public abstract class AUIHeroOfferVisual : UIOfferVisual
{
    protected IHeroesService _heroesService;

    void Construct(IHeroesService heroes) => _heroesService = heroes;

    public override void Initialize(
        List<IReward> rewards, OfferValueDefinition? offerValueDefinition, OfferValueDisplayMode displayMode, bool isShownInShop)
    {
        base.Initialize(rewards, offerValueDefinition, displayMode, isShownInShop);
        ShowHero(rewards);
    }

    protected abstract void ShowHero(List<IReward> rewards);

    /// <summary>
    /// Turns a failed lookup into an exception, for a subclass that cannot go on without a hero.
    /// </summary>
    protected static IHeroDefinition Required(IHeroDefinition? hero) => hero ?? throw new InvalidOperationException(OfferHeroes.NoHero);
}
