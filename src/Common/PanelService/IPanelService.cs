using Brimvale.Core.PanelService;

namespace Brimvale.Common.PanelService;

/// <summary>
/// Opens screens and popups. A panel is asked for by its class or by an interface of it, and made from the template named after the class.
/// A container is an object inside another panel, whose child the new panel becomes; without one it goes under the root panel.
/// </summary>
public interface IPanelService
{
    /// <summary>Whether the scene of these panels has been left. What a late answer still opens here is left out.</summary>
    bool HasGone { get; }

    /// <summary>Raised with the requested type after every open, also when a tab was open already.</summary>
    event Action<Type>? OnPanelOpen;

    /// <summary>Raised with the id of the new top panel's object.</summary>
    event Action<int>? OnTopPanelChanged;

    /// <summary>Names templates for panel classes, in place of those named after the classes.</summary>
    void RegisterPanels(IPanelsConfig panelsConfig);

    /// <summary>Whether this build has a panel of that class or interface.</summary>
    bool CanOpen<T>();

    /// <param name="alwaysOpen">Opens a tab again with the new data even though it is open.</param>
    void Open<T>(UIPanelData? panelData = null, bool alwaysOpen = false);

    void Open<T>(SceneObject? container, UIPanelData? panelData = null, bool alwaysOpen = false);

    /// <summary>Opens the panel that a template holds.</summary>
    void Open(Template panelPrefab, UIPanelData? panelData = null, bool alwaysOpen = false);

    /// <summary>Completes when the panel has been made and told to open; without a reference its own template is used.</summary>
    Task OpenAsync<T>(Template? reference = null, SceneObject? container = null, UIPanelData? panelData = null);

    /// <summary>Loads panels ahead of their opening; a failure is only logged.</summary>
    Task WarmupAsync(List<RelatedPanel>? ordered);

    Task WarmupAsync(Template reference);

    /// <summary>Whether a panel of that class or interface is anywhere in the tree, also covered or on its way out.</summary>
    bool IsOpen<T>();

    bool IsTopPanelOfType(Type panelType);

    /// <param name="instanceId">The id of a panel's object.</param>
    bool IsTopPanelInstanceId(int instanceId);

    /// <summary>Closes every panel; the service stays usable.</summary>
    void Dispose();

    void NotifyPanelHierarchyChanged();
}

public interface IPanelsConfig
{
    List<Template?> GetPanelPrefabs();
}
