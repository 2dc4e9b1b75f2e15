using Brimvale.Common.Ads;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.PanelService;
using Brimvale.Common.Tutorial;

namespace Brimvale.Screens.Tests.Tours;

public sealed class GearChestsTour : Tour
{
    public override Stop[] Stops =>
    [
        new("chests", Before: HaveKeysAndAPick),
        new("chest-chances", "sChest/odds"),
        new("about-the-pool", "close poolInfo"),
        new("pool-pick", "close pick pool-piece"),
        new("picked-piece", "take"),
        new("free-piece", "Escape epicChest/free"),
        new("chests-waiting", "Escape rareChest/chest"),
        new("short-of-tokens", Before: LackTokens),
    ];

    static void HaveKeysAndAPick(TestGame game)
    {
        game.Get<ITutorialService>().SetIsGearCompleted(true);
        game.Get<IAdsService>().SetSuperPremium(true);
        game.Get<IChestKeysService>().AddRareKeysAmount(120);
        game.Get<IChestKeysService>().AddSKeysAmount(12);
        game.Get<IGearChestsService>().GetSGradeChestServiceItem().OpenAndClaimRewards(157);
        game.Get<IPanelService>().Open<IUIGearChestsPanel>();
    }

    static void LackTokens(TestGame game)
    {
        var tokens = game.Get<ISGearTokensService>();
        tokens.ShowOfferToGetMoreCurrency(tokens.CreateCost(2));
    }
}
