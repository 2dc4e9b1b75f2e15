using Brimvale.Common.GameFlow;
using Brimvale.Common.MainMenu;
using Brimvale.Common.Sequence;
using Brimvale.Engine.Injection;
using Brimvale.Features.Sequence;
using Brimvale.Launcher.GameFlow.Signals;

namespace Brimvale.UI.MainMenu;

/// <summary>
/// The order in which features may show something when a tab of the hub opens. Whether one does is up to its
/// <c>SequenceSignalHandler</c> or <see cref="IMainMenuTrigger"/>; a feature without either is passed over.
/// </summary>
public sealed class MainMenuSequences
{
    readonly SignalBus _signalBus;
    readonly ISequenceTrigger[] _onReturn;
    readonly ISequenceTrigger[] _onFightTab;
    readonly ISequenceTrigger[] _onLeagueTab;

    public MainMenuSequences(SignalBus signalBus, IReadOnlyList<IMainMenuTrigger> triggers)
    {
        _signalBus = signalBus;
        var seasonChange = Step<QuerySeasonChangeSequenceSignal>(run => new RunSeasonChangeSequenceSignal(run.OnCompleted));
        var offers = Step<QueryOpenOffersSequenceSignal>(run => new RunOpenOffersSequenceSignal(run.OnCompleted));
        var league = Last<QueryPantheonSequenceSignal>(run =>
            new RunPantheonSequenceSignal(run.Trigger, run.OnCompleted, run.SetIsCompleted));
        var armory = Last<QueryPantheonArmorySequenceSignal>(run =>
            new RunPantheonArmorySequenceSignal(run.Trigger, run.OnCompleted, run.SetIsCompleted));

        _onReturn =
        [
            Step<QueryMigrationSequenceSignal>(run => new RunMigrationSequenceSignal(run.OnCompleted)),
            Step<QueryShowRewardIconsSequenceSignal>(_ => new RunShowRewardIconsSequenceSignal(), waits: false),
            Step<QueryShowRewardFlySequenceSignal>(_ => new RunShowRewardFlySequenceSignal(), waits: false),
            Step<QueryOpenResumeBattleSequenceSignal>(run =>
                new RunOpenResumeBattleSequenceSignal(run.SetShouldBreakAfterComplete, run.OnCompleted)),
            Step<QueryOpenInfiniteWavesResumeBattleSequenceSignal>(run =>
                new RunOpenInfiniteWavesResumeBattleSequenceSignal(run.SetShouldBreakAfterComplete, run.OnCompleted)),
            Last<QueryOpenBattleRushSequenceSignal>(run => new RunOpenBattleRushSequenceSignal(run.OnCompleted)),
            Last<QueryOpenGuildRaidBossSequenceSignal>(run => new RunOpenGuildRaidBossSequenceSignal(run.OnCompleted)),
            seasonChange,
        ];
        _onFightTab =
        [
            Step<QueryCollectLevelUpRewardsSequenceSignal>(run => new RunCollectLevelUpRewardsSequenceSignal(run.OnCompleted)),
            Step<QueryPlayerLevelUpSequenceSignal>(run => new RunPlayerLevelUpSequenceSignal(run.OnCompleted)),
            .. At(EMainMenuStep.PantheonStartCollectingStars),
            Step<QueryOpenTutorialPackSequenceSignal>(run => new RunOpenTutorialPackSequenceSignal(run.OnCompleted)),
            Step<QueryCardUpgradeSequenceSignal>(run =>
                new RunCardUpgradeSequenceSignal(run.Trigger, run.OnCompleted, run.SetIsCompleted, run.SetShouldBreakAfterComplete)),
            Last<QueryHeroesSequenceSignal>(run => new RunHeroesSequenceSignal(run.Trigger, run.OnCompleted, run.SetIsCompleted)),
            Step<QueryJokersSequenceSignal>(run =>
                new RunJokersSequenceSignal(run.Trigger, run.OnCompleted, run.SetIsCompleted, run.SetShouldBreakAfterComplete)),
            .. At(EMainMenuStep.SpeedBoostUnlocked),
            Step<QueryPlayChapterSequenceSignal>(run =>
                new RunPlayChapterSequenceSignal(run.OnCompleted, run.SetShouldBreakAfterComplete, run.SetIsCompleted)),
            Last<QuerySeasonPassSequenceSignal>(run => new RunSeasonPassSequenceSignal(run.OnCompleted, run.SetIsCompleted)),
            seasonChange,
            Last<QueryGearSequenceSignal>(run => new RunGearSequenceSignal(run.Trigger, run.OnCompleted, run.SetIsCompleted)),
            Last<QueryPetsSequenceSignal>(run => new RunPetsSequenceSignal(run.Trigger, run.OnCompleted, run.SetIsCompleted)),
            Last<QuerySGearEnhancementSequenceSignal>(run =>
                new RunSGearEnhancementSequenceSignal(run.Trigger, run.OnCompleted, run.SetIsCompleted)),
            .. At(EMainMenuStep.BountyRoad),
            Step<QueryInfiniteWavesClaimRewardsSequenceSignal>(run => new RunInfiniteWavesClaimRewardsSequenceSignal(run.OnCompleted)),
            league,
            armory,
            .. At(EMainMenuStep.ShowPendingRewards),
            Step<QueryTolvatRaceNewTierSequenceSignal>(run => new RunTolvatRaceNewTierSequenceSignal(run.OnCompleted)),
            Step<QueryTolvatRaceClaimRewardSequenceSignal>(run => new RunTolvatRaceClaimRewardSequenceSignal(run.OnCompleted)),
            Step<QueryChapterRaceClaimRewardSequenceSignal>(run => new RunChapterRaceClaimRewardSequenceSignal(run.OnCompleted)),
            .. At(EMainMenuStep.ChapterRaceNewChapterCompleted),
            Last<QueryOpenTimedEventSequenceSignal>(run => new RunOpenTimedEventSequenceSignal(run.OnCompleted)),
            Step<QueryTolvatHighscoreClaimRewardSequenceSignal>(run => new RunTolvatHighscoreClaimRewardSequenceSignal(run.OnCompleted)),
            Step<QueryInfiniteWavesLeaderboardSequenceSignal>(run => new RunInfiniteWavesLeaderboardSequenceSignal(run.OnCompleted)),
            Last<QueryOpenGuildBossRaidOnboardingSequenceSignal>(run => new RunOpenGuildBossRaidOnboardingSequenceSignal(run.OnCompleted)),
            Last<QueryOpenFormPopupSequenceSignal>(run => new RunOpenFormPopupSequenceSignal(run.OnCompleted)),
            Last<QueryOpenPatchNotePopupSequenceSignal>(run => new RunOpenPatchNotePopupSequenceSignal(run.OnCompleted)),
            offers,
        ];
        _onLeagueTab =
        [
            league,
            armory,
            Step<QueryPantheonSeasonChangeSequenceSignal>(run => new RunPantheonSeasonChangeSequenceSignal(run.OnCompleted)),
            offers,
        ];

        IEnumerable<ISequenceTrigger> At(EMainMenuStep step) => triggers.Where(trigger => trigger.Step == step);
    }

    /// <param name="isReturn">Whether this is the first tab since the player came to the hub.</param>
    public IEnumerable<ISequenceTrigger> For(EMainMenuPanels tab, bool isReturn) => tab switch
    {
        EMainMenuPanels.Fight => isReturn ? [.. _onReturn, .. _onFightTab] : _onFightTab,
        EMainMenuPanels.EndGame => _onLeagueTab,
        _ => [],
    };

    SignalSequenceTrigger Step<TQuery>(Func<SequenceRun, object> run, bool waits = true) where TQuery : ISequenceQuery =>
        new(_signalBus, Ask<TQuery>, run) { WaitsForCompletion = waits };

    /// <summary>A step after which, if it has played, the queue ends.</summary>
    SignalSequenceTrigger Last<TQuery>(Func<SequenceRun, object> run) where TQuery : ISequenceQuery =>
        new(_signalBus, Ask<TQuery>, run) { EndsQueue = true };

    static ISequenceQuery Ask<TQuery>(Action<bool> onResult) => (ISequenceQuery)Activator.CreateInstance(typeof(TQuery), onResult)!;
}
