using Brimvale.Common.PanelService;
using Brimvale.Common.Purchases;

namespace Brimvale.UI.Purchases;

/// <summary>Covers one wait with the spinner, which goes as soon as it has been shown and the wait is over, in either order.</summary>
public sealed class WaitingSpinner : IIAPLoadPanelDelegate
{
    const float UnfeltSeconds = 0.2f;

    Action? _close;
    bool _shouldClose;

    public static WaitingSpinner Open(IPanelService panels)
    {
        var spinner = new WaitingSpinner();
        panels.Open<IIAPLoaderPanel>(new IAPLoaderPanelData(spinner));
        return spinner;
    }

    /// <summary>
    /// Awaits the answer, and covers the screen as soon as the wait can be felt. What the player presses before that waits too, or it could
    /// lead away from what the answer is for.
    /// </summary>
    public static async Task<T> Cover<T>(Task<T> answer, IPanelService panels, World world)
    {
        world.Interface.IsHeld = !answer.IsCompleted;
        await Task.WhenAny(answer, world.Scheduler.RealDelay(UnfeltSeconds));
        world.Interface.IsHeld = false;
        if (answer.IsCompleted) return await answer;
        var spinner = Open(panels);
        try
        {
            return await answer;
        }
        finally
        {
            spinner.Close();
        }
    }

    public void OnPanelShown(Action closeAction)
    {
        _close = closeAction;
        if (_shouldClose) Close();
    }

    public void Close()
    {
        _shouldClose = true;
        _close?.Invoke();
        _close = null;
    }
}
