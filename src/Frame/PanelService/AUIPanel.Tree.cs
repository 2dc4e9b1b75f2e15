/*
 * Keeps the tree of panels, and shows, hides and disposes whole branches of it. The order of the
 * child list is the stacking order, last on top, and decides which screen counts as the current
 * one. Showing goes from parent to children, while hiding and disposing start with the children.
 */
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.UI.Panels;

public abstract partial class AUIPanel
{
    readonly List<IUIPanel> _childPanels = [];

    protected IUIPanel? ParentPanel { get; private set; }

    public void SetParentPanel(IUIPanel? parentPanel)
    {
        // Leaving before joining means that setting the same parent again moves the panel to the
        // top.
        ParentPanel?.RemoveChildPanel(this);
        ParentPanel = parentPanel;
        parentPanel?.AddChildPanel(this);
    }

    public void AddChildPanel(IUIPanel panel) => _childPanels.Add(panel);

    public void RemoveChildPanel(IUIPanel panel) => _childPanels.Remove(panel);

    public IUIPanel? GetParentPanel() => ParentPanel;

    /// <summary>
    /// The live list, which changes as panels open and close.
    /// </summary>
    public List<IUIPanel> GetChildPanels() => _childPanels;

    public IUIPanel? GetLastChildScreen() =>
        _childPanels.FindLast(child => child.PanelType == EUIPanelType.Screen && child is not AUIPanel { _isLeaving: true });

    public void ShowLastChildScreenAndChildPopups(bool useTransition)
    {
        foreach (var child in PopupsThenLastScreen().Where(child => child is not AUIPanel { _isLeaving: true }))
        {
            child.Show(useTransition);
            child.ShowLastChildScreenAndChildPopups(useTransition);
        }
    }

    public void HideLastChildScreenAndPopups(bool useTransition)
    {
        // Leaving popups are included, unlike when showing: Hide cuts their animation short and
        // runs their pending disposal.
        foreach (var child in PopupsThenLastScreen())
        {
            // Once hidden, these no longer count as showing, so the child's own Hide doesn't run
            // their hooks again.
            child.HideLastChildScreenAndPopups(useTransition);
            child.Hide(useTransition);
        }
    }

    public void DisposePanel()
    {
        foreach (var child in ChildrenLastFirst()) child.DisposePanel();
        // A panel without a parent loses its children but stays itself.
        if (ParentPanel == null || Object.IsDoomed) return;
        StopTransitions();
        ParentPanel.RemoveChildPanel(this);
        Object.Destroy();
        _panelService.NotifyPanelHierarchyChanged();
    }

    // A copy, as hooks open and close panels while the list is walked.
    IUIPanel[] ChildrenLastFirst() => [.. Enumerable.Reverse(_childPanels)];

    IEnumerable<IUIPanel> PopupsThenLastScreen()
    {
        foreach (var popup in ChildrenLastFirst().Where(child => child.PanelType == EUIPanelType.Popup)) yield return popup;
        // Looked up only after the caller has dealt with the popups, so a screen that their hooks
        // opened or closed is taken into account.
        if (GetLastChildScreen() is { } screen) yield return screen;
    }
}
