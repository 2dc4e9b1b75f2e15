using Brimvale.Common.GameFlow;
using Brimvale.UI.Panels;

namespace Brimvale.Launcher.GameFlow;

/// <summary>The choice between the game and its demonstration, for a flow that asks.</summary>
public sealed class UIGameModeSelectionPanel : UIPanel<UIGameModeSelectionPanelData>, IGameModeSelectionPanel
{
    bool _hasChosen;

    void BUTTON_Demo() => Choose(_panelData.OnDemoModeSelected);

    void BUTTON_Default() => Choose(_panelData.OnDefaultModeSelected);

    void Choose(Action mode)
    {
        if (_hasChosen) return;
        _hasChosen = true;
        mode();
        Close();
    }
}
