namespace Brimvale.Common.Currencies;

/// <summary>The player's tokens for S-grade gear.</summary>
public interface ISGearTokensService
{
    event Action? OnAmountChanged;

    long Amount { get; }
}
