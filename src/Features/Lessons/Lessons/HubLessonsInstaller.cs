/*
 * Registers the lesson stage and the handlers of the hub's lessons with the container. A new hub
 * lesson needs its own line here, or the container has no handler to answer its signals.
 * BattleStartNote is left out, because it has to listen while the hub is gone.
 */
using Brimvale.Features.Sequence;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.Features.Lessons;

/// <summary>The lessons that begin on the Fight tab. They live as long as the hub, whose panels lend them their pointers.</summary>
public sealed class HubLessonsInstaller : Installer
{
    public override void InstallBindings()
    {
        // The lesson handlers take the stage in their constructors, so they couldn't be built
        // without this binding.
        Container.Bind<LessonStage>();
        Container.BindAll<PlayChapterSequenceSignalHandler>();
        Container.BindAll<OpenTutorialPackSequenceSignalHandler>();
        Container.BindAll<CollectLevelUpRewardsSequenceSignalHandler>();
        Container.BindAll<CardUpgradeSequenceSignalHandler>();
        Container.BindAll<JokersSequenceSignalHandler>();
        Container.BindAll<HeroesSequenceSignalHandler>();
        Container.BindAll<GearSequenceSignalHandler>();
        Container.BindAll<SGearEnhancementSequenceSignalHandler>();
        Container.BindAll<PetsSequenceSignalHandler>();
        Container.BindAll<SkinsSequenceSignalHandler>();
        Container.BindAll<SeasonPassSequenceSignalHandler>();
        Container.BindAll<DailyGiftSequenceSignalHandler>();
        // Takes the signal bus and its services directly, not the stage.
        Container.BindAll<OpenDailyGiftSequenceSignalHandler>();
        Container.BindAll<GuildSequenceSignalHandler>();
        Container.BindAll<ShopSequenceSignalHandler>();
        Container.BindAll<MiningSequenceSignalHandler>();
        Container.BindAll<SpeedBoostUnlockedSequenceTrigger>();
    }
}
