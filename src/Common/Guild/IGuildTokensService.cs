using Brimvale.Common.Costs;
using Brimvale.Common.Currencies;

namespace Brimvale.Common.Guild;

/// <summary>The player's guild tokens. They are kept with or without a guild.</summary>
public interface IGuildTokensService : IWallet
{
    event Action<long>? OnAmountChanged;

    long GetAmount();
    void SetAmount(long amount);
    void AddAmount(long amount);
    void SubtractAmount(long amount);
    Cost CreateCost(long amount);
}
