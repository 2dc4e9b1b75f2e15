/*
 * Binds the yellow star service with its repository in a sub-container, the animation service, and
 * the reward table with its reader.
 */
using Brimvale.Common.Currencies;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.YellowStars;

public sealed class YellowStarsInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IYellowStarsService>().To<YellowStarsService>().Eager().FromSubContainer(sub => sub.Bind<YellowStarsRepository>());
        Container.Bind<IYellowStarsAnimationService>().To<YellowStarsAnimationService>();
        Container.Bind<YellowStarsRewardsConfig>().FromDefinition("yellow-stars");
        // IfNotBound lets a binding already made for this interface stand.
        Container.Bind<IYellowStarsRewardsConfig>().To<YellowStarsRewards>().IfNotBound();
    }
}
