using Brimvale.Common.Guild;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Shop;
using Brimvale.UI.Shop;

namespace Brimvale.Screens.Tests.Tours;

public sealed class GuildShopTour : Tour
{
    public override Stop[] Stops =>
    [
        new("wares", "shopTab", game => game.WithLevelOf(FeatureEnum.Gear).Get<IGuildTokensService>().SetAmount(120), Seconds: 0),
        new("guild-wares", Before: ShowGuildPage),
        new("guild-gift", "wares/free"),
        new("guild-gift-taken", "Escape Escape", Seconds: 2),
        new("guild-supplies", "wares/priced"),
    ];

    protected override int ChaptersWon => 20;

    static void ShowGuildPage(TestGame game) =>
        game.World.FindAll<UIShopPanel>().First().OpenShopSection(EShopSectionType.Guild);
}
