using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.Mining;

public interface IMiningPanel : IUIPanel;

public interface IMiningRulesPanel : IUIPanel;

public sealed class UIMiningRulesPopupPanelData(Action? onHideEnd) : UIPanelData
{
    public Action? OnHideEnd { get; } = onHideEnd;
}

public interface IQuickMiningPopup : IUIPanel;

public sealed class UIQuickMiningPopupPanelData(Action<int> onQuickMiningApplied, Action? onHideStart) : UIPanelData
{
    public Action<int> OnQuickMiningApplied { get; } = onQuickMiningApplied;
    public Action? OnHideStart { get; } = onHideStart;
}
