/*
 * Binds the chapter rewards service inside its own sub-container, which also supplies the config
 * loaded from a definition.
 */
using Brimvale.Common.Campaign;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.ChapterRewards;

public sealed class ChapterRewardsInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IChapterRewardsService>().To<ChapterRewardsService>().FromSubContainer(sub =>
        sub.Bind<ChapterRewardsConfig>().FromDefinition());
}
