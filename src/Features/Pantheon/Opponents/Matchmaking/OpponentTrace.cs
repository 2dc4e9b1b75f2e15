namespace Brimvale.Features.Pantheon.Opponents;

/// <summary>Tells designers how an opponent was chosen, if they ask for it. The lines are errors so that no log leaves them out.</summary>
public sealed class OpponentTrace(PantheonBotSnapshotConfig config, ILog log)
{
    public bool IsOn => config.DebugLogsEnabled;

    public void Write(string line)
    {
        if (IsOn) log.Error(line);
    }
}
