/*
 * Creates one listener per supported feature and holds them until Dispose, which unsubscribes them
 * and empties the list. Initialize appends, so repeating it for the same features without Dispose
 * in between would report their events twice.
 */
using Zarnok.Live.Offers;

namespace Zarnok.Live.Analytics;

/// <summary>Gives every offer, wheel and chain the listener that reports what happens to it.</summary>
public sealed class FeatureTracker(LiveContext context) : IDisposable
{
    readonly List<FeatureListener> _listeners = [];

    public void Initialize(List<IFeature> features) => _listeners.AddRange(features.Select(ListenerOf).OfType<FeatureListener>());

    public void Dispose()
    {
        _listeners.ForEach(listener => listener.Dispose());
        _listeners.Clear();
    }

    /// <summary>
    /// Other kinds give null, which OfType then drops.
    /// </summary>
    FeatureListener? ListenerOf(IFeature feature) => feature switch
    {
        Offer offer => new OfferListener(context, offer),
        Spin spin => new SpinListener(context, spin),
        NPO npo => new NPOListener(context, npo),
        _ => null,
    };
}
