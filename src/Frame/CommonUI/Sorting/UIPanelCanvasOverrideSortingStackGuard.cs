/*
 * Turns off the sorting override of a panel's canvases while another panel tops the stack or a
 * caller asks for it, and turns it on again afterwards. Separate flags hold the reasons; Decide
 * weighs them and touches the targets only when the outcome differs from _isSuppressed. Construct
 * must run before the component is enabled, because OnEnabled subscribes to the panel service.
 */
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Widgets;

/// <summary>Keeps a panel's lifted canvases from showing through the panels that are opened over it.</summary>
public sealed class UIPanelCanvasOverrideSortingStackGuard : Component
{
    /// <summary>The panel around the guard unless set.</summary>
    AUIPanel? _hostPanel;

    List<UIPanelCanvasOverrideSortingTarget> _targets = [];

    /// <summary>Objects under which further targets are made while the panel is open.</summary>
    List<SceneObject> _dynamicTargetsParents = [];

    IPanelService _panelService;
    bool _isSuppressed;
    bool _stackWantsSuppression;
    bool _externalSuppression;
    bool _ignoreStackSuppression;

    AUIPanel Host => _hostPanel ??= GetComponentInParent<AUIPanel>()!;
    bool IsInStack => Host.GetParentPanel() is { NavigationType: EUIPanelNavigationType.Stack };

    IEnumerable<UIPanelCanvasOverrideSortingTarget> DynamicTargets =>
        _dynamicTargetsParents.SelectMany(parent =>
            parent.GetComponentsInChildren<UIPanelCanvasOverrideSortingTarget>(includeInactive: true));

    void Construct(IPanelService panelService) => _panelService = panelService;

    public void SetIgnoreStackSuppression(bool ignore) => Decide(ref _ignoreStackSuppression, ignore);

    public void SetExternallySuppressed(bool suppressed) => Decide(ref _externalSuppression, suppressed);

    /// <summary>To be called when targets have been added under a dynamic parent.</summary>
    public void NotifyDynamicTargetsChanged()
    {
        // Targets that were suppressed before keep their first captured state, as a second capture
        // changes nothing until the first is cleared.
        if (_isSuppressed) Suppress();
        else foreach (var target in DynamicTargets) target.ForceOverrideSortingEnabled();
    }

    /// <summary>
    /// A direct call records no reason, so the next Decide that finds none restores the targets.
    /// </summary>
    public void Suppress()
    {
        _isSuppressed = true;
        foreach (var target in _targets.Concat(DynamicTargets))
        {
            // Must come before the override is switched off, or the capture would record it as
            // off.
            target.CaptureStateIfNeeded();
            target.ForceOverrideSortingDisabled();
        }
    }

    protected override void OnEnabled()
    {
        // An external request lasts until the next enabling at most, while _ignoreStackSuppression
        // is kept.
        _externalSuppression = false;
        _panelService.OnTopPanelChanged += OnTopPanelChanged;
        Decide(ref _stackWantsSuppression, IsInStack && !_panelService.IsTopPanelInstanceId(Host.Object.Id));
    }

    protected override void OnDisabled()
    {
        _panelService.OnTopPanelChanged -= OnTopPanelChanged;
        if (_isSuppressed) Restore();
    }

    void OnTopPanelChanged(int topId) => Decide(ref _stackWantsSuppression, IsInStack && topId != Host.Object.Id);

    void Decide(ref bool reason, bool value)
    {
        reason = value;
        // The ignore flag cancels the stack's reason only: with stack and ignore both true the
        // canvases stay lifted, unless the external flag is true as well.
        var isWanted = (_stackWantsSuppression && !_ignoreStackSuppression) || _externalSuppression;
        if (isWanted && !_isSuppressed) Suppress();
        else if (!isWanted && _isSuppressed) Restore();
    }

    void Restore()
    {
        _isSuppressed = false;
        foreach (var target in _targets.Concat(DynamicTargets))
        {
            target.RestoreAndClearCapturedState();
            target.ForceOverrideSortingEnabled();
        }
    }
}
