/*
 * Turns each JSON text from the native library into a typed C# event. ForwardEvent parses on the
 * caller's thread, handles the start event itself and offers any other name to Interstitial, then
 * to Rewarded; the one whose prefix fits picks the event by the rest of the name. Both hand back
 * to InvokeEvent, which queues the handlers on OmbraEventExecutor or, for impressions, runs them
 * at once. Queued handlers wait until the executor is started, which OmbraSdkBase does for a
 * standalone start.
 */
using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;
using Zarnok.Ombra.Internal;

namespace Zarnok.Ombra;

/// <summary>The library's events, typed. Impressions come at once on the library's thread, all others on the main thread.</summary>
public sealed class OmbraSdkCallbacks(OmbraEventExecutor executor, OmbraLogger logger)
{
    /// <summary>
    /// A limit for the warning only: six subscribers are warned about and still called.
    /// </summary>
    const int MostSubscribers = 5;

    /// <summary>
    /// Keeps text that looks like a date as it was sent; by default Json.NET would make it a
    /// DateTime, and ToInvariantString would then write it in another form.
    /// </summary>
    static readonly JsonSerializerSettings PlainValues = new() { DateParseHandling = DateParseHandling.None };

    /// <summary>Carries whether the start succeeded.</summary>
    public event Action<bool>? OnSdkInitialized;

    public InterstitialEvents Interstitial { get; } = new();
    public RewardedEvents Rewarded { get; } = new();

    /// <summary>Throws for a text that is no JSON object.</summary>
    public void ForwardEvent(string eventPropsStr)
    {
        var values = JsonConvert.DeserializeObject<Dictionary<string, object?>>(eventPropsStr, PlainValues);
        // Can run before the null check because the lookup accepts a null dictionary. The JSON
        // text "null" gives one, and ends in the first error below.
        var name = OmbraSdkUtils.GetStringFromDictionary(values, "name");
        if (values == null) logger.LogError("Failed to forward event due to invalid event data");
        else if (string.IsNullOrEmpty(name)) logger.LogError("Event name is missing in the forwarded event data");
        else if (name == "OnSdkInitializedEvent")
            InvokeEvent(OnSdkInitialized, OmbraSdkUtils.GetBoolFromDictionary(values, "isSuccessfullyInitialized"), name);
        else if (!Interstitial.TryForward(this, name, values) && !Rewarded.TryForward(this, name, values))
            logger.LogWarning("Unknown Ombra Ads event fired: " + name);
    }

    /// <summary>
    /// A queued call holds the subscribers as they were when the event came: one added before it
    /// runs misses the event, and one removed meanwhile is still called.
    /// </summary>
    void InvokeEvent<T>(Action<T>? evt, T param, string eventName, bool invokeInBackground = false)
    {
        if (!CanInvokeEvent(evt)) return;
        if (!invokeInBackground)
        {
            executor.ExecuteOnMainThread(() => evt(param));
            return;
        }

        // The handlers run inside ForwardEvent here, so a failure is logged with the event's name.
        // It also keeps the later subscribers of the same event from running.
        try
        {
            evt(param);
        }
        catch (Exception failure)
        {
            logger.LogError($"Error in event: {eventName}, {failure}");
        }
    }

    void InvokeEvent<T1, T2>(Action<T1, T2>? evt, T1 param1, T2 param2, string eventName)
    {
        if (!CanInvokeEvent(evt)) return;
        logger.LogDebug($"Invoking event: {eventName}. Params: {param1}, {param2}");
        executor.ExecuteOnMainThread(() => evt(param1, param2));
    }

    bool CanInvokeEvent([NotNullWhen(true)] Delegate? evt)
    {
        if (evt?.GetInvocationList().Length > MostSubscribers)
            logger.LogWarning($"Event {evt.Method.Name} has too many subscribers (>{MostSubscribers})");
        return evt != null;
    }

    /// <summary>The events of one format, whose names all begin with the prefix.</summary>
    public abstract class AdEvents(string prefix)
    {
        public event Action<OmbraAdInfo>? OnAdLoaded, OnAdDisplayed, OnAdClicked, OnAdImpression;
        public event Action<OmbraErrorInfo>? OnAdLoadFailed;

        /// <summary>
        /// For "OnRewardedAdClickedEvent" the rest is "ClickedEvent". A fitting prefix with an
        /// unknown ending also gives false, so that ForwardEvent warns about it.
        /// </summary>
        internal bool TryForward(OmbraSdkCallbacks callbacks, string name, Dictionary<string, object?> values)
        {
            if (!name.StartsWith(prefix, StringComparison.Ordinal)) return false;
            var ad = new OmbraAdInfo(values);
            switch (name[prefix.Length..])
            {
                case "LoadedEvent": callbacks.InvokeEvent(OnAdLoaded, ad, name); break;
                case "LoadFailedEvent": callbacks.InvokeEvent(OnAdLoadFailed, new OmbraErrorInfo(values), name); break;
                case "DisplayedEvent": callbacks.InvokeEvent(OnAdDisplayed, ad, name); break;
                case "ClickedEvent": callbacks.InvokeEvent(OnAdClicked, ad, name); break;
                case "ImpressionEvent": callbacks.InvokeEvent(OnAdImpression, ad, name, invokeInBackground: true); break;
                case "HiddenEvent": ForwardHidden(callbacks, ad, values); break;
                default: return false;
            }
            return true;
        }

        /// <summary>
        /// Left to each format because the hidden events differ in shape: the rewarded one also
        /// carries a flag.
        /// </summary>
        private protected abstract void ForwardHidden(OmbraSdkCallbacks callbacks, OmbraAdInfo ad, Dictionary<string, object?> values);
    }

    public sealed class InterstitialEvents() : AdEvents("OnInterstitial")
    {
        public event Action<OmbraAdInfo>? OnAdHidden;

        private protected override void ForwardHidden(OmbraSdkCallbacks callbacks, OmbraAdInfo ad, Dictionary<string, object?> values) =>
            callbacks.InvokeEvent(OnAdHidden, ad, ad.Name);
    }

    public sealed class RewardedEvents() : AdEvents("OnRewardedAd")
    {
        /// <summary>Carries whether to reward the player, which holds unless the library says otherwise.</summary>
        public event Action<bool, OmbraAdInfo>? OnAdHidden;

        private protected override void ForwardHidden(OmbraSdkCallbacks callbacks, OmbraAdInfo ad, Dictionary<string, object?> values) =>
            callbacks.InvokeEvent(OnAdHidden, OmbraSdkUtils.GetBoolFromDictionary(values, "rewardUser", true), ad, ad.Name);
    }
}
