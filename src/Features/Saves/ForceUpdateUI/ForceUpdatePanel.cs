/*
 * Names the running and the required version and offers a single button, chosen in OnShowStart by
 * whether the panel's data has a store address.
 */
using Brimvale.Common.GameVersion;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.ForceUpdate;

/// <summary>Offers no way into the game: only to the new version's page, or out.</summary>
public sealed class ForceUpdatePanel : UIPanel<ForceUpdatePanelData>, IForceUpdatePanel
{
    Text _descriptionText;
    Button _updateButton;
    Button _quitButton;

    public override void OnShowStart()
    {
        _descriptionText.SetKey("forceUpdate.text", _panelData.CurrentVersion, _panelData.TargetVersion);
        var hasStore = !string.IsNullOrEmpty(_panelData.StoreAddress);
        // One of the two is always active, so a player without a store address can still leave.
        _updateButton.Object.SetActive(hasStore);
        _quitButton.Object.SetActive(!hasStore);
    }

    void BUTTON_OnClick()
    {
        // A failure is only logged and the panel isn't closed here, so the button can be pressed
        // again.
        if (!World.Device.OpenAddress(_panelData.StoreAddress)) World.Log.Error($"Could not open {_panelData.StoreAddress}.");
    }

    void BUTTON_Quit() => World.Application.Quit();
}
