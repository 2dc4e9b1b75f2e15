/*
 * Ties the generic wallet repository to GuildTokensData and long amounts.
 */
using Brimvale.Features.Wallets;

namespace Brimvale.Features.GuildTokens;

public sealed class GuildTokensRepository(IDataHandler handler, GuildTokensData data)
    : WalletRepository<GuildTokensData, long>(handler, data);
