/*
 * Keeps the balance of charm keys, makes prices in them and binds the service. The balance itself
 * is handled by WalletService over the repository; added here are the costs and a separate total
 * of keys received for blue stars. A cost gets the service as its wallet, so paying changes the
 * same balance.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.CharmKeys;

public sealed class CharmKeysService(CharmKeysRepository repository, IAnalyticsService analytics)
    : WalletService<CharmKeysData, long>(repository), ICharmKeysService
{
    /// <summary>
    /// Held with its own type for the blue stars total, which CharmKeysRepository adds to the
    /// general wallet repository.
    /// </summary>
    readonly CharmKeysRepository _repository = repository;

    public Cost CreateCost(long amount) => new CharmKeysCost(Amounts.Positive(amount), this, analytics);

    public long GetBlueStarsKeysReceived() => _repository.GetBlueStarsKeysReceived();

    public void SetBlueStarsKeysReceived(long total) => _repository.SetBlueStarsKeysReceived(total);
}

public sealed class CharmKeysCost(long price, IWallet keys, IAnalyticsService analytics) : WalletCost(price, keys, analytics)
{
    protected override string FailureMessage => "Not enough Charm Keys!";
    protected override bool AcceptsAnyPlacement => true;

    public override string GetIconTag() => "<icon=charm-key>";

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetCharmKeyCurrencyType();
}

public sealed class CharmKeysInstaller : Installer
{
    public override void InstallBindings() =>
        Container.Bind<ICharmKeysService>().To<CharmKeysService>().Eager().FromSubContainer(sub => sub.Bind<CharmKeysRepository>());
}
