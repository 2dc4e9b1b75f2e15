/*
 * Cheat page for the daily packs. Filling sets pending stars to price times packs, so 3 stars and
 * 4 packs give 12; changing the opened total also creates a new row.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.PurpleStars;

namespace Brimvale.Features.PurpleStars;

public sealed class DailyPacksCheats(IPurpleStarsDailyPacksService packs) : ICheatPage
{
    public string Title => "Daily packs";

    public IEnumerable<Cheat> GetCheats() =>
    [
        new CheatButton("Fill all", () => packs.SetPendingPurpleStars(packs.GetPackStarsPrice * packs.GetDailyPackAmount)),
        new CheatButton("New day", packs.CreateDailyPacks),
        CheatNumber.Whole("Packs opened", packs.GetTotalDailyPackOpened(), count =>
        {
            packs.SetTotalDailyPackOpened((int)count);
            packs.CreateDailyPacks();
        }),
    ];
}
