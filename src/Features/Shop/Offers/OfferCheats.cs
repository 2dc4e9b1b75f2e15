/*
 * Builds the cheat page for offers: notes that name the current ones, the count of daily offers
 * made, and controls to refill, rebuild or add them. The notes and the count are read when
 * GetCheats runs, so they show a change only when it is called again. Refilling resets the last
 * draw date, which lets the next update fill free places and leaves present offers alone.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Offers;
using Brimvale.Common.Time;
using Brimvale.Engine.Definitions;
using Brimvale.Features.LimitedTimeOffers;

namespace Brimvale.Features.Offers;

public sealed class OfferCheats(ILimitedTimeOffersService daily, IOneTimeOffersService once, ILimitedOneTimeOffersService limitedOnce,
    DefinitionLibrary library, IDateTimeService time) : ICheatPage
{
    public string Title => "Offers";

    public IEnumerable<Cheat> GetCheats()
    {
        // The names and the index in the choice below both follow this list's order.
        var configs = library.Get<LimitedTimeOffersConfig>().GetOffersWithWeights().ConvertAll(entry => entry.OfferConfig);
        return
        [
            new CheatNote($"Today: {NamesOf(daily.GetOffers())}"),
            new CheatNote($"Once: {NamesOf([.. once.GetOffers(), .. limitedOnce.GetOffers()])}"),
            CheatNumber.Whole("Daily offers made", daily.GetLifetimeOffersCreatedCount(), daily.SetLifetimeOffersCreatedCount),
            new CheatButton("Fill up today's offers", () => daily.SetLastOfferCreationDate(default)),
            new CheatButton("Make the one-time offers anew", () =>
            {
                once.RefreshOffers();
                limitedOnce.RecreateOffers();
            }),
            new CheatChoice("Add for today", configs.ConvertAll(config => config.GetAnalyticsOfferName()),
                index => daily.TryAddOffer(configs[index], time.Today.AddDays(1))),
        ];
    }

    static string NamesOf(IEnumerable<IOfferServiceItem> offers) =>
        string.Join(", ", offers.Select(offer => offer.GetAnalyticsOfferName()).DefaultIfEmpty("none"));
}
