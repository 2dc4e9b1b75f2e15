namespace Brimvale.Common.ProgressionLog;

/// <summary>For balancing: a saved text with a line for each result of a chapter and each change of the diamonds.</summary>
public interface IProgressionLogService
{
    void ResetTestLogProgressionString();
    string GetTestLogProgressionString();

    /// <summary>Chapter and wave count from 0. Like a loss, it is logged before the statistics hear of it.</summary>
    void LogChapterWin(int chapter, int wave);

    void LogChapterLose(int chapter, int wave);
}

/// <summary>Collects lines on how enemies are scaled, to be written to the log in one piece when something looks wrong.</summary>
public interface ICustomLogService
{
    void AddCustomLog(string log);
    void ShowCustomLog();
    void ClearCustomLog();
}
