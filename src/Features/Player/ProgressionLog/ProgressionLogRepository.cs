namespace Brimvale.Features.ProgressionLog;

public sealed class ProgressionLogRepository(IDataHandler handler, ProgressionLogData data)
    : DataRepository<ProgressionLogData>(handler, data)
{
    /// <summary>Some five hundred battles. The document goes to the server, which refuses one that is too large.</summary>
    public const int MostCharacters = 24_000;

    public string GetProgressionInfo() => _data.ProgressionInfo ?? "";

    public void ResetTestLogProgressionString() => Change(ref _data.ProgressionInfo, "");

    /// <summary>Appends the text; the oldest lines make room for it.</summary>
    public void AddProgressionInfo(string info)
    {
        var log = GetProgressionInfo() + info;
        if (log.Length > MostCharacters) log = log[(log.IndexOf('\n', log.Length - MostCharacters - 1) + 1)..];
        Change(ref _data.ProgressionInfo, log);
    }
}
