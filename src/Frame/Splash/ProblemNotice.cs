using Brimvale.Engine.Injection;

namespace Brimvale.Core.SplashScreen;

/// <summary>Tells the player, over everything, what keeps the game from going on. It needs no scene and no panel service.</summary>
public sealed class ProblemNotice(IInstantiator instantiator, ContentCatalog content, ILog log) : IInitializable, ITickable, IDisposable
{
    const int LongestCause = 300;

    ProblemNoticeView? _view;
    volatile string? _firstBrokenFile;
    bool _hasToldOfBrokenFile;
    bool _cannotSave;
    bool _isOfSaving;

    public bool IsShown => _view is { Object.IsDoomed: false };

    public void Initialize() => log.Written += OnLogged;

    public void Dispose() => log.Written -= OnLogged;

    // Elsewhere a broken file is only logged, and leaves a hole of any size in the screen. The player hears of the first one.
    public void Tick()
    {
        if (_firstBrokenFile is not { } cause || _hasToldOfBrokenFile || IsShown) return;
        _hasToldOfBrokenFile = true;
        Show("problem.brokenFile", cause, goOn: () => { });
    }

    /// <summary>In place of <c>LogFailure</c>, for a loading whose failure would leave the player waiting for ever.</summary>
    public void Watch(Task loading, string intro = "") => AwaitOrShow(loading, intro).LogFailure();

    /// <summary>Logs a failure of the loading and shows its cause; all that the player can do then is to quit.</summary>
    public void ShowFailure(Exception failure, string intro = "")
    {
        var cause = CauseOf(failure);
        log.Error(intro + (cause is ContentException ? cause.Message : failure.ToString()));
        Show("problem.failed", cause.Message);
    }

    /// <param name="detail">Words for whoever mends it, such as a path; they are not translated.</param>
    /// <param name="goOn">With it the player may play all the same.</param>
    /// <param name="goOnKey">What the button for that says.</param>
    public void Show(string textKey, string detail, Action? goOn = null, string goOnKey = "problem.goOn")
    {
        if (!IsShown) _view = instantiator.Instantiate<ProblemNoticeView>(content.Template("problem-notice"));
        _view!.Show(textKey, detail.Length > LongestCause ? $"{detail[..LongestCause]}..." : detail, goOn, goOnKey);
        _isOfSaving = false;
    }

    /// <summary>Completes when the player presses the button of that name.</summary>
    public Task Ask(string textKey, string buttonKey)
    {
        var pressed = new TaskCompletionSource();
        Show(textKey, "", pressed.SetResult, buttonKey);
        return pressed.Task;
    }

    /// <summary>Tells the player once when nothing can be saved, and once when that is over; not while another notice is open.</summary>
    /// <param name="problem">What the disk says, or null after a save that has arrived.</param>
    public void ShowSaving(string? problem, Action? goOn = null)
    {
        if (_cannotSave == (problem != null) || (IsShown && !_isOfSaving)) return;
        _cannotSave = problem != null;
        Show(_cannotSave ? "problem.cannotSave" : "problem.savesAgain", problem ?? "", goOn ?? (() => { }));
        _view!.IsSolved = !_cannotSave;
        _isOfSaving = true;
    }

    void OnLogged(ELogLevel level, string message)
    {
        if (level == ELogLevel.Error) _firstBrokenFile ??= ContentException.FindIn(message);
    }

    async Task AwaitOrShow(Task loading, string intro)
    {
        try
        {
            await loading;
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            ShowFailure(failure, intro);
        }
    }

    static Exception CauseOf(Exception failure) => failure is ContentException || failure.InnerException is null
        ? failure
        : CauseOf(failure.InnerException);
}
