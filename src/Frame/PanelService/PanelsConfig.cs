using Brimvale.Common.PanelService;
using Brimvale.Engine.Definitions;

namespace Brimvale.UI.Panels;

/// <summary>Chooses templates for panel classes or interfaces that have more than one.</summary>
public sealed class PanelsConfig : Definition, IPanelsConfig
{
    public List<Template?> PanelPrefabs = [];

    public List<Template?> GetPanelPrefabs() => [.. PanelPrefabs];
}
