namespace Brimvale.GameServer;

/// <summary>
/// What is on its way over slow lines, within the server's memory. When that is full, whoever has most of it gives way: else a few
/// strangers who never read an answer would keep everybody from theirs.
/// </summary>
sealed class Lines(long mostBytes, long mostOfAPlayer, TimeSpan longest)
{
    // The oldest first
    readonly List<Line> _open = [];

    /// <param name="giveWay">Closes the line; never called after it has been disposed.</param>
    public IDisposable Open(string userId, long bytes, Action giveWay)
    {
        var line = new Line(this, userId, bytes, giveWay);
        lock (_open)
        {
            var own = OpenOf(userId);
            // One line may be as long as it must.
            if (own > 0 && own + bytes > mostOfAPlayer) throw Refusal.Busy();
            while (_open.Count > 0 && _open.Sum(other => other.Bytes) + bytes > mostBytes)
            {
                var most = _open.GroupBy(other => other.UserId).MaxBy(lines => lines.Sum(other => other.Bytes))!;
                if (most.Sum(other => other.Bytes) <= own + bytes) throw Refusal.Busy();
                GiveWay(most.First());
            }
            _open.Add(line);
        }
        line.EndAfter(longest);
        return line;
    }

    long OpenOf(string userId) => _open.Where(line => line.UserId == userId).Sum(line => line.Bytes);

    void GiveWay(Line line)
    {
        lock (_open)
        {
            if (_open.Remove(line)) line.GiveWay();
        }
    }

    void Close(Line line)
    {
        lock (_open) _open.Remove(line);
    }

    sealed class Line(Lines all, string userId, long bytes, Action giveWay) : IDisposable
    {
        Timer? _end;

        public string UserId => userId;
        public long Bytes => bytes;
        public Action GiveWay => giveWay;

        public void EndAfter(TimeSpan time) => _end = new Timer(_ => all.GiveWay(this), null, time, Timeout.InfiniteTimeSpan);

        public void Dispose()
        {
            all.Close(this);
            _end?.Dispose();
        }
    }
}
