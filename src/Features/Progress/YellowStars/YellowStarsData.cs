/*
 * Gives the yellow stars wallet its own data type, counted in whole numbers.
 */
using Brimvale.Features.Wallets;

namespace Brimvale.Features.YellowStars;

public sealed class YellowStarsData : WalletData<int>;
