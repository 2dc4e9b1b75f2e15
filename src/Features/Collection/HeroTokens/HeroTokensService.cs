/*
 * Adds the rules for changing the hero token balance on top of HeroTokensRepository, which stores
 * it and raises the events. Adding and subtracting both end in SetAmount, and the costs created
 * here get this service as their wallet.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;
using Brimvale.Common.Heroes;

namespace Brimvale.Features.HeroTokens;

public sealed class HeroTokensService(HeroTokensRepository repository, IAnalyticsService analytics, ILog log) : IHeroTokensService
{
    public event Action<int>? OnAmountChanged
    {
        add => repository.OnAmountChanged += value;
        remove => repository.OnAmountChanged -= value;
    }

    event Action? IWallet.OnChanged { add => repository.OnChanged += value; remove => repository.OnChanged -= value; }

    BigInteger IWallet.Balance => GetAmount();

    public int GetAmount() => repository.GetAmount();
    /// <summary>
    /// A balance below zero is stored as zero, so subtracting 50 from 30 leaves 0.
    /// </summary>
    public void SetAmount(int amount) => repository.SetAmount(Math.Max(amount, 0));
    public Cost CreateCost(int amount) => new HeroTokenCost(amount, this, analytics);

    public void AddAmount(int amount)
    {
        // A negative amount is logged and changes nothing. The sum is taken as long because int
        // would wrap: 2,147,483,000 plus 1,000 stops at 2,147,483,647.
        if (amount < 0) log.Error("Cannot add a negative amount of hero tokens.");
        else SetAmount(int.CreateSaturating((long)GetAmount() + amount));
    }

    public void SubtractAmount(int amount)
    {
        if (amount < 0) log.Error("Amount cannot be negative");
        else SetAmount(GetAmount() - amount);
    }

    void IWallet.Add(BigInteger amount) => AddAmount(int.CreateSaturating(amount));

    /// <summary>
    /// The cast throws an OverflowException for a price outside the int range; it doesn't saturate
    /// as Add does.
    /// </summary>
    void IWallet.Pay(BigInteger price) => SubtractAmount((int)price);
}
