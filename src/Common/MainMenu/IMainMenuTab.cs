using Brimvale.Common.GameFlow;

namespace Brimvale.Common.MainMenu;

/// <summary>A feature's tab of the hub. The feature binds one in the main menu's scene; a tab without one stays locked.</summary>
public interface IMainMenuTab
{
    EMainMenuPanels Tab { get; }

    /// <summary>It opens a screen over the hub, whose tab stays the same.</summary>
    bool IsScreen => false;

    /// <summary>Opens the tab's panel inside the hub's content.</summary>
    Task OpenAsync(SceneObject content);
}
