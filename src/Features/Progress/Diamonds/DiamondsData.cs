/*
 * Diamond balance data, held as a long.
 */
using Brimvale.Features.Wallets;

namespace Brimvale.Features.Diamonds;

public sealed class DiamondsData : WalletData<long>;
