using Brimvale.Common.BattleRush;
using Brimvale.Common.LiveEvents;

namespace Brimvale.UI.Events.BattleRush;

/// <summary>Nobody joins by hand, so its button only shows, greyed, before the season starts.</summary>
public sealed class UIBattleRushRulesPanel : UILiveEventRulesPanel, IBattleRushRulesPanel
{
    IBattleRushService _rush;

    protected override ILiveEvent Event => _rush;

    void Construct(IBattleRushService rush) => _rush = rush;

    protected override void Join() => _rush.JoinEvent();
}
