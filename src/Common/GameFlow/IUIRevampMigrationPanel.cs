using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;

namespace Brimvale.Common.GameFlow;

public interface IUIRevampMigrationPanel : IUIPanel;

public sealed class UIRevampMigrationPanelData(Action? onHideEnd) : UIPanelData
{
    public Action? OnHideEnd { get; } = onHideEnd;
}
