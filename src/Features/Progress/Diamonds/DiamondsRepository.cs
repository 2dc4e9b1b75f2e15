/*
 * Ties the generic wallet repository to DiamondsData and long amounts.
 */
using Brimvale.Features.Wallets;

namespace Brimvale.Features.Diamonds;

public sealed class DiamondsRepository(IDataHandler handler, DiamondsData data)
    : WalletRepository<DiamondsData, long>(handler, data);
