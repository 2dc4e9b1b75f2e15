/*
 * Visits the shop's guild section, takes its free gift, looks at a priced ware and then waits for
 * cards to be on offer.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Shop;
using Brimvale.Common.Time;
using Brimvale.UI.Shop;

namespace Brimvale.Screens.Tests.Tours;

public sealed class GuildShopTour : Tour
{
    public override Stop[] Stops =>
    [
        new("wares", "shopTab", game => game.WithLevelOf(FeatureEnum.Gear).Get<IGuildTokensService>().SetAmount(120), Seconds: 0),
        new("guild-wares", Before: ShowGuildPage),
        new("guild-gift", "wares/free"),
        new("guild-gift-taken", "Escape", Seconds: 2),
        new("guild-supplies", "wares/priced"),
        new("guild-cards", Before: AwaitCards),
    ];

    protected override int ChaptersWon => 20;

    /// <summary>
    /// Moves on one day at a time, letting the world run after each, until at least one slot has
    /// rolled a card. An empty slot list also counts as having no cards.
    /// </summary>
    static void AwaitCards(TestGame game)
    {
        while (game.Get<IGuildShopService>().GetSlots().All(slot => slot.RolledCardDefinitionId == null))
        {
            game.Get<IDateTimeService>().AddDay();
            game.World.Run(2);
        }
    }

    /// <summary>
    /// Needs the shop panel to exist already, which the "wares" stop sees to; First throws
    /// otherwise.
    /// </summary>
    static void ShowGuildPage(TestGame game) =>
        game.World.FindAll<UIShopPanel>().First().OpenShopSection(EShopSectionType.Guild);
}
