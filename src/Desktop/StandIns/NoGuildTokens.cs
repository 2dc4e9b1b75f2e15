using Brimvale.Common.Guild;

namespace Brimvale.Desktop.StandIns;

/// <summary>Refuses a gift of tokens, which it could only lose.</summary>
sealed class NoGuildTokens : IGuildTokensService
{
    public event Action<long>? OnAmountChanged { add { } remove { } }

    public long GetAmount() => 0;
    public void SetAmount(long amount) => AddAmount(amount);
    public void AddAmount(long amount) => throw new NotSupportedException("There are no guilds yet.");
}
