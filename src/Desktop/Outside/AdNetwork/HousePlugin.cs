/*
 * Answers the ad SDK's calls by method name and shows the game's own breaks as advertisements.
 * Loading marks a format as loaded, showing uses that mark up, and each step is reported as a JSON
 * event to the callback that initialize handed over.
 */
using Newtonsoft.Json;
using Zarnok.Ombra;

namespace Brimvale.Desktop.Outside;

/// <summary>
/// Stands for the ad network's library. What it is told it only keeps for its dump, its advertisements are our breaks, and like a real one
/// it answers from another thread.
/// </summary>
public sealed class HousePlugin(Lazy<Breaks> breaks) : INativePlugin
{
    /// <summary>
    /// These names also become part of the event names, as in OnRewardedAdHiddenEvent, so changing
    /// one changes what the callback receives.
    /// </summary>
    const string Interstitial = "Interstitial", RewardedAd = "RewardedAd";

    readonly Dictionary<string, object> _parameters = [], _signals = [];
    readonly HashSet<string> _loaded = [];
    IOmbraEngineCallback? _callback;
    Task _events = Task.CompletedTask;

    public object? Call(string method, params object[] arguments)
    {
        switch (method, arguments)
        {
            case ("isInitialized", []): return _callback != null;
            case ("isInterstitialReady", []): return IsReady(Interstitial);
            case ("isRewardedAdReady", []): return IsReady(RewardedAd);
            case ("logSdkDebugInfo", []): return Dump();
            case ("initialize", [IOmbraEngineCallback callback]): Start(callback); break;
            case ("setSdkParameter", [string key, var value]): _parameters[key] = value; break;
            case ("setTestMode" or "setVerboseLogging", [bool isOn]): _parameters[method] = isOn; break;
            case ("setPublisherSignal", [string key, var value]): _signals[key] = value; break;
            case ("setPublisherSignals", [string json]): ReplaceSignals(json); break;
            case ("loadInterstitial", []): Load(Interstitial); break;
            case ("loadRewardedAd", []): Load(RewardedAd); break;
            case ("showInterstitial", []): Show(Interstitial); break;
            case ("showRewardedAd", []): Show(RewardedAd); break;
            // Name, number and types of the arguments must all match: loadInterstitial with an
            // argument ends here too.
            default: throw new MissingMethodException(nameof(HousePlugin), method);
        }
        return null;
    }

    /// <summary>
    /// A loaded format can still be unready, because the break itself must be showable at this
    /// moment.
    /// </summary>
    bool IsReady(string format) => _loaded.Contains(format) && breaks.Value.CanShow;

    string Dump() => JsonConvert.SerializeObject(
        new { initialized = _callback != null, loaded = _loaded, parameters = _parameters, signals = _signals }, Formatting.Indented);

    void Start(IOmbraEngineCallback callback)
    {
        // Set before sending, since Send drops events while there is no callback.
        _callback = callback;
        Send(new { name = "OnSdkInitializedEvent", isSuccessfullyInitialized = true });
    }

    // Whole, so that nothing stays behind when the player withdraws their consent.
    void ReplaceSignals(string json)
    {
        _signals.Clear();
        // PopulateObject adds to what is there, hence the clearing. Without date parsing, a text
        // that looks like a date stays a text.
        JsonConvert.PopulateObject(json, _signals, new JsonSerializerSettings { DateParseHandling = DateParseHandling.None });
    }

    void Load(string format)
    {
        if (breaks.Value.IsNoneAvailable)
        {
            Send(new { name = $"On{format}LoadFailedEvent", errorCode = 204, errorMessage = "No break is available." });
            return;
        }

        _loaded.Add(format);
        SendAd(format, "Loaded");
    }

    void Show(string format)
    {
        // Removing the mark means that every show needs a new load. If nothing was loaded or the
        // break refuses, Hidden follows at once without a reward, so that the caller isn't left
        // waiting. Otherwise Hidden comes when the break ends and carries whether it was watched.
        if (!_loaded.Remove(format) || !breaks.Value.Show(format == RewardedAd, wasWatched => SendAd(format, "Hidden", wasWatched)))
        {
            SendAd(format, "Hidden");
            return;
        }

        SendAd(format, "Displayed");
        SendAd(format, "Impression");
    }

    // The flag is always there: an event without it would reward.
    void SendAd(string format, string step, bool rewardUser = false) =>
        Send(new { name = $"On{format}{step}Event", id = "house", adFormat = format, revenue = 0.0, creativeId = "break", rewardUser });

    void Send(object values)
    {
        if (_callback is not { } callback) return;
        // Chaining each event to the last keeps them in order and one at a time on the thread
        // pool; a callback that throws doesn't stop the next.
        _events = _events.ContinueWith(_ => callback.onEvent(JsonConvert.SerializeObject(values)), TaskScheduler.Default);
    }
}
