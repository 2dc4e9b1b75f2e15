/*
 * Guild token balance data, held as a long.
 */
using Brimvale.Features.Wallets;

namespace Brimvale.Features.GuildTokens;

public sealed class GuildTokensData : WalletData<long>;
