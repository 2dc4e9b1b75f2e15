using Brimvale.Common.PanelService;
using Brimvale.Features.Battle.CardsUI;

namespace Brimvale.Features.Battle.Flow;

public static class PauseCheck
{
    /// <summary>A pause takes a moment to stop the battle. A panel that falls due meanwhile must wait, or it would cover it.</summary>
    public static bool IsPaused(this IPanelService panels) => panels.IsOpen<IPausePanel>();
}
