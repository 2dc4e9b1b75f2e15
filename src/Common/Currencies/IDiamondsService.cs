/*
 * Adds an event for spending to what a counted wallet offers.
 */
namespace Brimvale.Common.Currencies;

public interface IDiamondsService : ICountedWallet
{
    event Action<long>? OnDiamondsSpent;
}
