using Brimvale.Common.PanelService;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.Panels;

public sealed class PanelsConfigInstaller : Installer
{
    public List<PanelsConfig> PanelConfigs = [];

    public override void InstallBindings() => Container.Bind<PanelConfigRegistrar>().AsSingle().WithArguments(PanelConfigs);
}

/// <summary>Registers a scene's panel configurations when its container starts, which is before the scene counts as loaded.</summary>
public sealed class PanelConfigRegistrar(IPanelService panelService, List<PanelsConfig> configs) : IInitializable
{
    public void Initialize() => configs.ForEach(panelService.RegisterPanels);
}
