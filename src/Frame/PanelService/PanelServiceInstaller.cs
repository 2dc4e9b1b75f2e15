using Brimvale.Engine.Injection;
using Brimvale.Features.Addressable;

namespace Brimvale.UI.Panels;

/// <summary>Gives a scene its own tree of panels, whose panels can then take the scene's services.</summary>
public sealed class PanelServiceInstaller : Installer
{
    UISettings _uiSettings = new();

    public override void InstallBindings()
    {
        Container.Install<AddressablesInstaller>();
        Container.BindAll<UIPanelService>().AsSingle().WithArguments(_uiSettings);
        Container.Bind<ScenePanels.Entry>();
    }
}

public sealed class UISettings
{
    /// <summary>The sorting order of the canvas on which the panels are drawn.</summary>
    public int OrderInLayer = 10000;
}
