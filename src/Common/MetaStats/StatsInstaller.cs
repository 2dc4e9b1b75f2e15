/*
 * Binds the shared stat definitions behind SA into the container as one ready instance.
 */
using Brimvale.Engine.Injection;

namespace Brimvale.Common.MetaStats;

public sealed class StatsInstaller : Installer
{
    public override void InstallBindings() => Container.BindInstance(SA);
}
