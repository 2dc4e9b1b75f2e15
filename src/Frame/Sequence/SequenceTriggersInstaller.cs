/*
 * Registers the sequence triggers with the container, so that queues and panels work with the same
 * instances. That sharing matters because a trigger holds its own IsRunning, IsCompleted and break
 * flag: with two instances of one type, a second queue would not see that the first is already
 * playing it. A queue's order comes from how triggers are added to its SequenceRunner, not from
 * the order of the bindings.
 */
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Sequence;

/// <summary>One of each trigger, shared by the queues and by the panels that hand them their highlights.</summary>
public sealed class SequenceTriggersInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<PlayChapterSequenceTriggerRevamp>();
        Container.Bind<OpenTutorialPackSequenceTriggerRevamp>();
        Container.Bind<CardUpgradeSequenceTriggerRevamp>();
        Container.Bind<JokersSequenceTriggerRevamp>();
        Container.Bind<CollectLevelUpRewardsSequenceTriggerRevamp>();
        Container.Bind<HeroesSequenceTriggerRevamp>();
        Container.Bind<SeasonPassSequenceTriggerRevamp>();
        Container.Bind<GearSequenceTriggerRevamp>();
        Container.Bind<SGearEnhancementSequenceTriggerRevamp>();
        Container.Bind<PetsSequenceTriggerRevamp>();
        Container.Bind<SkinsSequenceTrigger>();
        Container.Bind<ShopSequenceTrigger>();
        // The lesson about the daily gift. OpenDailyGiftSequenceTrigger below is a separate
        // trigger with its own query and run signals, so either can be due without the other.
        Container.Bind<DailyGiftSequenceTrigger>();
        Container.Bind<GuildSequenceTrigger>();
        Container.Bind<MiningSequenceTrigger>();
        Container.Bind<SpeedBoostTutorialSequenceTriggerRevamp>();
        Container.Bind<PantheonSequenceTrigger>();
        Container.Bind<PantheonArmorySequenceTrigger>();
        Container.Bind<PantheonSeasonChangeSequenceTrigger>();
        Container.Bind<SeasonChangeSequenceTrigger>();
        Container.Bind<ChapterRaceClaimRewardSequenceTrigger>();
        Container.Bind<TolvatHighscoreClaimRewardSequenceTrigger>();
        Container.Bind<TolvatRaceClaimRewardSequenceTrigger>();
        Container.Bind<TolvatRaceNewTierSequenceTrigger>();
        Container.Bind<OpenTolvatHighscoreJoinSequenceTrigger>();
        Container.Bind<OpenBountyRoadSequenceTrigger>();
        Container.Bind<OpenBattleRushSequenceTrigger>();
        Container.Bind<OpenGuildRaidBossSequenceTrigger>();
        Container.Bind<OpenGuildBossRaidOnboardingSequenceTrigger>();
        Container.Bind<InfiniteWavesOpenResumeBattleSequenceTrigger>();
        Container.Bind<InfiniteWavesClaimRewardsSequenceTrigger>();
        Container.Bind<InfiniteWavesLeaderboardSequenceTrigger>();
        Container.Bind<MigrationSequenceTriggerRevamp>();
        Container.Bind<ShowRewardIconsTriggerRevamp>();
        Container.Bind<ShowRewardFlyTrigger>();
        Container.Bind<OpenResumeBattleSequenceTrigger>();
        Container.Bind<PlayerLevelUpSequenceTriggerRevamp>();
        Container.Bind<OpenDailyGiftSequenceTrigger>();
        Container.Bind<OpenFormPopupSequenceTrigger>();
        Container.Bind<OpenPatchNotePopupSequenceTrigger>();
        Container.Bind<OpenOffersSequenceTrigger>();
        // The one trigger here that does not go through a pair of signals. It reads the race
        // service itself, and without such a service it is never due.
        Container.Bind<ChapterRaceNewChapterCompletedSequenceTrigger>();
    }
}
