/*
 * Fills the container of the game-wide services group by group, leaving most of the binding to one
 * installer per feature. Little is decided here: what matters is the order of the lines, because
 * the services start in it, and the scope, because a service bound here is shared by the scenes.
 * LaunchOptions is consulted in two places, once to choose between the debug services and the
 * publisher's SDK and once to add BattleTester. What belongs to one scene goes into
 * GameplaySceneInstaller, MainMenuSceneInstaller or BattleSceneInstaller instead, and what the
 * start-up needs earlier goes into PreloaderInstaller.
 */
using Brimvale.Common.MetaStats;
using Brimvale.Desktop.Outside;
using Brimvale.Engine.Injection;
using Brimvale.Features.Accounts;
using Brimvale.Features.Audio;
using Brimvale.Features.BackendCalendar;
using Brimvale.Features.Battle.Board;
using Brimvale.Features.BlueStars;
using Brimvale.Features.BountyRoad;
using Brimvale.Features.BuildInfo;
using Brimvale.Features.BulkSale;
using Brimvale.Features.CardsUnlock;
using Brimvale.Features.CardUpgrades;
using Brimvale.Features.ChapterRewards;
using Brimvale.Features.Cheats;
using Brimvale.Features.CoinsShop;
using Brimvale.Features.Customization;
using Brimvale.Features.DailyGift;
using Brimvale.Features.Debuggers;
using Brimvale.Features.DeckBuilding;
using Brimvale.Features.DiamondsShop;
using Brimvale.Features.DifficultySettings;
using Brimvale.Features.Economy;
using Brimvale.Features.Events.BattleRush;
using Brimvale.Features.Events.ChapterRace;
using Brimvale.Features.Events.HighScore;
using Brimvale.Features.Events.InfiniteWaves;
using Brimvale.Features.Events.TolvatRace;
using Brimvale.Features.FormPopup;
using Brimvale.Features.GameModes.MainChapters;
using Brimvale.Features.GameVersion;
using Brimvale.Features.Gear;
using Brimvale.Features.GrowthHub;
using Brimvale.Features.Guilds;
using Brimvale.Features.Haptics;
using Brimvale.Features.HeroDecks;
using Brimvale.Features.Heroes;
using Brimvale.Features.IAP;
using Brimvale.Features.Input;
using Brimvale.Features.ItemShops;
using Brimvale.Features.LiveEvents;
using Brimvale.Features.Loading.Preload;
using Brimvale.Features.Localization;
using Brimvale.Features.Mail;
using Brimvale.Features.Migration;
using Brimvale.Features.Mining;
using Brimvale.Features.MultiplayerBots;
using Brimvale.Features.NotificationsLocal;
using Brimvale.Features.Offers;
using Brimvale.Features.Pantheon;
using Brimvale.Features.Pantheon.Opponents;
using Brimvale.Features.PatchNote;
using Brimvale.Features.Pets;
using Brimvale.Features.PlayerInfo;
using Brimvale.Features.PlayerScout;
using Brimvale.Features.PlayerStatistic;
using Brimvale.Features.ProfanityFilter;
using Brimvale.Features.ProgressionLog;
using Brimvale.Features.PurpleStars;
using Brimvale.Features.ReviveForDiamonds;
using Brimvale.Features.RewardPacks;
using Brimvale.Features.Rewards;
using Brimvale.Features.Rewards.Fly;
using Brimvale.Features.Rewards.Icons;
using Brimvale.Features.Saves;
using Brimvale.Features.SeasonPass;
using Brimvale.Features.SGearTokens;
using Brimvale.Features.SGearTokensShop;
using Brimvale.Features.SpecialDays;
using Brimvale.Features.SpeedBoost;
using Brimvale.Features.Time;
using Brimvale.Features.TimeScale;
using Brimvale.Features.Tutorial;
using Brimvale.Features.Users;
using Brimvale.Features.Wallets;
using Brimvale.Launcher.GameFlow;
using Brimvale.UI.Events;
using Brimvale.UI.Gear;
using Brimvale.UI.Offers;
using Brimvale.UI.Panels;
using Brimvale.UI.Pantheon;
using Brimvale.UI.PopupTextMessage;

namespace Brimvale.Desktop.Installers;

/// <summary>Every game-wide service, by project. They start in this order and live until the game ends or reboots.</summary>
public sealed class BootstrapInstaller : Installer
{
    /// <summary>
    /// Moving a line moves the start of its services too. A new installer therefore goes below
    /// those whose services it expects to find started, even if another group would suit its name
    /// better.
    /// </summary>
    public override void InstallBindings()
    {
        // Frame
        Container.Bind<ScenePanels>();
        Container.Install<StatsInstaller>();
        Container.Install<AudioInstaller>();
        Container.Install<LocalizationInstaller>();
        Container.Install<HapticInstaller>();
        Container.Install<PopupTextMessagesInstaller>();
        Container.Install<InputInstaller>();
        Container.Install<ProfanityFilterInstaller>();
        // Starts long before HeroesInstaller in the collection group, so what is bound here can't
        // count on the heroes' own services having started.
        Container.Install<HeroesPreloadInstaller>();
        Container.Install<BuildInfoInstaller>();
        // Only the game-wide half of the flow: GameFlowUiSignalHandler is bound by
        // MainMenuSceneInstaller and belongs to that scene.
        Container.Install<GameFlowInstaller>();

        // Saves
        Container.Install<DateTimeInstaller>();
        Container.Install<TrackingActiveDaysInstaller>();
        Container.Install<GameVersionInstaller>();
        // Sits between the game's version and the backend account, so migration starts after the
        // first and before the second. SavesInstaller isn't in this group because
        // PreloaderInstaller has installed it by then.
        Container.Install<MigrationInstaller>();
        Container.Install<BackendAccountServiceInstaller>();
        Container.Install<UserInfoInstaller>();
        Container.Install<BackendCalendarInstaller>();
        Container.BindAll<IdleDeviceService>();

        // Rewards
        Container.Install<RewardsInstaller>();
        Container.Install<RewardPacksInstaller>();
        Container.Install<PendingRewardsInstaller>();
        Container.Install<RewardIconsInstaller>();
        // The handlers that play reward icons and flying rewards as sequences are bound with the
        // main menu, so a service started here can't take them for granted.
        Container.Install<RewardFlyInstaller>();

        // Currencies
        Container.Install<WalletsInstaller>();
        // Follows WalletsInstaller, so the wallets have started before the stars and the
        // compensation do.
        Container.Install<PurpleStarsInstaller>();
        Container.Install<CompensationInstaller>();

        // Player level
        Container.Install<BlueStarsInstaller>();

        // Lessons
        Container.Install<TutorialInstaller>();

        // Mine
        Container.Install<MiningInstaller>();

        // Tracks
        Container.Install<SeasonPassInstaller>();
        Container.Install<GrowthHubInstaller>();
        Container.Install<DailyGiftInstaller>();

        // Collection
        Container.Install<HeroesInstaller>();
        Container.Install<CardUnlockInstaller>();
        Container.Install<HeroDecksInstaller>();
        Container.Install<PetsInstaller>();
        Container.Install<DeckBuildingInstaller>();
        Container.Install<CardUpgradeInstaller>();
        Container.Install<GearInstaller>();
        // Bound for the whole game, unlike GearTab, which the main menu binds for itself.
        Container.Install<GearUIInstaller>();

        // Campaign
        Container.Install<EconomyInstaller>();
        Container.Install<DifficultySettingsInstaller>();
        Container.Install<MainChapterInstaller>();
        Container.Install<ChapterRewardsInstaller>();

        // Outside
        if (Container.HasBinding<LaunchOptions>() && Container.Resolve<LaunchOptions>().UsesDebugServices)
            Container.Install<DebugMonetizationAndAnalyticsServicesInstaller>();
        else Container.Install<ZarnokMonetizationAndAnalyticsServicesInstaller>();
        // From here on the lines run after either branch, so these services have to work with the
        // debug store as well as with the real one. They stay below the choice so that the store's
        // services start first.
        Container.Install<IAPPurchaseLoaderInstaller>();
        Container.Install<IAPRestoreServiceInstaller>();
        Container.Install<TestStoreInstaller>();
        Container.Install<GameDebuggersInstaller>();
        Container.Bind<TestStoreNotices>();
        Container.Install<NoticesInstaller>();
        Container.Install<NotificationsLocalInstaller>();

        // Shop
        Container.Install<DiamondsShopInstaller>();
        Container.Install<CoinsShopInstaller>();
        Container.Install<SGearTokensShopServiceInstaller>();
        Container.Install<OfferFamiliesInstaller>();
        // The offers themselves last from scene to scene, while OffersUiInstaller and OfferSale
        // are bound afresh by GameplaySceneInstaller, so that what they make goes with its scene.
        Container.Install<OffersInstaller>();
        Container.Install<ShopInstaller>();
        Container.Install<BulkSaleInstaller>();

        // Battle
        Container.Install<ReviveForDiamondsInstaller>();
        // What is bound in this group outlives a single battle. State that has to begin anew with
        // each battle belongs in BattleSceneInstaller.
        Container.Install<BoardCheatsInstaller>();
        Container.Install<TimeScaleInstaller>();
        Container.Install<SpeedBoostInstaller>();

        // Player
        Container.Install<MailInstaller>();
        Container.Install<PlayerInfoInstaller>();
        Container.Install<CustomizationInstaller>();
        Container.Install<CustomizationUnlockInstaller>();
        Container.Install<MultiplayerBotsInstaller>();
        Container.Install<PlayerStatisticInstaller>();
        Container.Install<ProgressionLogInstaller>();
        Container.Install<PatchNoteInstaller>();
        Container.Install<PlayerScoutInstaller>();
        Container.Install<FormPopupInstaller>();

        // Events
        Container.Install<LiveOpsScheduleInstaller>();
        // Stands between the schedule and the single events: the schedule starts before it, and an
        // event added below it starts after it.
        Container.Install<LiveEventsInstaller>();
        Container.Install<EventsUIInstaller>();
        Container.Install<BountyRoadInstaller>();
        Container.Install<SpecialDaysEventInstaller>();
        Container.Install<ChapterRaceInstaller>();
        Container.Install<TolvatRaceInstaller>();
        Container.Install<InfiniteWavesInstaller>();
        Container.Install<BattleRushInstaller>();
        Container.Install<TolvatHighScoreInstaller>();

        // Pantheon
        Container.Install<PantheonInstaller>();
        Container.Install<OpponentsInstaller>();
        Container.Install<LeagueScreensInstaller>();

        // Guilds
        Container.Install<GuildErrorsUiInstaller>();
        // GuildErrorsUiInstaller comes first, so its services have started before those of the
        // guild, its progress, shop and raid.
        Container.Install<GuildInstaller>();
        Container.Install<GuildProgressInstaller>();
        Container.Install<GuildShopInstaller>();
        Container.Install<GuildBossRaidInstaller>();

        // DevTools
        Container.Install<CheatsInstaller>();
        // The switches are bound by Launch, not by Game, so a game made without Launch has none,
        // and resolving them unchecked would fail. LaunchOptions.Read leaves them all false
        // outside a development build, so a release never binds the tester. It is eager because no
        // line here asks for it.
        if (Container.HasBinding<LaunchOptions>() && Container.Resolve<LaunchOptions>().StartsInBattle)
            Container.Bind<BattleTester>().Eager();
    }
}
