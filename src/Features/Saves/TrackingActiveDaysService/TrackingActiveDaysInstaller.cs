/*
 * Binds the day counter eagerly, with its repository and data in a sub-container, so that counting
 * starts without anyone asking for it.
 */
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Time;

public sealed class TrackingActiveDaysInstaller : Installer
{
    public override void InstallBindings() => Container.BindAll<TrackingActiveDaysService>().FromSubContainer(days =>
    {
        days.Bind<TrackingActiveDaysService>().AsSingle();
        days.Bind<TrackingActiveDaysRepository>().AsSingle();
        days.Bind<TrackingActiveDaysData>().AsSingle();
    }).Eager();
}
