using Brimvale.Common.Costs;

namespace Brimvale.Common.Guild;

/// <summary>The player's guild tokens.</summary>
public interface IGuildTokensService
{
    event Action<long>? OnAmountChanged;

    long GetAmount();
    void SetAmount(long amount);
    void AddAmount(long amount);
    Cost CreateCost(long amount);
}
