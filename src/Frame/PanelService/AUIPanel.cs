using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.UI.Panels;

/// <summary>The life of a screen or popup: how it opens, hides, shows and closes, and what that does to the screen below it.</summary>
public abstract partial class AUIPanel : Component, IUIPanel
{
    protected IPanelService _panelService;

    UITransition? _transitionIn;
    UITransition? _transitionOut;

    // What an open or close that is still animating will do at its end; done at once when the panel is hidden before that.
    Action? _pendingAction;

    // Between Close and its end. Such a panel is on its way out, and no longer counts as the screen to hide or show.
    bool _isLeaving;

    public EUIPanelType PanelType { get; private set; }
    public EUIPanelNavigationType NavigationType { get; private set; }
    public EUIPanelState PanelState { get; private set; }
    public bool HasTransitionOut => _transitionOut != null;

    void Construct(IPanelService panelService) => _panelService = panelService;

    public virtual void Open(UIPanelData? data)
    {
        _isLeaving = false;
        Object.SetActive(true);
        var isTab = ParentPanel?.NavigationType == EUIPanelNavigationType.Tabs;
        IUIPanel? screenToHide = null;
        if (ParentPanel != null && PanelType == EUIPanelType.Screen)
        {
            ParentPanel.RemoveChildPanel(this);
            screenToHide = ParentPanel.GetLastChildScreen();
            ParentPanel.AddChildPanel(this);
        }

        void HideScreenBelow()
        {
            screenToHide?.HideLastChildScreenAndPopups(isTab);
            screenToHide?.Hide(isTab);
        }

        // A tab that can animate out does so while the new one animates in; any other screen stays until it is covered.
        var hidesAtOnce = isTab && screenToHide is { HasTransitionOut: true };
        _pendingAction = hidesAtOnce ? null : HideScreenBelow;
        if (hidesAtOnce) HideScreenBelow();

        // When the whole parent comes back, its tab is just there; fading in, it would let what lies behind shine through.
        var comesWithParent = isTab && ParentPanel!.PanelState == EUIPanelState.Opening;
        AnimateOpen(useTransition: !comesWithParent, () =>
        {
            RunPendingAction();
            ShowLastChildScreenAndChildPopups(useTransition: false);
        });
    }

    public void Show(bool useTransition)
    {
        if (PanelState is not (EUIPanelState.Closed or EUIPanelState.Closing) || _isLeaving) return;
        Object.SetActive(true);
        AnimateOpen(useTransition && (ParentPanel == null || NavigationType != EUIPanelNavigationType.Stack), onComplete: null);
    }

    public void Hide(bool useTransition)
    {
        if (Object.IsDoomed) return;
        if (_isLeaving)
        {
            StopTransitions();
            FinishHiding(RunPendingAction);
            return;
        }
        RunPendingAction();
        AnimateClose(useTransition, () => Object.SetActive(false));
    }

    /// <summary>Animates the panel out and destroys it; closing a screen brings back what it covered.</summary>
    public virtual void Close()
    {
        if (PanelState is EUIPanelState.Closed or EUIPanelState.Closing) return;
        _pendingAction = DisposePanel;
        _isLeaving = true;
        if (ParentPanel != null && PanelType == EUIPanelType.Screen)
        {
            ParentPanel.RemoveChildPanel(this);
            ParentPanel.ShowLastChildScreenAndChildPopups(useTransition: false);
            ParentPanel.AddChildPanel(this);
        }
        AnimateClose(useTransition: true, RunPendingAction);
    }

    public void NotifyChildrenOnHideStart()
    {
        PanelState = EUIPanelState.Closing;
        foreach (var child in ChildrenLastFirst().Where(IsShowing)) child.NotifyChildrenOnHideStart();
        OnHideStart();
    }

    public void NotifyChildrenOnHideEnd()
    {
        PanelState = EUIPanelState.Closed;
        foreach (var child in ChildrenLastFirst().Where(IsShowing)) child.NotifyChildrenOnHideEnd();
        OnHideEnd();
    }

    /// <summary>For developers' tools: has a panel that is showing, and holds no other, fill itself again.</summary>
    public void DEBUG_Refill()
    {
        if (!IsShowing(this) || _childPanels.Count > 0) return;
        OnHideStart();
        OnShowStart();
    }

    public virtual void OnPanelCreated() { }

    /// <summary>When the template was read ahead, on an inactive copy that is never opened: the place to read further panels.</summary>
    public virtual void OnPrewarmed(IPanelService panelService) { }

    /// <summary>At the start of every showing, also when a screen above has closed: fill the panel here.</summary>
    public virtual void OnShowStart() { }

    protected virtual void OnShowEnd() { }

    /// <summary>At the start of every hiding or closing, the panel's own or that of one above it in the tree.</summary>
    protected virtual void OnHideStart() { }

    /// <summary>At the end of the panel's own hiding or closing.</summary>
    protected virtual void OnHideEnd() { }

    protected bool IsOpened() => PanelState == EUIPanelState.Opened;

    internal static bool IsShowing(IUIPanel panel) => panel.PanelState is EUIPanelState.Opening or EUIPanelState.Opened;

    void AnimateOpen(bool useTransition, Action? onComplete)
    {
        void Finish()
        {
            PanelState = EUIPanelState.Opened;
            onComplete?.Invoke();
            OnShowEnd();
        }

        StopTransitions();
        PanelState = EUIPanelState.Opening;
        OnShowStart();

        // A panel may find in its hook that it has nothing to show, and close.
        if (PanelState != EUIPanelState.Opening) return;
        if (useTransition && _transitionIn != null)
        {
            _transitionIn.AnimateOpen(Transform, Finish);
            return;
        }
        (_transitionOut ?? _transitionIn)?.ShowAtRest(Transform);
        Finish();
    }

    void AnimateClose(bool useTransition, Action onComplete)
    {
        StopTransitions();
        NotifyChildrenOnHideStart();
        if (useTransition && _transitionOut != null) _transitionOut.AnimateClose(Transform, () => FinishHiding(onComplete));
        else FinishHiding(onComplete);
    }

    void FinishHiding(Action onComplete)
    {
        NotifyChildrenOnHideEnd();
        if (PanelState == EUIPanelState.Closed) onComplete();
    }

    void StopTransitions()
    {
        _transitionIn?.StopWithoutCallback(Transform);
        _transitionOut?.StopWithoutCallback(Transform);
    }

    void RunPendingAction()
    {
        var action = _pendingAction;
        _pendingAction = null;
        action?.Invoke();
    }
}
