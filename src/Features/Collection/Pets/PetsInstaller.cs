/*
 * Registers the pets feature in the container: the definition providers, then summons, builds and
 * collection, then the services that build on them. Each of the three groups brings its config,
 * saved data, repository and main service. Builds and collection keep their parts in a
 * sub-container, while the summon parts lie in the main one because the collection needs them as
 * well.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Pets;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Pets;

public sealed class PetsInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.BindInterfaces<PetsDefinitionProvider>().FromDefinition();
        Container.BindInterfaces<PetsRarityDefinitionProvider>().FromDefinition();
        Container.BindInterfaces<PetsBuildStatDefinitionProvider>().FromDefinition();
        Container.BindInterfaces<PetsBuildStatGradeDefinitionProvider>().FromDefinition();
        Container.BindInterfaces<PetsBuildStatRollRarityDefinitionProvider>().FromDefinition();

        // The summons come before the pets, whose slots open by the summon level: saves are loaded in this order.
        InstallSummons();
        InstallBuilds();
        InstallCollection();

        Container.Bind<IPetPrefabLoader>().To<PetPrefabLoader>();
        Container.Bind<IPetsPowerService>().To<PetsPowerService>();
        Container.Bind<IPetsAnalyticsService>().To<PetsAnalyticsService>();
        Container.Bind<IPetNotificationsService>().To<PetNotificationsService>();
        Container.Bind<ICheatPage>().To<PetCheats>();
    }

    /// <summary>
    /// PetsService takes PetsSummonRepository in its constructor to wait for its data, so that
    /// binding cannot move into a sub-container as it stands.
    /// </summary>
    void InstallSummons()
    {
        Container.Bind<PetsSummonConfig>().FromDefinition();
        Container.Bind<PetsSummonData>();
        Container.Bind<PetsSummonRepository>();
        // The hatchery takes the pets service as Lazy. That breaks a circle: the pets service
        // needs the summon service, which needs the hatchery, which needs the pets.
        Container.Bind<PetHatchery>();
        Container.BindInterfaces<PetsSummonService>().Eager();
    }

    void InstallBuilds() => Container.BindInterfaces<PetsBuildService>().Eager().FromSubContainer(sub =>
    {
        sub.Bind<PetsBuildConfig>().FromDefinition();
        sub.Bind<PetsBuildData>();
        sub.Bind<PetsBuildRepository>();
        sub.BindFactory<PetBuildServiceItem.Factory>();
    });

    /// <summary>
    /// Data, repository and item factory are bound inside the sub-container; the rest of the game
    /// reaches the collection through IPetsService.
    /// </summary>
    void InstallCollection() => Container.Bind<IPetsService>().To<PetsService>().Eager().FromSubContainer(sub =>
    {
        sub.Bind<PetsServiceConfig>().FromDefinition();
        sub.Bind<PetsData>();
        sub.Bind<PetsRepository>();
        sub.BindFactory<PetServiceItem.Factory>();
    });
}
