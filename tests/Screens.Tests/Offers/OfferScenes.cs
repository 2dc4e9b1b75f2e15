/*
 * Gives the offer tests their common steps as extensions of TestGame. WithOffers prepares the game
 * once, Starter, Daily and Comfort fetch an offer from it, and the two Show methods open a popup
 * and run the world until it can be used. One Show goes through OfferSale with a real offer, the
 * other goes straight to the panel service with rewards of the test's choice. Daily and Comfort
 * change the game as they fetch, so calling them has effects beyond the returned offer.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Gear;
using Brimvale.Common.Offers;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Players;
using Brimvale.Common.Rewards;
using Brimvale.Common.Time;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Definitions;
using Brimvale.Features.LimitedTimeOffers;
using Brimvale.UI.Offers;

namespace Brimvale.Screens.Tests.Offers;

/// <summary>Puts offers before a player who is at home.</summary>
static class OfferScenes
{
    /// <summary>
    /// The tests start their game with this number, and Comfort counts on it for the chapter in
    /// which the player loses, so both must use the same constant.
    /// </summary>
    public const int ChaptersWon = 12;
    const EAnalyticsPlacementType Placement = EAnalyticsPlacementType.limited_time_offers_popup;

    public static TestGame WithOffers(this TestGame game)
    {
        // WithLevelOf comes first, so that the offers are made anew for a player who already has
        // that level.
        game.WithLevelOf(FeatureEnum.SGear).Get<ILimitedOneTimeOffersService>().RecreateOffers();
        game.Get<ITutorialService>().SetIsSeasonPassCompleted(true);
        game.World.Run(1.1f);
        return game;
    }

    /// <summary>
    /// Takes the first offer in the list and throws when the list is empty.
    /// </summary>
    public static IOneTimeOfferServiceItem Starter(this TestGame game) => game.Get<IOneTimeOffersService>().GetOffers()[0];

    /// <summary>One of the daily offers, whatever the weekday.</summary>
    public static ILimitedTimeOfferServiceItem Daily(this TestGame game, string id)
    {
        var (offers, config) = (game.Get<ILimitedTimeOffersService>(), game.Get<DefinitionLibrary>().Get<LimitedTimeOfferConfig>(id));
        // The result is not checked: whether the offer is added now or was there before, the
        // search below finds it by its configuration, and First throws if it is missing.
        offers.TryAddOffer(config, game.Get<IDateTimeService>().Today.AddDays(1));
        return offers.GetOffers().First(offer => offer.GetOfferConfig() == config);
    }

    public static IFomoOfferServiceItem Comfort(this TestGame game)
    {
        // Registers four losses in chapter 13, the one after the twelve won, before the offer is
        // asked for. A second call adds four more.
        for (var lost = 0; lost < 4; lost++) game.Get<IPlayerStatisticService>().RegisterLose(ChaptersWon + 1);
        return game.Get<IFomoOffersService>().GetFomoOffer()!;
    }

    public static void Show(this TestGame game, IOfferServiceItem offer, Action? onClosed = null)
    {
        game.Get<OfferSale>().Open(offer, Placement, onClosed);
        game.World.Run(0.5f);
    }

    /// <summary>The popup of a configuration, with any rewards, at the starter's price.</summary>
    public static void Show(this TestGame game, string id, List<IReward> rewards, float closeDelay = 0)
    {
        var config = game.Get<DefinitionLibrary>().Get<OfferConfigBase>(id);
        // The price is the starter's whatever the configuration says, and the callback does
        // nothing.
        game.Get<IOfferDescriptionPanelService>().Open(new UIOfferDescriptionPanelData(
            rewards, game.Starter().GetCostInfo(), config.GetOfferValueDefinition(), config, _ => { }, null, null, closeDelay));
        game.World.Run(0.5f);
    }

    /// <summary>One reward for each of the offers' own widgets.</summary>
    public static List<IReward> OddRewards(this TestGame game)
    {
        var (rewards, gear) = (game.Get<IRewardsService>(), game.Get<IGearService>());
        // Index 3 is the fourth rarity, which the popup names as Epic. The call to Daily also adds
        // that offer to the game, and its rewards are spread into this list.
        return
        [
            rewards.CreateRandomGearSpecificSlotReward(gear.AllRarityDefinitions[3], GearSlotType.Boots),
            rewards.CreateSpecificDesignsReward(40, GearSlotType.Ring),
            .. game.Daily("offer-hero-7").GetOfferInfo().GetRewards(),
            rewards.CreateSpecificSGradeGearReward(gear.SGradeGearDefinitions[0].GetDefinitionId()),
        ];
    }
}
