using Brimvale.Common.ProgressionLog;

namespace Brimvale.Features.ProgressionLog;

public sealed class CustomLogService(ILog gameLog) : ICustomLogService
{
    /// <summary>Only the start of a battle clears the lines, and the hub adds some too.</summary>
    const int MostLines = 500;

    readonly Queue<string> _lines = [];

    public void ShowCustomLog() => gameLog.Info(string.Concat(_lines));
    public void ClearCustomLog() => _lines.Clear();

    public void AddCustomLog(string log)
    {
        _lines.Enqueue(log + "\n");
        if (_lines.Count > MostLines) _lines.Dequeue();
    }
}
