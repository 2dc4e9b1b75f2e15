using Brimvale.Common.MainMenu;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Pantheon.Sequences;

/// <summary>The league's lessons and the end of its season. It belongs in the hub's scene of a game that has the league's tab.</summary>
public sealed class LeagueSequencesInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<IMainMenuTrigger>().To<PantheonStartCollectingStarsSequenceTrigger>();
        Container.BindAll<PantheonSequenceSignalHandler>();
        Container.BindAll<PantheonArmorySequenceSignalHandler>();
        Container.BindAll<PantheonSeasonChangeSequenceSignalHandler>();
    }
}
