/*
 * Tours the gear chests, their odds and the pool choice, then opens chests and ends with an offer
 * for missing tokens. The first stop prepares keys, level and ads status for all the others.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Screens.Tests.Tours;

public sealed class GearChestsTour : Tour
{
    public override Stop[] Stops =>
    [
        new("chests", "gearTab chests", HaveKeysAndAPick),
        new("chest-chances", "sChest/odds"),
        new("about-the-pool", "close poolInfo"),
        new("pool-pick", "close pick choice"),
        new("picked-piece", "take"),
        new("free-piece", "Escape epicChest/free"),
        new("chests-waiting", "Escape rareChest/chest"),
        new("short-of-tokens", Before: LackTokens),
    ];

    /// <summary>
    /// Sets the last level seen equal to the level, then adds 120 rare keys and 12 S keys. The
    /// S-grade chest is opened here through its service, before the chests screen is visited.
    /// </summary>
    static void HaveKeysAndAPick(TestGame game)
    {
        game.Get<IPlayerLevelService>().SetLastLevelSeen(4);
        game.Get<IPlayerLevelService>().SetPlayerLevel(4);
        game.Get<IAdsService>().SetSuperPremium(true);
        game.Get<IChestKeysService>().AddRareKeysAmount(120);
        game.Get<IChestKeysService>().AddSKeysAmount(12);
        game.Get<IGearChestsService>().GetSGradeChestServiceItem().OpenAndClaimRewards(157);
        game.World.Run(0.2f);
    }

    static void LackTokens(TestGame game)
    {
        var tokens = game.Get<ISGearTokensService>();
        // Asks for the offer directly with a cost of two tokens, so no purchase has to be tried on
        // screen.
        tokens.ShowOfferToGetMoreCurrency(tokens.CreateCost(2));
    }
}
