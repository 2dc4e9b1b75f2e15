using Brimvale.Common.Guild;
using Brimvale.Common.Units;
using Brimvale.UI.Units;

namespace Brimvale.UI.Guilds;

static class BossDisplays
{
    /// <summary>Shows the boss in one of his looks, unless he stands there already: news of the raid must not make him blink.</summary>
    public static void ShowBoss(this UIUnitDisplay display, IGuildBossRaidBalancingServiceItem boss, IDisplayableUnitDefinition look)
    {
        if (display.Drawing == look.GetDisplayUnitDrawing()) return;
        display.DisplayUnitAsync(look).LogFailure();
        display.ScaleUnit(boss.GetUIScale());
        display.MoveUnit(boss.GetUIOffset());
    }
}
