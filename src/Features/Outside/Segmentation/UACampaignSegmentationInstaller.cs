/*
 * Binds the segmentation service, its type chosen by the caller, eagerly with its data and
 * repository in a sub-container, and the reporting class in the outer container.
 */
using Brimvale.Common.Analytics;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Segmentation;

public sealed class UACampaignSegmentationInstaller<TService> : Installer where TService : IUACampaignSegmentationService
{
    public override void InstallBindings()
    {
        Container.Bind<UACampaignSegmentationAnalytics>();
        Container.Bind<IUACampaignSegmentationService>().To<TService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<UACampaignSegmentationData>();
            sub.BindAll<UACampaignSegmentationRepository>();
        });
    }
}
