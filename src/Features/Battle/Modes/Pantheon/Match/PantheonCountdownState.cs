using Brimvale.Common.PanelService;
using Brimvale.Common.Pantheon;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>Introduces the two sides, and counts down to the first fight.</summary>
public sealed class PantheonCountdownState(IPantheonBattleLevelBehaviour battle, IPanelService panels) : PantheonMatchState(battle)
{
    public override void OnEnter()
    {
        if (panels.CanOpen<IUIPantheonMatchmakingCountdownPanel>())
            panels.Open<IUIPantheonMatchmakingCountdownPanel>(new UIPantheonMatchmakingCountdownPanelData { OnCountdownFinished = Exit });
        else Exit();
    }
}
