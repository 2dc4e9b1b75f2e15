using System.Collections;
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;
using Brimvale.Features.Battle.CardsUI;

namespace Brimvale.Features.Battle.Flow;

/// <summary>How the battle's states open their panels.</summary>
public static class BattlePanels
{
    /// <summary>A pause takes a moment to stop the battle. A panel that falls due meanwhile must wait, or it would cover it.</summary>
    public static bool IsPaused(this IPanelService panels) => panels.IsOpen<IPausePanel>();

    /// <summary>Opens a panel once no pause is in its way, and waits until it calls the action that its data was given.</summary>
    public static IEnumerator Show<TPanel>(this IPanelService panels, Func<Action, UIPanelData> createData)
    {
        while (panels.IsPaused()) yield return null;
        var isClosed = false;
        panels.Open<TPanel>(createData(() => isClosed = true));
        while (!isClosed) yield return null;
    }
}
