/*
 * Keeps the Pet Egg balance: storage, checks and costs come from PetCurrencyService, while this
 * class supplies the message, icon name and analytics type that its costs ask for.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Pets;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.PetCurrencies;

public sealed class PetEggsData : WalletData<long>;

public sealed class PetEggsService(IDataHandler handler, IAnalyticsService analytics)
    : PetCurrencyService<PetEggsData>(handler, analytics), IPetEggsService
{
    protected override string FailureMessage => "Not enough Pet Eggs";
    protected override string Icon => "pet-egg";

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetPetEggCurrencyType();
}
