/*
 * Opens the offer panel for a hero picked from a list, with a reward made for that hero at the
 * level typed above the list. ShowHeroOfferDescription builds the panel's data, and two private
 * classes answer the cost and offer interfaces with fixed values, so no offer of the shop is
 * needed. The level lives in a field of the page and is read when a hero is picked, so it has to
 * be set first.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Heroes;
using Brimvale.Common.Localization;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.MainMenuCheats;

/// <summary>Previews the popup of a hero's offer: nothing is paid, and nothing given.</summary>
public sealed class MainMenuCheatsHeroOfferDescriptionCheat(IHeroesService heroes, IRewardsService rewards,
    IOfferDescriptionPanelService offerPanels, ILocalizationService texts, ICheatsService cheats) : ICheatPage
{
    const string OfferName = "Cheat Hero Offer";
    const float OfferValue = 1;

    /// <summary>
    /// Outlives one enumeration of the page, so the level typed last is shown again when the cheats
    /// are built anew.
    /// </summary>
    int _heroLevel = 1;

    public string Title => "Offers";

    public IEnumerable<Cheat> GetCheats()
    {
        // Ordinal order by id keeps the list the same in every language. Names are made in this
        // order too, so an option's index is also the hero's.
        var roster = heroes.GetHeroDefinitions().OrderBy(hero => hero.GetDefinitionId(), StringComparer.Ordinal).ToList();
        return
        [
            CheatNumber.Whole("Level of the offered hero", _heroLevel, level => _heroLevel = level, least: 1),
            new CheatChoice("Preview a hero's offer", roster.ConvertAll(hero => texts.GetTranslation(hero.GetNameKey())),
                index => ShowHeroOfferDescription(roster[index])),
        ];
    }

    void ShowHeroOfferDescription(IHeroDefinition hero)
    {
        // Checked at the press, since the choice is listed whether or not cheats are allowed.
        if (!cheats.CheatsAllowed) return;

        // The same list goes to the panel and to the offer's GetRewards, so both speak of one
        // reward.
        List<IReward> contents = [rewards.CreateSpecificHeroReward(hero, _heroLevel)];
        var value = new OfferValueDefinition { Name = new StringWithTranslation("cheat_hero_offer_value", "Value"), Value = OfferValue };
        var analytics = new OfferAnalyticsData($"cheat_hero_offer_{hero.GetDefinitionId()}", EAnalyticsPlacementType.undefined,
            Price: 0, PriceWithoutDiscount: 0, "cheat_hero_offer", null, null, null);
        // The callback reports success as soon as it is called, with no payment step between.
        offerPanels.Open(new UIOfferDescriptionPanelData(contents, new CheatCostInfo("FREE", 0), value,
            new CheatOfferConfig(EOfferType.HeroPonctual, OfferName, contents), onSuccess => onSuccess?.Invoke(), null, analytics));
    }

    sealed class CheatCostInfo(string costText, float amount) : ICostInfoWithAmount
    {
        /// <summary>
        /// The cost is fixed, so there is no change to announce, and the empty accessors keep no
        /// subscriber.
        /// </summary>
        public event Action? OnAffordableChanged { add { } remove { } }

        public string GetIconTag() => "";
        public string GetCostText() => costText;
        public string GetCostTextWithIcon() => costText;
        public bool IsAffordable() => true;
        /// <summary>
        /// Available and required amounts are both 0, which agrees with IsAffordable: 0 covers 0.
        /// </summary>
        public BigInteger GetAvailableAmount() => 0;
        public BigInteger GetRequiredAmount() => 0;
        public float GetAmount() => amount;
    }

    sealed class CheatOfferConfig(EOfferType type, string name, List<IReward> contents) : IOfferConfig
    {
        public EOfferType GetOfferType() => type;
        public StringWithTranslation GetOfferName() => new("cheat_hero_offer_name", name);
        public StringWithTranslation GetOfferDescription() => new("cheat_hero_offer_description", name);
        public string GetAnalyticsOfferName() => name;
        public IOfferColorSchemeConfig? GetOfferColorScheme() => null;
        public OfferValueDefinition? GetOfferValueDefinition() => null;
        public List<IReward> GetRewards(Container container) => contents;
        public IIAPProductDefinition GetIAPProductDefinition() => null!;
        public float GetNoDiscountPrice() => 0;
        public bool IsAvailable() => true;
        public int GetShopPopupPriority() => 0;
    }
}
