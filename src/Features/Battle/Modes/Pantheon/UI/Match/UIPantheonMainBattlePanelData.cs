using Brimvale.Core.PanelService;

namespace Brimvale.Features.Battle.Pantheon;

public sealed class UIPantheonMainBattlePanelData(IPantheonBattleLevelBehaviour pantheonBattleLevelBehaviour) : UIPanelData
{
    public IPantheonBattleLevelBehaviour PantheonBattleLevelBehaviour => pantheonBattleLevelBehaviour;
}
