using System.Text;
using Brimvale.Common.ProgressionLog;

namespace Brimvale.Features.ProgressionLog;

public sealed class CustomLogService(ILog gameLog) : ICustomLogService
{
    readonly StringBuilder _lines = new();

    public void AddCustomLog(string log) => _lines.Append(log).Append('\n');
    public void ShowCustomLog() => gameLog.Info(_lines.ToString());
    public void ClearCustomLog() => _lines.Clear();
}
