/*
 * Registers the services of the card upgrade feature. The upgrade service is built from a
 * sub-container that holds its data, repository, chosen config and item factory, while analytics,
 * skill cards, colours, materials, notifications and cheats are bound in the outer container. Two
 * further installers are run from here for the packs and their store.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Cheats;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.CardUpgrades;

public sealed class CardUpgradeInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<ICardUpgradeService>().To<CardUpgradeService>().Eager().FromSubContainer(sub =>
        {
            sub.Bind<CardUpgradeDatas>();
            sub.Bind<CardUpgradeRepository>().Eager();
            // Bound through a method because the choice depends on GameConfig, which is itself
            // resolved from the container.
            sub.Bind<ICardUpgradeConfig>().FromMethod(ChooseConfig);
            sub.BindFactory<CardUpgradeService.CardUpgradeMetaFactory, CardUpgradeServiceItem>();
        });
        Container.Bind<ICardUpgradeAnalyticsService>().To<CardUpgradeAnalyticsService>();
        Container.Bind<ISkillCardService>().To<SkillCardService>();
        Container.Bind<ISkillCardRarityDefinitionProvider>().To<SkillCardRarityDefinitionProvider>();
        Container.BindInterfaces<BattleDeckColorProvider>().FromDefinition();
        Container.BindInterfaces<RarityCardMaterialProvider>().FromDefinition();
        Container.Install<CardUpgradePackServiceInstaller>();
        Container.Install<CardUpgradePackStoreServiceInstaller>();
        Container.Bind<ICardUpgradeNotificationsService>().To<CardUpgradeNotificationService>();
        Container.Bind<ICheatPage>().To<CardCheats>();
    }

    /// <summary>The new-deck rules may have tables of their own.</summary>
    static CardUpgradeConfig ChooseConfig(Container container)
    {
        var library = container.Resolve<DefinitionLibrary>();
        // The separate tables are used only if the switch is on and their definition exists. With
        // the switch off the library is not asked for them, and in either failing case the common
        // tables are returned.
        return container.Resolve<GameConfig>().NewDecksConfig.IsEnabled
            && library.TryGet<CardUpgradeConfig>("card-upgrades-new-decks", out var own)
            ? own
            : library.Get<CardUpgradeConfig>("card-upgrades");
    }
}
