/*
 * Ties the generic wallet repository to CoinsData and BigInteger amounts.
 */
using System.Numerics;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.Coins;

public sealed class CoinsRepository(IDataHandler handler, CoinsData data)
    : WalletRepository<CoinsData, BigInteger>(handler, data);
