namespace Zarnok;

/// <summary>
/// The one door to the publisher's SDK, for the main thread. It keeps nothing: each of its files forwards to one module.
/// </summary>
public sealed partial class Pemberkit(PemberkitBehaviour behaviour, ZarnokConfig config)
{
    /// <summary>Calls back at once if the SDK has started already.</summary>
    public void SubscribeOnInitFinishedEvent(Action<PemberkitInitCallbackResult>? callback) =>
        behaviour.SubscribeOnInitFinishedEvent(callback);

    public void UnSubscribeOnInitFinishedEvent(Action<PemberkitInitCallbackResult> callback) =>
        behaviour.UnSubscribeOnInitFinishedEvent(callback);

    public string Version() => config.Version();
}
