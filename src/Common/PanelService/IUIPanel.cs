using Brimvale.Core.PanelService;

namespace Brimvale.Common.PanelService;

/// <summary>A screen or popup: a node of the panel tree.</summary>
public interface IUIPanel
{
    SceneObject Object { get; }
    Transform Transform { get; }
    EUIPanelType PanelType { get; }
    EUIPanelNavigationType NavigationType { get; }
    EUIPanelState PanelState { get; }
    bool HasTransitionOut { get; }

    /// <summary>Runs once, before the first <see cref="Open"/>.</summary>
    void OnPanelCreated();

    /// <summary>Without data the panel keeps what it had.</summary>
    void Open(UIPanelData? data);

    /// <summary>Shows a hidden panel again.</summary>
    void Show(bool useTransition);

    /// <summary>Deactivates the panel, which stays in the tree.</summary>
    void Hide(bool useTransition);

    void NotifyChildrenOnHideStart();
    void NotifyChildrenOnHideEnd();
    void SetParentPanel(IUIPanel? parentPanel);
    void AddChildPanel(IUIPanel panel);
    void RemoveChildPanel(IUIPanel panel);
    IUIPanel? GetParentPanel();

    /// <summary>The live list, the most recently opened last.</summary>
    List<IUIPanel> GetChildPanels();

    IUIPanel? GetLastChildScreen();
    void ShowLastChildScreenAndChildPopups(bool useTransition);
    void HideLastChildScreenAndPopups(bool useTransition);

    /// <summary>Disposes the children, leaves the tree and destroys the panel, without any hook or transition.</summary>
    void DisposePanel();
}
