using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.PlayerLevel;

public interface IUIPlayerLevelUpPanel : IUIPanel;

public sealed class UIPlayerLevelUpPanelData(int level, Action? onClose) : UIPanelData
{
    public int Level { get; } = level;
    public Action? OnClose { get; } = onClose;
}

public interface IUIBlueStarsGainPanel : IUIPanel;

public interface IUIFeatureUnlockPanel : IUIPanel;

public interface IUIPlayerPowerPanel : IUIPanel;

public interface IUIPlayerPowerStatsPanel : IUIPanel;
