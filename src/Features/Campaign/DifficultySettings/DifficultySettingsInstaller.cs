/*
 * Binds the plain difficulty service to its interface, with its settings definition in a
 * sub-container; AutoBattleDifficultySettingsInstaller binds the same interface to the scripted
 * variant.
 */
using Brimvale.Common.DifficultySettings;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.DifficultySettings;

public sealed class DifficultySettingsInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<IDifficultySettingsService>().To<DifficultySettingsService>()
        .FromSubContainer(sub => sub.Bind<DifficultySettingsConfig>().FromDefinition());
}
