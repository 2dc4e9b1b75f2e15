/*
 * Carries the settings, storage, randomness, clock and purchase services that features and
 * managers reach through one object. Kestrova puts its newly built feature client here at
 * construction and on each reload, while the registry and the other services stay the same.
 */
using Brimvale.Engine.Storage;
using Zarnok.Analytics;
using Zarnok.Live.Analytics;
using Zarnok.Live.Core;
using Zarnok.Live.Offers;

namespace Zarnok.Live;

/// <summary>What the objects of live operations share. It lasts the whole run; a reload replaces only the feature client.</summary>
public sealed class LiveContext
{
    public LiveContext(
        KestrovaSettings settings, Pemberkit pemberkit, AnalyticsManager analytics, PublisherFiles files, IStoredSettings stored,
        IRandom random, ILog log, TimeProvider? device = null)
    {
        (Settings, Pemberkit, Files, Stored, Random, Log) = (settings, pemberkit, files, stored, random, log);
        Clock = new LiveClock(device ?? TimeProvider.System, log);
        Tracker = new AnalyticsTracker(pemberkit, analytics);
        Purchases = new PurchaseFactory(pemberkit);
        // This and the next object receive the context before it is complete: NonConsumables and
        // FeatureClient are still null while the registry is being constructed, so these two stay
        // last.
        Transactions = new TransactionRegistry(this);
        NonConsumables = new NonConsumablesHelper(this);
    }

    public KestrovaSettings Settings { get; }
    public Pemberkit Pemberkit { get; }
    public PublisherFiles Files { get; }
    public IStoredSettings Stored { get; }
    public IRandom Random { get; }
    public ILog Log { get; }
    public LiveClock Clock { get; }
    public AnalyticsTracker Tracker { get; }
    public PurchaseFactory Purchases { get; }
    public TransactionRegistry Transactions { get; }
    public NonConsumablesHelper NonConsumables { get; }
    public FeatureClient? FeatureClient { get; internal set; }
}
