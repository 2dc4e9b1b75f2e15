/*
 * Runs the popup step of the hub's sequence. ShouldRun makes the scheduler choose a popup and asks
 * whether there is one; Run then tries to open it and reports back. The sequence goes on through
 * OnCompleted, which is handed to the opened popup, or called by Run when nothing opened.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Offers;
using Brimvale.Common.PanelService;
using Brimvale.Common.PurpleStars;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Tutorial;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Injection;
using Brimvale.Launcher.GameFlow.Signals;
using Brimvale.Launcher.GameFlow.UI;
using Brimvale.UI.Offers;

namespace Brimvale.Features.PopupOffers;

/// <summary>Opens the popup that the scheduler has chosen, unless the player has something better to do in the hub.</summary>
public sealed class OpenOffersSequenceSignalHandler(SignalBus bus, IPopupOfferService popups, IPanelService panels, OfferSale sale,
    ILimitedTimeOffersService limitedTimeOffers, IOneTimeOffersService oneTimeOffers, ILimitedOneTimeOffersService limitedOneTimeOffers,
    ITutorialService tutorial, IPurpleStarsDailyPacksService packs, ISeasonPassService seasonPass, ICardUpgradeService cards)
    : SequenceSignalHandler<QueryOpenOffersSequenceSignal, RunOpenOffersSequenceSignal>(bus)
{
    /// <summary>
    /// Reading this has a side effect: NotifyMainMenuEntered makes the choice, so it must come
    /// before the type is read. Before the heroes tutorial is completed nothing is chosen.
    /// </summary>
    protected override bool ShouldRun
    {
        get
        {
            if (!tutorial.GetIsHeroesCompleted()) return false;
            popups.NotifyMainMenuEntered();
            return popups.GetPopupOfferTypeToShow() != EPopupOfferType.None;
        }
    }

    /// <summary>
    /// A pack to open, a season reward to claim or a card to upgrade comes before a popup. Startup
    /// popups skip these checks.
    /// </summary>
    bool CanShowReturnToMenuPopupRevamp => tutorial.GetIsSeasonPassCompleted()
        && !packs.CanOpenPack() && !seasonPass.GetUnclaimedRewardAvailable() && !cards.HasAnyCardToUpgrade();

    protected override void Run(RunOpenOffersSequenceSignal signal)
    {
        var isShown = (!popups.HasShownStartupOffersRevamp() || CanShowReturnToMenuPopupRevamp)
            && ShowPopupOfferIfAvailable(popups.GetOfferTypeToShow(), signal.OnCompleted);
        // This must come before the marking, which can clear the choice that is recorded here.
        if (isShown) popups.RegisterOfferShown();
        // Marked even when nothing opened, so a choice that was held back after a battle does not
        // wait for the next visit.
        popups.MarkNonStartupOffersAsShown();
        // An opened popup already holds this callback, and a second call would complete the step
        // twice.
        if (!isShown) signal.OnCompleted();
    }

    /// <summary>
    /// False means that nothing opened and onClosed was not handed on: the offer has gone since it
    /// was chosen, the panel cannot open, or the kind has no case.
    /// </summary>
    bool ShowPopupOfferIfAvailable(EOfferType type, Action onClosed) => popups.GetPopupOfferTypeToShow() switch
    {
        EPopupOfferType.SeasonPass =>
            Open<ISeasonPassPurchasePanel>(new UISeasonPassPurchasePanelData(onClosed, EAnalyticsPlacementType.season_pass_offer)),
        EPopupOfferType.SpecialDaysEvent => Open<ISpecialDaysEventPanel>(new UISpecialDaysEventPanelData(onClosed)),
        EPopupOfferType.BountyRoad => Open<IBountyRoadPanel>(new UIBountyRoadPanelData(onClosed)),
        EPopupOfferType.LimitedTimeOffer =>
            limitedTimeOffers.GetOffers().FirstOrDefault(offer => offer.GetOfferInfo().GetOfferType() == type) is { } daily
            && Sell(daily, EAnalyticsPlacementType.limited_time_offers_popup, onClosed),
        EPopupOfferType.OneTimeOffer => oneTimeOffers.GetOffers().Find(offer => offer.GetOfferInfo().GetOfferType() == type) is { } once
            && Sell(once, EAnalyticsPlacementType.one_time_offers_popup, onClosed),
        EPopupOfferType.LimitedOneTimeOffer => limitedOneTimeOffers.GetOfferWithType(type) is { } limited
            && Sell(limited, EAnalyticsPlacementType.limited_one_time_offers_popup, onClosed),
        _ => false,
    };

    /// <summary>
    /// The constant true lets the sale end the conditions of the switch above.
    /// </summary>
    bool Sell(IOfferServiceItem offer, EAnalyticsPlacementType placement, Action onClosed)
    {
        sale.Open(offer, placement, onClosed);
        return true;
    }

    bool Open<T>(UIPanelData data)
    {
        if (!panels.CanOpen<T>()) return false;
        panels.Open<T>(data);
        return true;
    }
}
