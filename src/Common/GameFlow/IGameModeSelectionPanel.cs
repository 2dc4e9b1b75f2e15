using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.GameFlow;

public interface IGameModeSelectionPanel : IUIPanel;

public sealed class UIGameModeSelectionPanelData(Action onDemoModeSelected, Action onDefaultModeSelected) : UIPanelData
{
    public Action OnDemoModeSelected { get; } = onDemoModeSelected;
    public Action OnDefaultModeSelected { get; } = onDefaultModeSelected;
}
