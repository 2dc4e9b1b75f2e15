/*
 * Keeps the Pet Food balance: PetCurrencyService does the storing, checking and pricing, and its
 * costs read the message, icon name and analytics type from the overrides here.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Pets;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.PetCurrencies;

public sealed class PetFoodData : WalletData<long>;

public sealed class PetFoodService(IDataHandler handler, IAnalyticsService analytics)
    : PetCurrencyService<PetFoodData>(handler, analytics), IPetFoodService
{
    protected override string FailureMessage => "Not enough Pet Food";
    protected override string Icon => "pet-food";

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetPetFoodCurrencyType();
}
