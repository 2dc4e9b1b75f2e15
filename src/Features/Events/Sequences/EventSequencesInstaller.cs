/*
 * Binds the handlers that show event screens in the main menu's sequence. Each group is bound only
 * if the service of its event is bound, since the handlers take that service in their
 * constructors.
 */
using Brimvale.Common.BattleRush;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.MainMenu;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Events.Sequences;

/// <summary>What the events show when the player comes home. An event that the game lacks is left out.</summary>
public sealed class EventSequencesInstaller : Installer
{
    public override void InstallBindings()
    {
        // HasBinding is asked while this method runs, so the events' services must be bound before
        // this installer; one bound later would leave its handlers out without an error.
        if (Container.HasBinding<IInfiniteWavesService>())
        {
            Container.BindAll<OpenInfiniteWavesResumeBattleSequenceSignalHandler>();
            Container.BindAll<InfiniteWavesClaimRewardsSequenceSignalHandler>();
            Container.BindAll<InfiniteWavesLeaderboardSequenceSignalHandler>();
        }
        if (Container.HasBinding<ITolvatHighScoreService>())
        {
            Container.BindAll<OpenTimedEventSequenceSignalHandler>();
            Container.BindAll<TolvatHighscoreClaimRewardSequenceSignalHandler>();
        }
        if (Container.HasBinding<ITolvatRaceService>())
        {
            Container.BindAll<TolvatRaceNewTierSequenceSignalHandler>();
            Container.BindAll<TolvatRaceClaimRewardSequenceSignalHandler>();
        }
        if (Container.HasBinding<IChapterRaceService>()) Container.BindAll<ChapterRaceClaimRewardSequenceSignalHandler>();
        if (Container.HasBinding<IBattleRushService>()) Container.BindAll<OpenBattleRushSequenceSignalHandler>();
        // Bound without a check, so the bounty road and tutorial services that its constructor
        // takes must exist in every setup that uses this installer.
        Container.Bind<IMainMenuTrigger>().To<BountyRoadSequenceTrigger>();
    }
}
