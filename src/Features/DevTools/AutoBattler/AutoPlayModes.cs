/*
 * Chooses, after each battle, between another battle and the next command of the script.
 * AutoBattlerService calls StartLevel when a mode begins and OnLevelEnd whenever a battle is over.
 * A mode must at some point call ExecuteNextCommand, or the commands behind it are never reached.
 */
namespace Brimvale.Features.AutoBattler;

/// <summary>Decides what follows each battle until the script may go on.</summary>
public interface IAutoPlayMode
{
    void StartLevel(AutoBattlerService service);
    void OnLevelEnd(AutoBattlerService service, bool isWin);
}

/// <summary>The same chapter again and again.</summary>
public sealed class AutoPlayBatchMode(int iterations, ILog log) : IAutoPlayMode
{
    int _iterations = iterations;

    public void StartLevel(AutoBattlerService service) => service.StartBattle();

    public void OnLevelEnd(AutoBattlerService service, bool isWin)
    {
        // Wins and defeats count alike. With 3 iterations the count goes 2, 1, 0 over three
        // battles; 0 or less still plays one, as StartLevel does not look at it.
        _iterations--;
        if (_iterations < 1)
        {
            log.Info("AutoPlayBatchMode: All iterations completed.");
            service.ExecuteNextCommand();
            return;
        }
        log.Info($"AutoPlayBatchMode: Remaining iterations: {_iterations}");
        service.StartBattle();
    }
}

/// <summary>One chapter after the other, until one is lost.</summary>
public sealed class AutoPlayFromStartMode(ILog log) : IAutoPlayMode
{
    /// <summary>
    /// Moves only on a win, so after a defeat it still names the chapter that was lost.
    /// </summary>
    int _chapterIndex = 2;

    public void StartLevel(AutoBattlerService service)
    {
        service.SelectChapter(_chapterIndex);
        service.StartBattle();
    }

    public void OnLevelEnd(AutoBattlerService service, bool isWin)
    {
        if (isWin)
        {
            _chapterIndex++;
            StartLevel(service);
            log.Info($"AutoPlayFromStartMode: Next chapter {_chapterIndex} started.");
            return;
        }
        log.Info($"AutoPlayFromStartMode: Stopped at chapter {_chapterIndex} due to defeat.");
        service.ExecuteNextCommand();
    }
}
