using System.Globalization;

namespace Brimvale.Features.Battle.Board;

/// <summary>Two numbers written "2-4", or one that stands for both: columns from and to, or the least and the most of a value.</summary>
public readonly record struct Extent(float First, float Last)
{
    public float Middle => (First + Last) / 2;
    public float Count => Last - First + 1;

    public static Extent Parse(string text)
    {
        var numbers = Array.ConvertAll(text.Split('-'), number => float.Parse(number, CultureInfo.InvariantCulture));
        return numbers.Length <= 2 && numbers[0] <= numbers[^1]
            ? new Extent(numbers[0], numbers[^1])
            : throw new FormatException($"'{text}' is no range; write '3' or '2-4'");
    }
}
