/*
 * Builds a page with a number field for each currency, which shows the present amount and writes
 * the typed one back, and a list of products for a test purchase. Writes go through the cheats
 * service, except for blue stars and the three chest keys, which are set on their own services.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.PurpleStars;

namespace Brimvale.UI.MainMenuCheats;

public sealed class WalletCheats(ICheatsService cheats, ICoinsService coins, IDiamondsService diamonds, IHeroTokensService heroTokens,
    IBlueStarsService blueStars, IPurpleStarsDailyPacksService packs, ISGearTokensService sGearTokens, IChestKeysService keys,
    IGuildTokensService guildTokens) : ICheatPage
{
    public string Title => "Wallets";

    /// <summary>
    /// The list is built at once at each call, so the amounts are a snapshot, and a change shows
    /// only when it is called again. Purple stars show what is pending in the daily packs, and
    /// theirs is the one row that names a lower limit, -2147483647.
    /// </summary>
    public IEnumerable<Cheat> GetCheats() =>
    [
        CheatNumber.Whole("Coins", coins.GetAmount(), cheats.UpdateCoins),
        CheatNumber.Whole("Diamonds", diamonds.GetAmount(), cheats.UpdateDiamonds),
        CheatNumber.Whole("Hero tokens", heroTokens.GetAmount(), cheats.UpdateHeroTokens),
        CheatNumber.Whole("Blue stars", blueStars.GetAmount(), amount => blueStars.SetAmount(amount)),
        CheatNumber.Whole("Purple stars", packs.GetPendingPurpleStars(), cheats.UpdatePurpleStars, least: -int.MaxValue),
        CheatNumber.Whole("Yellow stars", cheats.GetYellowStarsAmount(), cheats.UpdateYellowStars),
        CheatNumber.Whole("Charm keys", cheats.GetCharmKeysAmount(), cheats.UpdateCharmKeys),
        CheatNumber.Whole("S-gear tokens", sGearTokens.Amount, amount => cheats.UpdateSGearTokens(amount)),
        CheatNumber.Whole("Guild tokens", guildTokens.GetAmount(), amount => cheats.UpdateGuildTokens(amount)),
        CheatNumber.Whole("Rare keys", keys.GetRareKeysAmount(), amount => keys.SetRareKeysAmount((uint)amount)),
        CheatNumber.Whole("Epic keys", keys.GetEpicKeysAmount(), amount => keys.SetEpicKeysAmount((uint)amount)),
        CheatNumber.Whole("S keys", keys.GetSKeysAmount(), amount => keys.SetSKeysAmount((uint)amount)),
        new CheatChoice("Test purchase", [.. cheats.GetIapProductIds()], cheats.StartPurchase),
    ];
}
