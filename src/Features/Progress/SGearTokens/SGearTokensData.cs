/*
 * The saved S Gear Token balance, a whole number held by the base class.
 */
using Brimvale.Features.Wallets;

namespace Brimvale.Features.SGearTokens;

public sealed class SGearTokensData : WalletData<long>;
