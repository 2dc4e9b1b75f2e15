/*
 * Registers the cosmetics with the container. CustomizationService is offered through its
 * interfaces, while the config, data, repository and item factories that it needs are bound in its
 * sub-container; the cheat page is bound outside, beside the service.
 */
using Brimvale.Common.Cheats;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Customization;

public sealed class CustomizationInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.BindInterfaces<CustomizationService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<CustomizationConfig>().FromDefinition();
            sub.Bind<CustomizationData>();
            sub.Bind<CustomizationRepository>();
            sub.BindFactory<PlayerAvatarItem.Factory>();
            sub.BindFactory<PlayerFrameItem.Factory>();
            sub.BindFactory<BallsSkinItem.Factory>();
        });
        Container.Bind<ICheatPage>().To<CustomizationCheats>();
    }
}
