/*
 * Pins down the arithmetic, comparison, rounding, parsing and conversion of BigFloat, a number
 * kept as a mantissa m and a power of ten n. Cases are written as text and go through N, so nearly
 * all of them rely on parsing too. Results that must be exact are checked by AssertExactly, others
 * with a stated tolerance. The last test makes sure that everyday sums create no garbage.
 */
using System.Numerics;

namespace Brimvale.Common.Tests;

public sealed class BigFloatTests
{
    static BigFloat N(string text) => BigFloat.Parse(text);

    /// <summary>
    /// CompareTo treats nearly equal numbers as equal and would hide small errors, so mantissa and
    /// exponent are compared themselves.
    /// </summary>
    static void AssertExactly(string expected, BigFloat actual) => Assert.Equal((N(expected).m, N(expected).n), (actual.m, actual.n));

    /// <summary>
    /// An addend too small to show is lost, as in 1e30 + 1, unless the other side is 0. A remainder
    /// takes the sign of the left number. Exponents of five thousand million do not fit an int, yet
    /// neighbouring ones must still line up: 1e5000000000 and 5e4999999999 make 1.5e5000000000.
    /// </summary>
    [Theory]
    [InlineData("100", '-', "99", "1")]
    [InlineData("0.1", '+', "0.2", "0.3")]
    [InlineData("9999999", '+', "1", "1e7")]
    [InlineData("1e30", '+', "1", "1e30")]
    [InlineData("0", '+', "1e-30", "1e-30")]
    [InlineData("-2.5", '+', "2.5", "0")]
    [InlineData("3", '-', "1000", "-997")]
    [InlineData("1.5e300", '*', "-2e300", "-3e600")]
    [InlineData("0", '*', "5e99", "0")]
    [InlineData("1", '/', "8", "0.125")]
    [InlineData("53", '%', "10", "3")]
    [InlineData("-7", '%', "2", "-1")]
    [InlineData("6", '%', "3", "0")]
    [InlineData("2e999999999", '*', "5e999999999", "1e1999999999")]
    [InlineData("1e5000000000", '+', "5e4999999999", "1.5e5000000000")]
    [InlineData("6e5000000000", '/', "3e4999999999", "20")]
    [InlineData("1e-5000000000", '+', "1", "1")]
    public void Calculates(string left, char operation, string right, string expected) => AssertExactly(expected, operation switch
    {
        '+' => N(left) + N(right),
        '-' => N(left) - N(right),
        '*' => N(left) * N(right),
        '/' => N(left) / N(right),
        _ => N(left) % N(right),
    });

    /// <summary>
    /// The tolerance grows with the numbers: half a unit in a million is equal, a whole unit is
    /// not. Close to 0 it is a fixed small amount, so 1e-9 equals 0 and 0.001 does not.
    /// </summary>
    [Theory]
    [InlineData("1000000", "1000000.5", 0)]
    [InlineData("1000000", "1000001", -1)]
    [InlineData("1", "1.00001", -1)]
    [InlineData("10000000000", "10000001000", 0)]
    [InlineData("10000001000", "10000000000", 0)]
    [InlineData("-5", "-500", 1)]
    [InlineData("-500", "5", -1)]
    [InlineData("0", "0.001", -1)]
    [InlineData("0", "1e-9", 0)]
    [InlineData("0", "-1e5000000000", 1)]
    [InlineData("1e5000000000", "9e4999999999", 1)]
    public void ComparesWithinAMillionth(string left, string right, int expected) => Assert.Equal(expected, N(left).CompareTo(N(right)));

    /// <summary>
    /// Halves go to the even neighbour: 2.5 gives 2 and -2.5 gives -2. Large numbers are cut, not
    /// rounded, to six digits, which turns 1.2345678e15 into 1234560000000000 all three ways.
    /// </summary>
    [Theory]
    [InlineData("2.5", 2, 2, 3)]
    [InlineData("-2.5", -2, -3, -2)]
    [InlineData("2.6", 3, 2, 3)]
    [InlineData("-1.6", -2, -2, -1)]
    [InlineData("53", 53, 53, 53)]
    [InlineData("0", 0, 0, 0)]
    [InlineData("1.2345678e15", 1234560000000000, 1234560000000000, 1234560000000000)]
    public void Rounds(string text, long nearest, long floor, long ceiling) =>
        Assert.Equal([nearest, floor, ceiling], [BigFloat.RoundToInt(N(text)), BigFloat.FloorToInt(N(text)), BigFloat.CeilToInt(N(text))]);

    /// <summary>
    /// Commas between digits, outer spaces and a capital E are accepted. The tolerance is relative,
    /// so it suits 1e42 as well as 0.25.
    /// </summary>
    [Theory]
    [InlineData("1,234", 1234)]
    [InlineData(" 12 ", 12)]
    [InlineData("2E3", 2000)]
    [InlineData("-0.25", -0.25)]
    [InlineData("15e-1", 1.5)]
    [InlineData("1000000000000000000000000000000000000000000", 1e42)]
    public void Parses(string text, double expected) => Assert.Equal(expected, (double)N(text), Math.Abs(expected) * 1e-12);

    /// <summary>
    /// TryParse has to answer false here and not throw, even for null.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("abc")]
    [InlineData("1e")]
    [InlineData("1.2.3")]
    [InlineData("NaNe5")]
    public void RefusesWhatIsNoNumber(string? text) => Assert.False(BigFloat.TryParse(text, out _));

    [Fact]
    public void CountsEveryWholeNumberExactly()
    {
        var counter = BigFloat.Zero;
        // Adds 7 about 1.4 million times, so a rounding error would build up and show. The first
        // step is 1 because the counter starts at 0. The plain if keeps the message from being
        // built on each round.
        for (var expected = 1; expected < 10_000_000; expected += 7)
        {
            counter += expected == 1 ? 1 : 7;
            if ((int)counter != expected) Assert.Fail($"{expected} became {(int)counter}");
        }
    }

    [Fact]
    public void RaisesToPowers()
    {
        AssertExactly("1000", BigFloat.Pow(10, 3));
        AssertExactly("0.125", (BigFloat)2 ^ -3);
        AssertExactly("1", BigFloat.Pow(7, -1L));
        Assert.Equal(Math.Pow(2, 40), (double)BigFloat.Pow(2, 40), 1e6);
        // 10000 times the decimal logarithm of 2 is about 3010.29996: the whole part is the
        // exponent, and 10 to the power of the rest is 1.995063.
        Assert.Equal(3010, BigFloat.Pow(2, 10000).n);
        Assert.Equal(1.995063, BigFloat.Pow(2, 10000).m, 1e-4);
        Assert.Equal(10, (double)N("1024").Log(2), 1e-5);
    }

    [Fact]
    public void KeepsExponentsExactAtAThousandDigits()
    {
        var thousandDigits = BigInteger.Pow(10, 1000);
        AssertExactly("3e1000", thousandDigits * 3);
        Assert.Equal(thousandDigits * 3, (BigInteger)N("3e1000"));
        // Here the exponent itself has a thousand digits. Multiplying by 25 gives 2.5 times ten,
        // which raises it by exactly one.
        Assert.Equal(thousandDigits + 1, (BigFloat.Pow(10, thousandDigits) * 25).n);
    }

    [Fact]
    public void ConvertsOnlyWhatFits()
    {
        // Values at the very edge must convert and not overflow, though the last digits may be
        // lost.
        Assert.Equal(int.MaxValue, (int)N("2147483647.4"), 1e3);
        Assert.Equal(long.MaxValue, (long)(BigFloat)long.MaxValue, 1e14);
        Assert.Equal("value is greater than System.Int32.MaxValue.", Assert.Throws<OverflowException>(() => (int)N("3e9")).Message);
        Assert.Equal("value is less than System.float.MinValue.", Assert.Throws<OverflowException>(() => (float)N("-1e39")).Message);
        Assert.Throws<OverflowException>(() => (BigInteger)N("1e5000000000"));
        // Clamping returns the limit where a cast would throw, and a number too small for a float
        // becomes 0.
        Assert.Equal((float.MaxValue, 1f, 0f), (BigFloat.ClampToFloat(N("1e400")), BigFloat.Clamp01(N("1e400")), (float)N("1e-400")));
        Assert.Throws<FormatException>(() => new BigFloat(double.NaN));
        Assert.Throws<DivideByZeroException>(() => BigFloat.One % BigFloat.Zero);
    }

    [Fact]
    public void OrdinaryArithmeticAllocatesNothing()
    {
        static int Fight(BigFloat health) => (int)BigFloat.Max((health - 12.5f) * 3 / 7 + 1, 0);

        // One call before measuring lets the runtime compile the code and set up statics, whose
        // allocations would otherwise be counted.
        Fight(100);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 1000; i++) Fight(i);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
