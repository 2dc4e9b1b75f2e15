namespace Brimvale.UI.PlayerLevel;

public static class PowerText
{
    public static string Of(BigFloat power) => Of(power, power);

    /// <summary>The smaller the reference, the more decimals; a number that counts keeps one reference, so its width stays.</summary>
    public static string Of(BigFloat power, BigFloat reference) => reference < 100
        ? ((double)power).ToString(IsOfTheFirstStars(reference) ? "0.000" : reference < 10 ? "0.00" : "0.0")
        : NumberFormatter.Format(BigFloat.RoundToInt(power));

    /// <summary>A single star adds less than a hundredth at first: such a gain is shown with a third decimal.</summary>
    public static string Of(BigFloat power, BigFloat reference, BigFloat gain) => gain < 0.01f && reference < 10
        ? ((double)power).ToString("0.000")
        : Of(power, reference);

    /// <summary>Otherwise a newcomer's first card level would add to a power that stays at 1.00.</summary>
    static bool IsOfTheFirstStars(BigFloat power) => power >= 1 && power < 1.1f;
}
