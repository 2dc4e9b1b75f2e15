/*
 * Holds the events of an offer's path from the attempt to show it, through the queue and the
 * display, to the click. OfferEvent supplies the id and name, and each subclass extends the
 * dictionary it gets from base.GetParameters. With skips nulls, so a null here means that the key
 * is absent, while an empty text is sent.
 */
using Zarnok.Live.Offers;

namespace Zarnok.Live.Analytics;

public class OfferEvent(string eventName, string offerId, string offerName) : BaseEvent(eventName)
{
    /// <summary>
    /// Takes the id and name out of the offer at construction. Values that subclasses read from the
    /// offer in GetParameters are those at the time of that call.
    /// </summary>
    protected OfferEvent(string eventName, IFeature offer) : this(eventName, offer.id, offer.name)
    {
    }

    public string OfferId => offerId;
    public string OfferName => offerName;

    public override Dictionary<string, object> GetParameters() => EventParameters.Of(("offer_id", offerId), ("offer_name", offerName));

    /// <summary>Without a trigger, a badge has opened it.</summary>
    protected static (string, object?)[] Source(string? trigger) =>
        [("offer_open_source", string.IsNullOrEmpty(trigger) ? "badge" : "trigger"), ("trigger_source", trigger ?? "")];

    /// <summary>Null unless the chain is endless.</summary>
    protected static (string, object?) Cycle(NPO npo) => ("endless_offer_cycle_count", npo.isEndless ? npo.CurrentCycle.AsText() : null);
}

public sealed class OfferTryShowEvent(IFeature offer, string? trigger) : OfferEvent("offer_try_to_show", offer.id, offer.name)
{
    public override Dictionary<string, object> GetParameters() =>
        base.GetParameters().With(Source(trigger)).With(("offer_type", offer.type));
}

public sealed class OfferInQueueEvent(IFeature offer, string? trigger) : OfferEvent("offer_in_queue", offer)
{
    public override Dictionary<string, object> GetParameters() => base.GetParameters().With(Source(trigger));
}

/// <summary>
/// Left unsealed so that NPOOfferShownEvent can add the chain's progress under the same event name.
/// </summary>
public class OfferShownEvent(IFeature offer, string? trigger) : OfferEvent("offer_shown", offer.id, offer.name)
{
    public override Dictionary<string, object> GetParameters() => base.GetParameters()
        .With(("offer_type", offer.type), ("offer_campaign_name", offer.campaign), ("offer_campaign_id", offer.campaignId))
        .With(Source(trigger));
}

public sealed class NPOOfferShownEvent(NPO npo, string? trigger, string? stepType) : OfferShownEvent(npo, trigger)
{
    /// <summary>
    /// Evaluated when the event is created, so the progress reported is that of the moment of
    /// showing, even if the chain has moved on before GetParameters runs. Step numbers and totals
    /// of 0 are left out.
    /// </summary>
    readonly (string, object?)[] _progress =
        [Cycle(npo), ("offer_step_number", npo.ChainStepNumber.UnlessZero()), ("offer_step_total", npo.TotalChainSteps.UnlessZero())];

    public override Dictionary<string, object> GetParameters() => base.GetParameters().With(_progress).With(("offer_step_type", stepType));
}

public sealed class OfferClickedEvent(IFeature offer, IFeature? clicked) : OfferEvent("offer_product_clicked", offer.id, offer.name)
{
    public override Dictionary<string, object> GetParameters() =>
        base.GetParameters().With(("offer_type", offer.type), ("feature_id", clicked?.id ?? ""), ("feature_type", clicked?.type ?? ""));
}

/// <summary>
/// Shares its event name with OfferClickedEvent but also reports the name of the choice and the
/// cycle.
/// </summary>
public sealed class NPOClickedEvent(NPO npo) : OfferEvent("offer_product_clicked", npo.id, npo.name)
{
    public override Dictionary<string, object> GetParameters()
    {
        var (id, type, name) = npo.Choice();
        var parameters = base.GetParameters().With(
            ("offer_type", npo.type), ("feature_id", id ?? ""), ("feature_name", name ?? ""), ("feature_type", type ?? ""), Cycle(npo));
        // Step details go out for chains alone. The number uses AsText, so step 0 is sent as "0"
        // here, though NPOOfferShownEvent would omit it.
        return npo.type == NPO.ChainType
            ? parameters.With(("offer_step_number", npo.ChainStepNumber.AsText()), ("offer_step_type", npo.currentStepPriceType))
            : parameters;
    }
}
