/*
 * Asks the panel service to load one related panel at the moment set in _timing, and gives the
 * load back through the addressable service. The lifecycle methods all pass through RunAt, which
 * ignores every moment but the chosen one, while RunWarmup can also be called directly.
 */
using Brimvale.Common.Addressable;
using Brimvale.Common.PanelService;

namespace Brimvale.UI.Panels;

public enum WarmupTiming { Created, Started, Enabled }

/// <summary>Loads one panel ahead, and holds it while this component exists or, with the timing Enabled, while it is enabled.</summary>
public sealed class PanelPrewarm : Component
{
    WarmupTiming _timing = WarmupTiming.Started;
    RelatedPanel _relatedPanel;
    IPanelService _panelService;
    IAddressableService _addressableService;
    bool _isHolding;

    public Template? PanelReference => _relatedPanel.Reference;

    void Construct(IPanelService panelService, IAddressableService addressableService)
    {
        _panelService = panelService;
        _addressableService = addressableService;
    }

    public void RunWarmup()
    {
        if (_isHolding) return;
        // Set before the load has finished, so a second call meanwhile doesn't load again and
        // leave one load without its release.
        _isHolding = true;
        _panelService.WarmupAsync([_relatedPanel]).LogFailure();
    }

    protected override void OnCreated() => RunAt(WarmupTiming.Created);

    protected override void OnStarted() => RunAt(WarmupTiming.Started);

    protected override void OnEnabled() => RunAt(WarmupTiming.Enabled);

    protected override void OnDisabled()
    {
        if (_timing == WarmupTiming.Enabled) Release();
    }

    protected override void OnDestroyed() => Release();

    void RunAt(WarmupTiming moment)
    {
        if (_timing == moment) RunWarmup();
    }

    void Release()
    {
        // With the timing Enabled, both disabling and destroying come here; the cleared flag makes
        // the second call do nothing.
        if (_isHolding && _relatedPanel.Reference != null) _addressableService.Release(_relatedPanel.Reference);
        _isHolding = false;
    }
}
