using System.Globalization;
using Brimvale.Features.Saves;

namespace Brimvale.Saves.Tests;

/// <summary>Saves numbered sets of documents into a folder, from a number on; puts out each number once its save has returned.</summary>
public static class EndlessSaver
{
    /// <summary>Saved together, like a price and its goods.</summary>
    public static readonly string[] Keys = ["CoinsData", "CardsData", "HeroesData"];

    /// <summary>Long enough to be caught half written, and of changing length, so that remains of an older one show.</summary>
    public static string Document(int number) => $"{number}:{new string((char)('a' + number % 26), 20_000 + number % 7 * 30_000)}";

    static void Main(string[] args)
    {
        var files = new SaveFiles(args[0], _ => { });
        using var output = Console.OpenStandardOutput();
        var first = int.Parse(args[1], CultureInfo.InvariantCulture);
        // The limit only ends a saver whose test has died.
        for (var number = first; number < first + 10_000; number++)
        {
            files.Write([.. Keys.Select(key => KeyValuePair.Create(key, Document(number)))]);
            output.Write(BitConverter.GetBytes(number));
        }
    }
}
