using Brimvale.Core.PanelService;

namespace Brimvale.Common.GameVersion;

/// <summary>Stops the start and sends the player to get a newer version.</summary>
public interface IForceUpdatePanel;

public sealed record ForceUpdatePanelData : UIPanelData
{
    public string TargetVersion = "";
    public string CurrentVersion = "";
    public string IosAppId = "";

    /// <summary>The web page with the new version; without one the panel can only close the game.</summary>
    public string StoreAddress = "";
}
