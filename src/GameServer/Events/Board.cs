namespace Brimvale.GameServer;

/// <summary>What one player is shown of a board. Places count from 1, without ties.</summary>
/// <param name="row">Makes a row of an entry and its place.</param>
sealed class Board<TRow>(List<EventEntry> ranked, string userId, Func<EventEntry, int, TRow> row)
{
    const int MostTop = 50, MostNeighbours = 10;

    /// <summary>0 when the player is not on it.</summary>
    public int OwnPlace { get; } = ranked.FindIndex(entry => entry.UserId == userId) + 1;

    public List<TRow> Top(int wanted = MostTop) => Rows(1, Math.Clamp(wanted, 0, MostTop));
    public List<TRow> Ahead(int wanted) => OwnPlace == 0 ? [] : Rows(OwnPlace - Math.Clamp(wanted, 0, MostNeighbours), OwnPlace - 1);
    public List<TRow> Behind(int wanted) => OwnPlace == 0 ? [] : Rows(OwnPlace + 1, OwnPlace + Math.Clamp(wanted, 0, MostNeighbours));

    List<TRow> Rows(int first, int last)
    {
        List<TRow> rows = [];
        for (var place = Math.Max(1, first); place <= Math.Min(last, ranked.Count); place++) rows.Add(row(ranked[place - 1], place));
        return rows;
    }
}
