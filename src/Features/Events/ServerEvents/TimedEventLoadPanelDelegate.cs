using Brimvale.Common.PanelService;
using Brimvale.Common.Purchases;

namespace Brimvale.Features.Events.ServerEvents;

/// <summary>Keeps the spinner up while the server answers, for ten seconds at most.</summary>
public sealed class TimedEventLoadPanelDelegate : IIAPLoadPanelDelegate
{
    public const float TIMEOUT_SECONDS = 10;

    Action? _closeAction;
    bool _done;

    /// <summary>
    /// Answers what the call does, also when that comes after the time is up: a prize that was granted late must still be shown.
    /// </summary>
    public static async Task<T> Wait<T>(Task<T> call, IPanelService panels, Scheduler scheduler, Action onTimeout)
    {
        if (call.IsCompleted) return await call;
        var spinner = new TimedEventLoadPanelDelegate();
        panels.Open<IIAPLoaderPanel>(new IAPLoaderPanelData(spinner));
        var deadline = scheduler.RealDelay(TIMEOUT_SECONDS);
        await scheduler.Until(() => call.IsCompleted || deadline.IsCompleted);
        spinner.OnDone();
        if (!call.IsCompleted) onTimeout();
        return await call;
    }

    public void OnPanelShown(Action closeAction)
    {
        _closeAction = closeAction;
        if (_done) closeAction();
    }

    void OnDone()
    {
        _done = true;
        _closeAction?.Invoke();
    }
}
