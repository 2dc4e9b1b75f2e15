using System.Numerics;

namespace Brimvale.Common.Cheats;

/// <summary>
/// A feature's own cheats, shown on the cheats screen of a development build. Bind one in the feature's installer; it is made only when
/// that screen opens. Labels are English and stand as they are.
/// </summary>
public interface ICheatPage
{
    /// <summary>One short word. Pages with the same title are shown as one.</summary>
    string Title { get; }

    /// <summary>Asked again after each cheat and twice a second, so that the values are the present ones. It must change nothing.</summary>
    IEnumerable<Cheat> GetCheats();
}

/// <summary>One row of a page of cheats.</summary>
public abstract record Cheat(string Label);

/// <summary>A line to read.</summary>
public sealed record CheatNote(string Label) : Cheat(Label);

public sealed record CheatButton(string Label, Action Run) : Cheat(Label);

public sealed record CheatSwitch(string Label, bool IsOn, Action<bool> Set) : Cheat(Label);

/// <summary>A whole number to type; anything else is ignored.</summary>
public sealed record CheatNumber(string Label, BigInteger Value, Action<BigInteger> Set) : Cheat(Label)
{
    /// <summary>A number that is brought into the range from <paramref name="least"/> to <paramref name="most"/>.</summary>
    public static CheatNumber Whole(string label, BigInteger value, Action<int> set, int least = 0, int most = int.MaxValue) =>
        new(label, value, typed => set((int)BigInteger.Clamp(typed, least, most)));

    /// <summary>A chapter's number; 0 or less changes nothing. The power of the billionth would never be worked out.</summary>
    public static CheatNumber Chapter(string label, int value, Action<int> set) => new(label, value, typed =>
    {
        if (typed > 0) set((int)BigInteger.Min(typed, 999));
    });
}

public sealed record CheatText(string Label, string Value, Action<string> Set) : Cheat(Label);

/// <summary>One button for each option; <paramref name="Chosen"/> marks one of them.</summary>
public sealed record CheatChoice(string Label, IReadOnlyList<string> Options, Action<int> Choose, int Chosen = -1) : Cheat(Label);
