/*
 * Adds one thing: the optional close callback, run once hidden.
 */
using Brimvale.UI.Panels;

namespace Brimvale.UI.Battle.Results;

public sealed class DemoWinPanel : UIPanel<DemoWinPanelData>, IDemoWinPanel
{
    protected override void OnHideEnd() => _panelData.OnPanelClose?.Invoke();
}
