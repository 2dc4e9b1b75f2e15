/*
 * Shows the sound settings during a battle, refreshed whenever the panel opens.
 */
using Brimvale.Common.Settings;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Settings;

public sealed class BattleSettingsPanel : UIPanel, IBattleSettingsPanel
{
    UISoundSettings _soundSettings;

    public override void OnShowStart() => _soundSettings.Refresh();
}
