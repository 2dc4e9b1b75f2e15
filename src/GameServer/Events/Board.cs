namespace Brimvale.GameServer;

/// <summary>What one player is shown of a board. Places count from 1, without ties.</summary>
/// <param name="own">The player's, if it is on the board.</param>
/// <param name="row">Makes a row of an entry and its place.</param>
sealed class Board<TRow>(IRanking<EventEntry> ranking, EventEntry? own, Func<EventEntry, int, TRow> row)
{
    const int MostTop = 50, MostNeighbours = 10;

    /// <summary>0 when the player is not on it.</summary>
    public int OwnPlace { get; } = own == null ? 0 : ranking.CountBefore(own) + 1;

    public List<TRow> Top(int wanted = MostTop) => Rows(1, ranking.From(1, Math.Clamp(wanted, 0, MostTop)));

    public List<TRow> Ahead(int wanted)
    {
        var ahead = own == null ? [] : ranking.Before(own, Math.Clamp(wanted, 0, MostNeighbours));
        return Rows(OwnPlace - ahead.Count, ahead);
    }

    public List<TRow> Behind(int wanted) =>
        Rows(OwnPlace + 1, own == null ? [] : ranking.After(own, Math.Clamp(wanted, 0, MostNeighbours)));

    List<TRow> Rows(int first, List<EventEntry> entries) => [.. entries.Select((entry, index) => row(entry, first + index))];
}
