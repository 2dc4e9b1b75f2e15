/*
 * Coin balance data, held as a BigInteger and so not limited to long.
 */
using System.Numerics;
using Brimvale.Features.Wallets;

namespace Brimvale.Features.Coins;

public sealed class CoinsData : WalletData<BigInteger>;
