/*
 * Shows the wave reached out of the chapter's waves, and runs the optional close callback once the
 * panel is hidden.
 */
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Battle.Results;

public sealed class DemoLosePanel : UIPanel<DemoLosePanelData>, IDemoLosePanel
{
    Text _wavesCountText;

    public override void OnShowStart() => _wavesCountText.SetKey("result.lose.wave", _panelData.Wave, _panelData.WavesOnChapter);

    protected override void OnHideEnd() => _panelData.OnPanelClose?.Invoke();
}
