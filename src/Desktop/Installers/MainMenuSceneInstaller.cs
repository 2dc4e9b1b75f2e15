/*
 * Fills the main menu scene's container: first what it shares with other gameplay scenes, then its
 * tabs, its sequence handlers and the trigger for pending rewards. The game-wide services that
 * these build on come from BootstrapInstaller.
 */
using Brimvale.Common.MainMenu;
using Brimvale.Engine.Injection;
using Brimvale.Features.BlueStars;
using Brimvale.Features.Events.Sequences;
using Brimvale.Features.Guilds.Sequences;
using Brimvale.Features.Lessons;
using Brimvale.Features.Migration;
using Brimvale.Features.Pantheon.Sequences;
using Brimvale.Features.PopupOffers;
using Brimvale.Features.Rewards;
using Brimvale.Features.Rewards.Fly;
using Brimvale.Features.Rewards.Icons;
using Brimvale.Features.Server;
using Brimvale.Launcher.GameFlow.UI;
using Brimvale.UI.CardUpgrades;
using Brimvale.UI.Gear;
using Brimvale.UI.Guilds;
using Brimvale.UI.HeroesPanel;
using Brimvale.UI.MainMenu;
using Brimvale.UI.MainMenuCheats;
using Brimvale.UI.Pantheon;
using Brimvale.UI.PlayerLevel;
using Brimvale.UI.SeasonPass;
using Brimvale.UI.Shop;

namespace Brimvale.Desktop.Installers;

/// <summary>The main menu's own services, among them the handlers of the sequences that it plays.</summary>
public sealed class MainMenuSceneInstaller : Installer
{
    public override void InstallBindings()
    {
        // BattleSceneInstaller installs the same set, so menu and battle each have panels, a pool
        // and offer sales of their own.
        Container.Install<GameplaySceneInstaller>();
        Container.BindAll<GameFlowUiSignalHandler>();
        Container.Install<MainMenuInstaller>();
        Container.BindAll<RefusalNotices>();
        Container.Install<HubCheatsInstaller>();
        // IMainMenuTab is bound five times here, for shop, cards, heroes, gear and league. The
        // tabs add up instead of replacing each other, so whoever uses them has to ask for all of
        // them, not for a single one.
        Container.Bind<IMainMenuTab>().To<ShopTab>();
        Container.Install<HubLessonsInstaller>();
        Container.Install<EventSequencesInstaller>();
        Container.Install<LeagueSequencesInstaller>();
        Container.Bind<IMainMenuTab>().To<CardsTab>();
        Container.Bind<IMainMenuTab>().To<HeroesTab>();
        Container.Bind<IMainMenuTab>().To<GearTab>();
        Container.Bind<IMainMenuTab>().To<LeagueTab>();
        Container.Install<UIGuildInstaller>();
        Container.Install<RaidSequencesInstaller>();
        Container.BindAll<PlayerLevelUpSequenceSignalHandler>();
        Container.Bind<MissedChestHeroes>();
        Container.BindAll<SeasonChangeSequenceSignalHandler>();
        Container.BindAll<OpenOffersSequenceSignalHandler>();
        Container.BindAll<MigrationSequenceSignalHandler>();
        Container.BindAll<RewardIconsSequenceSignalHandler>();
        Container.BindAll<ShowRewardFlySequenceSignalHandler>();
        // Bound under its interface only, so it is found among the menu's triggers and not by its
        // own type.
        Container.Bind<IMainMenuTrigger>().To<ShowPendingRewardsSequenceTriggerRevamp>();
    }
}
