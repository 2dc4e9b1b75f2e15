using Brimvale.Common.Costs;

namespace Brimvale.Common.Currencies;

/// <summary>The player's tokens for S-grade gear. Amounts below 1 are refused.</summary>
public interface ISGearTokensService : IWallet
{
    event Action? OnAmountChanged;
    event Action<long>? OnStonesSpent;

    long Amount { get; }

    void SetAmount(long amount);
    void AddAmount(long amount);
    void SubtractAmount(long amount);
    Cost CreateCost(long amount);

    /// <summary>Offers to sell the tokens that are missing for a price.</summary>
    void ShowOfferToGetMoreCurrency(ICostInfo cost);
}
