using Brimvale.Common.Popups;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.FormPopup;

public sealed class FormPopupInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IFormPopupService>().To<FormPopupService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<FormPopupData>();
            sub.Bind<FormPopupRepository>();
            sub.Bind<FormPopupConfig>().FromDefinition();
        });

        // Game-wide, since the win that it waits for happens in another scene than the hub.
        Container.BindAll<OpenFormPopupSequenceSignalHandler>();
    }
}
