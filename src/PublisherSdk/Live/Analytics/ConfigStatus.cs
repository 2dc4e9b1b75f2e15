/*
 * Reports how a configuration download went, as one event for the offers and one for the shop. The
 * base class reads the figures from the response, and each sealed class adds its own key to that
 * dictionary through With. A null response still yields the same six keys, holding 0, false or an
 * empty text, so a download without a response is reported too.
 */
using Zarnok.Live.Core;

namespace Zarnok.Live.Analytics;

/// <summary>How the download of a document went.</summary>
public abstract class ConfigStatus(string eventName, ConfigResponse? config) : BaseEvent(eventName)
{
    public override Dictionary<string, object> GetParameters() => EventParameters.Of(
        ("time_to_download", config?.requestDuration.TotalMilliseconds ?? 0), ("is_timeout", config?.hasTimeout ?? false),
        ("timeout", config?.currentTimeoutInMilliseconds ?? 0), ("payload_size", config?.payloadSize ?? 0),
        ("response_code", config?.responseCode ?? 0), ("error_message", config?.errorMessage ?? ""));
}

public sealed class OfferConfigStatus(ConfigResponse? config, string kestrovaVersion) : ConfigStatus(EVENT_NAME, config)
{
    /// <summary>
    /// Passed to the base constructor as the event's name, so changing it changes what the
    /// publisher receives.
    /// </summary>
    public const string EVENT_NAME = "kestrova_offer_config_status";

    public override Dictionary<string, object> GetParameters() => base.GetParameters().With(("kst_version", kestrovaVersion));
}

public sealed class ShopConfigStatus(ConfigResponse? config, string shopList) : ConfigStatus(EVENT_NAME, config)
{
    public const string EVENT_NAME = "kestrova_shop_config_status";

    public override Dictionary<string, object> GetParameters() => base.GetParameters().With(("shop_list", shopList));
}
