/*
 * Chooses one offer for a hero by asking the offer services in a fixed order and wrapping the
 * first hit in a HeroOffer. The shortcut lookup hands unlocked heroes to the upgrade lookup and
 * works through its own order for locked ones. Results are not cached, so two calls can differ as
 * raids and offers come and go.
 */
using System.Diagnostics.CodeAnalysis;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Offers;

namespace Brimvale.UI.HeroesPanel;

/// <summary>Finds the shop's offer that covers what a hero lacks.</summary>
public sealed class HeroOfferFinder(
    IPonctualOffersService ponctual, ILimitedTimeOffersService limitedTime, IKestrovaOffersService live, IGuildBossRaidService raid)
{
    public bool IsGuildBossRaidOnGoing() => raid.GetBossRaidData() is { State: EGuildBossRaidState.OnGoing, IsBeaten: false };
    public DateTime GetGuildBossRaidEndTime() => raid.GetBossRaidData().EndTime;

    public static bool CanDisplayOfferStickers(IHeroServiceItem hero) => hero.IsUnlocked()
        ? !hero.IsMaxLevel() && !hero.CanAffordToLevelUp()
        : hero.CanOnlyBePurchasedWithDollars() || !hero.GetHeroDiamondsCostInfo().IsAffordable();

    /// <summary>The raid's offer, else one that runs out, else for a locked hero the diamonds that are always on sale.</summary>
    public bool TryGetHeroShortcutSpecialOffer(IHeroServiceItem hero, [NotNullWhen(true)] out HeroOffer? offer)
    {
        var id = hero.GetDefinitionId();
        offer = null;
        // At maximum level the && stops before the lookup, so the caller gets the null assigned
        // above.
        if (hero.IsUnlocked()) return !hero.IsMaxLevel() && TryGetHeroUpgradeSpecialOffer(id, out offer);

        // The raid's service is asked only while the raid runs and its boss is unbeaten; otherwise
        // the search moves straight on to the limited offers.
        if (IsGuildBossRaidOnGoing() && ponctual.GetOfferWithHero(id) is { } raids) offer = new HeroOffer(raids);
        else if (limitedTime.TryGetHeroUnlockLimitedOffer(id, out var limited)) offer = new HeroOffer(limited);
        else if (TryGetHeroShortcutEndlessOffer(EOfferType.Diamonds5K, out var endless)) offer = new HeroOffer(endless);
        return offer != null;
    }

    public bool TryGetHeroUpgradeSpecialOffer(string heroId, [NotNullWhen(true)] out HeroOffer? offer)
    {
        if (IsGuildBossRaidOnGoing() && ponctual.GetCardsOfferWithHero(heroId) is { } raids) offer = new HeroOffer(raids);
        else offer = limitedTime.TryGetHeroUpgradeLimitedOffer(heroId, out var limited) ? new HeroOffer(limited) : null;
        return offer != null;
    }

    bool TryGetHeroShortcutEndlessOffer(EOfferType offerType, [NotNullWhen(true)] out IKestrovaEndlessOfferServiceItem? offer)
    {
        // The type alone isn't enough: an offer of the right type that is no longer valid is
        // passed over, and the first match wins.
        offer = live.GetKestrovaEndlessOffers().FirstOrDefault(item => item.GetOfferInfo().GetOfferType() == offerType && item.IsValid());
        return offer != null;
    }
}
