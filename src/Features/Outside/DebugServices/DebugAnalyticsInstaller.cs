using Brimvale.Common.Analytics;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Analytics;

public sealed class DebugAnalyticsInstaller(bool isMuted) : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IAnalyticsService>().To<DebugAnalyticsService>().WithArguments(isMuted);
        Container.BindInterfaces<AnalyticsCurrencyTypeProvider>().FromDefinition();
    }
}
