using Brimvale.Engine.Injection;

namespace Brimvale.Features.PetsWandering;

/// <summary>For the scene that holds the tree house.</summary>
public sealed class PetsWanderingInstaller : Installer
{
    PetsWanderingConfig _config;

    public override void InstallBindings()
    {
        Container.Bind<IPetsWanderingService>().To<PetsWanderingService>().FromSubContainer(sub =>
        {
            sub.BindInstance(_config);

            // Strolls are only for the eye: the time spent watching them must not change what hatches.
            sub.Bind<IRandom>().FromInstance(new SeededRandom(1));
        });
        Container.Bind<IPetsWanderingDisplayService>().To<PetsWanderingDisplayService>().WithArguments(_config);
    }
}
