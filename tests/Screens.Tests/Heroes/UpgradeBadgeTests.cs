/*
 * Checks that home's badges light up when upgrades can be paid for and go out once nothing is left
 * to upgrade. The test fills each purse, reads the lit badges, brings everything to its highest
 * level and reads them again through Lit.
 */
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Cheats;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Storage;
using Brimvale.Features.Cheats;
using Brimvale.Features.Guilds;
using Brimvale.UI.Notifications;

namespace Brimvale.Screens.Tests.Heroes;

public sealed class UpgradeBadgeTests
{
    /// <summary>Whatever badge is added to home later is in this, too.</summary>
    [Fact]
    public void BadgesCallAFullPurseToAnUpgradeAndNobodyAfterTheLastOne()
    {
        using var game = new TestGame().AtHome(250);
        var (lessons, gear) = (game.Get<ITutorialService>(), game.Get<IGearService>());
        lessons.SetIsHeroesCompleted(true);
        lessons.SetIsGearCompleted(true);
        game.Get<ICoinsService>().SetAmount(1_000_000_000);
        game.Get<IHeroTokensService>().SetAmount(1_000_000_000);
        foreach (var hero in game.Get<IHeroesService>().GetHeroServiceItems()) hero.SetHeroCards(100_000);
        foreach (var card in game.Get<ICardUpgradeService>().GetUnlockedItems()) card.AddShards(card.GetMissingShardsForMaxLevel());
        foreach (var slot in Enum.GetValues<GearSlotType>()) game.Get<IDesignsService>().AddDesigns(slot, 100_000);

        // The shop always has something for nothing.
        Assert.Equal(["DeckTabBarNotificationRevamp", "HeroTabBarNotificationRevamp", "ShopTabBarNotificationRevamp"], Lit());

        // The permission is stored before the cheat pages are asked for. The page's last button
        // must leave heroes and cards with nothing to upgrade, for their badges have to go out
        // below.
        game.Get<IStoredSettings>().SetInt(CheatsService.CheatsAllowedKey, 1);
        game.Get<IReadOnlyList<ICheatPage>>().OfType<GuildBossRaidPowerCheats>().Single().GetCheats().OfType<CheatButton>().Last().Run();
        // Gear is raised here, to the highest level that any rarity allows.
        foreach (var slot in Enum.GetValues<GearSlotType>())
            gear.SetSlotLevel(slot, gear.AllRarityDefinitions.Max(rarity => rarity.MaxLevel));
        Assert.Equal(["ShopTabBarNotificationRevamp"], Lit());

        IEnumerable<string> Lit()
        {
            // Gives the badges time to notice the changes. Their type names are sorted, so
            // expected lists must be alphabetical.
            game.World.Run(2);
            return game.World.FindAll<NotificationProvider>().Where(badge => badge.IsNotificationActive())
                .Select(badge => badge.GetType().Name).Order();
        }
    }
}
