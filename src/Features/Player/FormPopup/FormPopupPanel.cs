/*
 * Fills the popup from its panel data and opens the link on a click. Address decides for both: the
 * host is shown and the button leads somewhere only if the link is an absolute https address.
 */
using Brimvale.Common.Popups;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.FormPopup;

/// <summary>The invitation to a form. It says where it leads, and adds nothing about the player to the address.</summary>
public sealed class FormPopupPanel : UIPanel<FormPopupPanelData>, IFormPopupPanel
{
    UIWindow TitlePanel;
    Text TextBody;
    UIButton TextButton;
    Text _hostText;

    Uri? Address => Uri.TryCreate(_panelData.UrlLink, UriKind.Absolute, out var address) && address.Scheme == Uri.UriSchemeHttps
        ? address
        : null;

    public override void OnShowStart()
    {
        var form = _panelData.FormPreconfigured;
        TitlePanel.Title = form.TextTitlePopupConfig.Key;
        TextBody.Key = form.TextBodyPopupConfig.Key;
        TextButton.Text = form.TextButtonPopupConfig.Key;
        // IdnHost gives an international name in its ASCII form, so letters that merely look like
        // others become visible.
        if (Address is { } address) _hostText.SetKey("form.opens", address.IdnHost);
    }

    void BUTTON_OnClickURL()
    {
        // The panel closes only when the device reports that the address was opened; otherwise it
        // stays for another try.
        if (string.IsNullOrWhiteSpace(_panelData.UrlLink)) World.Log.Warning("BUTTON_OnClickURL: URL is null or empty.");
        else if (Address is not { } address) World.Log.Warning($"BUTTON_OnClickURL: Malformed URL → {_panelData.UrlLink}");
        else if (World.Device.OpenAddress(address.AbsoluteUri)) Close();
    }
}
