namespace BackendHttp;

/// <summary>Why others can't be shown a name.</summary>
public enum NameFault { None, TooShort, TooLong, Rude, Unchosen }

/// <summary>What players may call themselves and their guilds. The game asks before it sends a name, the server when one comes.</summary>
public static class PublicNames
{
    /// <summary>What saves and profiles call a player who has chosen no name.</summary>
    public const string Unchosen = "Player";

    public const int ShortestOfPlayer = 3, LongestOfPlayer = 16;

    /// <param name="name">Cleaned by <see cref="ShownWords.Clean"/>.</param>
    /// <returns>The first fault, in the order of the enumeration.</returns>
    public static NameFault FaultOf(string name, int shortest, int longest, Func<string, bool> isRude) =>
        name.Length < Math.Max(1, shortest) ? NameFault.TooShort
        : name.Length > longest ? NameFault.TooLong
        : isRude(name) ? NameFault.Rude
        : NameFault.None;

    /// <inheritdoc cref="FaultOf"/>
    public static NameFault FaultOfPlayer(
        string name, Func<string, bool> isRude, int shortest = ShortestOfPlayer, int longest = LongestOfPlayer) =>
        FaultOf(name, shortest, longest, isRude) is not NameFault.None and var fault ? fault
        : name.Equals(Unchosen, StringComparison.OrdinalIgnoreCase) ? NameFault.Unchosen
        : NameFault.None;
}
