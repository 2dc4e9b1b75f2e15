/*
 * Binds MetaStatsContainer for injection as one shared instance.
 */
using Brimvale.Engine.Injection;

namespace Brimvale.Common.MetaStats;

public sealed class MetaStatsInstaller : Installer
{
    public override void InstallBindings() => Container.BindAll<MetaStatsContainer>().AsSingle();
}
