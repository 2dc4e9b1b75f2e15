using Brimvale.Common.GameFlow;

namespace Brimvale.Common.MainMenu;

/// <summary>Where in the hub the player is.</summary>
public interface IMainMenuVisit
{
    /// <summary>None until the first tab has opened.</summary>
    EMainMenuPanels? Tab { get; }
}
