/*
 * Keeps a diamond balance on the shared wallet classes and adds an event for what a subtraction
 * really took. CreateCost hands out a price that has this service as its wallet. The installer
 * binds the service eagerly and takes its repository from a sub-container.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.Diamonds;

public sealed class DiamondsData : WalletData<long>;

public sealed class DiamondsRepository(IDataHandler handler) : WalletRepository<DiamondsData, long>(handler);

public sealed class DiamondsService(DiamondsRepository repository, IAnalyticsService analytics)
    : WalletService<DiamondsData, long>(repository), IDiamondsService
{
    public event Action<long>? OnDiamondsSpent;

    public override void SubtractAmount(long amount)
    {
        // Read before the base call, which is there to change the balance. With 30 held and 50
        // asked, 30 is reported; a zero or negative result raises no event.
        var spent = Math.Min(amount, GetAmount());
        base.SubtractAmount(amount);
        if (spent > 0) OnDiamondsSpent?.Invoke(spent);
    }

    public Cost CreateCost(long amount) => new DiamondsCost(Amounts.Positive(amount), this, analytics);
}

public sealed class DiamondsCost(long price, IWallet diamonds, IAnalyticsService analytics) : WalletCost(price, diamonds, analytics)
{
    protected override string FailureMessage => "Not enough diamonds!";
    protected override string PriceIcon => "<icon=icon-diamond>";

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetDiamondCurrencyType();
}

public sealed class DiamondsInstaller : Installer
{
    public override void InstallBindings() =>
        Container.Bind<IDiamondsService>().To<DiamondsService>().Eager().FromSubContainer(sub => sub.Bind<DiamondsRepository>());
}
