/*
 * Keeps the hero token balance as an int in the saved data.
 */
using Brimvale.Features.Wallets;

namespace Brimvale.Features.HeroTokens;

public sealed class HeroTokensData : WalletData<int>;
