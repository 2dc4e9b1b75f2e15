/*
 * Binds the source of the word list and the filter as single instances, so the list is read once
 * and shared.
 */
using Brimvale.Common.ProfanityFilter;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.ProfanityFilter;

public sealed class ProfanityFilterInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IProfanityFilterConfig>().To<ProfanityFilterConfig>().AsSingle();
        Container.Bind<IProfanityFilterService>().To<ProfanityFilterService>().AsSingle();
    }
}
