/*
 * Registers the classes that find, rate and build the league's opponents in the injection
 * container. The first group is asked for through interfaces, the second by concrete type, such as
 * the snapshot builder and the gear reader that its constructor takes.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>Where the league's opponents come from, and how strong they are.</summary>
public sealed class OpponentsInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IPantheonBotCandidatePowerEvaluator>().To<PantheonBotCandidatePowerEvaluator>();
        // Yields to an earlier registration: if the interface is already bound when this installer
        // runs, that binding stays, so whoever replaces the service must be installed first.
        Container.Bind<IPantheonBotSnapshotService>().To<PantheonBotSnapshotService>().IfNotBound();
        Container.Bind<IPantheonBotHeroBuildFactory>().To<PantheonBotHeroBuildFactory>();
        Container.Bind<IPantheonBotNetPowerRequestFactory>().To<PantheonBotNetPowerRequestFactory>();
        Container.Bind<IPantheonMatchmakingTargetScoreService>().To<PantheonMatchmakingTargetScoreService>();
        Container.Bind<IPantheonMatchmakingCustomizationService>().To<PantheonMatchmakingCustomizationService>();

        Container.Bind<BlueStarsCandidateSearch>();
        Container.Bind<SeasonCandidateSearch>();
        Container.Bind<OpponentCalls>();
        Container.Bind<OpponentTrace>();
        Container.Bind<PantheonBotSnapshotBuilder>();
        Container.Bind<PantheonBotSnapshotGearReader>();
        Container.Bind<CurrentOpponent>();
        Container.Bind<PantheonBotBuildSources>();
        Container.Bind<PantheonPetUnitsFactory>();
        Container.Bind<PantheonStartingCards>();
        Container.Bind<PantheonLaneTroopsFactory>();
    }
}
