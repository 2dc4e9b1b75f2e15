/*
 * Binds the season pass into the container: the service, with its data and repository bound in a
 * sub-container of its own, the cheat page beside it, and the config that ChooseConfig picks.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.SeasonPass;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.SeasonPass;

public sealed class SeasonPassInstaller : Installer
{
    public override void InstallBindings()
    {
        // A config that is bound already stays in place.
        Container.Bind<ISeasonPassConfig>().FromMethod(ChooseConfig).IfNotBound();
        Container.Bind<ISeasonPassService>().To<SeasonPassService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<SeasonPassData>();
            sub.Bind<SeasonPassRepository>();
        });
        Container.Bind<ICheatPage>().To<SeasonPassCheats>();
    }

    /// <summary>The new-deck rules may have seasons of their own.</summary>
    static ISeasonPassConfig ChooseConfig(Container container)
    {
        var library = container.Resolve<DefinitionLibrary>();
        // Needs both the switch and an entry in the library. With either missing, the common
        // definition serves, so the switch can be on without seasons of its own.
        return container.Resolve<GameConfig>().NewDecksConfig.IsEnabled
            && library.TryGet<SeasonPassConfig>("season-pass-new-decks", out var own)
            ? own
            : library.Get<SeasonPassConfig>("season-pass");
    }
}
