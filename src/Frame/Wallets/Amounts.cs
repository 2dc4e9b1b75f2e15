using System.Numerics;

namespace Brimvale.Features.Wallets;

/// <summary>The checks and sums that all wallets share.</summary>
public static class Amounts
{
    const string Refusal = "Amount must be greater than 0";

    public static T NotNegative<T>(T amount) where T : INumber<T> => T.IsNegative(amount) ? throw new ArgumentException(Refusal) : amount;

    public static T Positive<T>(T amount) where T : INumber<T> => amount > T.Zero ? amount : throw new ArgumentException(Refusal);

    /// <summary>A sum that stops at the ends of its type, where wrapping around would empty a full wallet.</summary>
    public static T Sum<T>(T left, T right) where T : INumber<T> =>
        T.CreateSaturating(BigInteger.CreateChecked(left) + BigInteger.CreateChecked(right));
}
