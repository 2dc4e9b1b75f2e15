namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>A version above the running one stops the start and asks for an update.</summary>
public sealed class ForceUpdateConfig
{
    public string Version = "";
    public string IosAppId = "";

    /// <summary>The web page where players get that version.</summary>
    public string StoreAddress = "";
}
