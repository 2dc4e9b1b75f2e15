/*
 * Binds the bounty road service, with its config, data and repository in a sub-container of its
 * own, and registers the sequence signal handler in the outer container.
 */
using Brimvale.Common.LiveEvents;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Features.Events.Sequences;

namespace Brimvale.Features.BountyRoad;

public sealed class BountyRoadInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IBountyRoadService>().To<BountyRoadService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<BountyRoadConfig>().FromDefinition();
            sub.Bind<BountyRoadData>();
            sub.Bind<BountyRoadRepository>();
        });
        Container.BindAll<OpenBountyRoadSequenceSignalHandler>();
    }
}
