/*
 * Holds the calendar's refresh interval and binds the config, the server access and the calendar
 * service.
 */
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.BackendCalendar;

public interface IBackendCalendarConfig
{
    int RefreshIntervalSeconds { get; }
}

public sealed class BackendCalendarConfig : Definition, IBackendCalendarConfig
{
    int _refreshIntervalSeconds = 60;

    public int RefreshIntervalSeconds => _refreshIntervalSeconds;
}

public sealed class BackendCalendarInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.BindInterfaces<BackendCalendarConfig>().FromDefinition();
        Container.Bind<IBackendCalendarBackendService>().To<BackendCalendarBackendService>();
        // Eager because the service's constructor makes the first fetch and starts listening to
        // the clock, without waiting for anyone to ask for it.
        Container.BindAll<BackendCalendarService>().Eager();
    }
}
