using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Players;

public interface IUIPlayerScoutPanel : IUIPanel;

public sealed class UIPlayerScoutPanelData(IUserInfo userInfo) : UIPanelData
{
    public IUserInfo UserInfo { get; } = userInfo;
}
