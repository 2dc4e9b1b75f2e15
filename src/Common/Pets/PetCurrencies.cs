using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;

namespace Brimvale.Common.Pets;

/// <summary>One of the pets' four currencies. Amounts and prices below 1 are refused; the balance never falls below 0.</summary>
public interface IPetCurrencyService : IWallet
{
    /// <summary>Also raised when a save has been loaded or merged.</summary>
    event Action? OnAmountChanged;

    long Amount { get; }

    void SetAmount(long amount);
    void AddAmount(long amount);
    void SubtractAmount(long amount);
    Cost CreateCost(long amount);
}

/// <summary>Pays for summons.</summary>
public interface IPetEggsService : IPetCurrencyService;

/// <summary>Pays for levels, together with copies.</summary>
public interface IPetFoodService : IPetCurrencyService;

/// <summary>Pays for rolling a build.</summary>
public interface ISpiritStonesService : IPetCurrencyService;

/// <summary>Pays for the slots that a roll leaves as they are.</summary>
public interface IEverStonesService : IPetCurrencyService
{
    event Action<long>? OnEverStonesUsed;
}
