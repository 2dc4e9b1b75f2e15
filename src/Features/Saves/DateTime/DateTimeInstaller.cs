/*
 * Builds the clock in a container of its own, with one instance of each part. The provider of the
 * first launch time is bound outside it and reaches the clock through IDateTimeService.
 */
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Time;

public sealed class DateTimeInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.BindAll<DateTimeService>().FromSubContainer(clock =>
        {
            clock.Bind<DateTimeService>().AsSingle();
            clock.Bind<DateTimeRepository>().AsSingle();
            clock.Bind<DateTimeData>().AsSingle();
            clock.Bind<DebugTimeOffset>().AsSingle();
            clock.Bind<PlayersMidnight>().AsSingle();
            clock.Bind<ITrustedTimeProvider>().To<ZarnokTrustedTimeProvider>().AsSingle();
        }).Eager();
        Container.Bind<IFirstLaunchTimeProvider>().To<FirstLaunchTimeProvider>().AsSingle();
    }
}
