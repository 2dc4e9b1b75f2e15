/*
 * Keeps the coin balance as a BigInteger, which has no fixed upper limit, and makes prices in
 * coins. The general wallet classes do the storing; the service adds OnCoinsSpent, raised after
 * the new balance is written. CoinsCost pays through the service as its wallet.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.Coins;

public sealed class CoinsData : WalletData<BigInteger>;

public sealed class CoinsRepository(IDataHandler handler) : WalletRepository<CoinsData, BigInteger>(handler);

public sealed class CoinsService(CoinsRepository repository, IAnalyticsService analytics)
    : WalletService<CoinsData, BigInteger>(repository), ICoinsService
{
    public event Action<BigInteger>? OnCoinsSpent;

    event Action? ICoinsService.OnAmountChanged { add => OnChanged += value; remove => OnChanged -= value; }

    public override void SetAmount(BigInteger amount)
    {
        // Taken before the write, while the old balance can still be read. A negative amount
        // counts as zero: going from 100 to -50 reports 100 spent.
        var spent = GetAmount() - BigInteger.Max(amount, 0);
        base.SetAmount(amount);
        if (spent > 0) OnCoinsSpent?.Invoke(spent);
    }

    public override void SubtractAmount(BigInteger amount)
    {
        // Calls the base method, because the override above would raise OnCoinsSpent a second
        // time.
        base.SetAmount(GetAmount() - Amounts.NotNegative(amount));
        OnCoinsSpent?.Invoke(amount);
    }

    public Cost CreateCost(BigInteger amount) => new CoinsCost(Amounts.Positive(amount), this, analytics);
}

public sealed class CoinsCost(BigInteger price, IWallet coins, IAnalyticsService analytics) : WalletCost(price, coins, analytics)
{
    protected override string FailureMessage => "Not enough coins!";
    protected override string PriceIcon => "<icon=icon-coin>";
    protected override bool AcceptsAnyPlacement => true;

    protected override string GetCurrencyType(IAnalyticsCurrencyTypeProvider types) => types.GetCoinCurrencyType();
}

public sealed class CoinsInstaller : Installer
{
    public override void InstallBindings() =>
        Container.Bind<ICoinsService>().To<CoinsService>().Eager().FromSubContainer(sub => sub.Bind<CoinsRepository>());
}
