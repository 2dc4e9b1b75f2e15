/*
 * Binds the shared wallet storage to the S Gear Token data.
 */
using Brimvale.Features.Wallets;

namespace Brimvale.Features.SGearTokens;

public sealed class SGearTokensRepository(IDataHandler handler, SGearTokensData data)
    : WalletRepository<SGearTokensData, long>(handler, data);
