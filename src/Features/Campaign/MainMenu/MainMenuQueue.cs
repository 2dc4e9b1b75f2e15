using Brimvale.Common.GameFlow;
using Brimvale.Common.MainMenu;
using Brimvale.Common.Tutorial;

namespace Brimvale.UI.MainMenu;

/// <summary>Plays one of the hub's queues at a time. It goes on while a screen that it opened hides the hub.</summary>
public sealed class MainMenuQueue(MainMenuSequences sequences, ITutorialService tutorial) : IMainMenuVisit, IDisposable
{
    CancellationTokenSource _visit = new();
    Routine? _playing;
    bool _hasBeenHome;

    public EMainMenuPanels? Tab { get; private set; }

    /// <summary>Going to another tab drops what was still to come on the one before, so that nothing opens over the new one.</summary>
    public async Task OnTabOpened(EMainMenuPanels tab)
    {
        if (tab == Tab && _playing is { IsDone: false }) return;
        // A player who comes back on another tab is asked about a paused battle when he first goes home.
        var isReturn = !_hasBeenHome;
        _hasBeenHome |= tab == EMainMenuPanels.Fight;
        Tab = tab;
        _visit.Cancel();
        var visit = _visit = new CancellationTokenSource();

        if (_playing != null) await _playing;
        if (!visit.IsCancellationRequested) _playing = tutorial.RunSequence(sequences.For(tab, isReturn), visit.Token);
    }

    public void Dispose()
    {
        _visit.Cancel();
        _playing?.Stop();
    }
}
