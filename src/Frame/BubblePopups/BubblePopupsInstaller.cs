using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.UI.BubblePopups;

/// <summary>Belongs in the container of the panel service on whose panels the bubbles are to lie.</summary>
public sealed class BubblePopupsInstaller : Installer
{
    public override void InstallBindings() =>
        Container.BindAll<BubblePopupsService>().FromSubContainer(sub => sub.Bind<BubblePopupsConfig>().FromDefinition());
}
