using Brimvale.Common.Currencies;

namespace Brimvale.Common.Guild;

/// <summary>The player's guild tokens. They are kept with or without a guild.</summary>
public interface IGuildTokensService : ICountedWallet;
