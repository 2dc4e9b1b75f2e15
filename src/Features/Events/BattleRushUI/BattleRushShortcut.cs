using Brimvale.Common.BattleRush;

namespace Brimvale.UI.Events.BattleRush;

/// <summary>Once the ladder is climbed, only the calendar tells of a prize that was left lying.</summary>
public sealed class BattleRushShortcut : UILiveEventShortcut
{
    protected override bool IsWaiting => base.IsWaiting && Event is IBattleRushService rush && !rush.IsCompleted();
}
