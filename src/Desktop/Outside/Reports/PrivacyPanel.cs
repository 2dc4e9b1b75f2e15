/*
 * Shows the player where the data is kept and lets the choices about it be changed. OnShowStart
 * fills the panel from the consent, the play log and the hosts; after that the toggles write
 * straight to the consent, with no separate save step. ShowSize is the shared refresh, run on
 * opening and after whatever may change the log.
 */
using Brimvale.Core.PanelService;
using Brimvale.Engine;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;
using Zarnok;

namespace Brimvale.Desktop.Outside;

public interface IPrivacyPanel;

public sealed record PrivacyPanelData(Action? OnClosed) : UIPanelData;

/// <summary>Says where the player's data is, and switches what is kept and told.</summary>
public sealed class PrivacyPanel : UIPanel<PrivacyPanelData>, IPrivacyPanel
{
    Text _whereText;
    SceneObject _telling;
    Toggle _tellToggle;
    Toggle _logToggle;
    Text _sizeText;
    UIButton _eraseButton;
    Transform _book;

    LocalConsent _consent;
    PlayLog _playLog;
    PublisherHosts _hosts;
    PublisherFiles _files;

    void Construct(LocalConsent consent, PlayLog playLog, PublisherHosts hosts, PublisherFiles files) =>
        (_consent, _playLog, _hosts, _files) = (consent, playLog, hosts, files);

    public override void OnShowStart()
    {
        if (_hosts is { IsSomebodyElses: true, Address: { } server }) _whereText.SetKey("privacy.server", Text.Escape(server.Host));
        else _whereText.SetKey("privacy.here");
        _telling.SetActive(_hosts.IsSomebodyElses);
        _tellToggle.SetQuietly(_consent.TellsServer);
        _logToggle.SetQuietly(_consent.KeepsPlayLog);
        ShowSize();
    }

    /// <summary>
    /// Tells the opener at the end of hiding, not when the hiding starts.
    /// </summary>
    protected override void OnHideEnd() => _panelData?.OnClosed?.Invoke();

    void TOGGLE_TellServer(bool isOn) => _consent.TellsServer = isOn;

    void TOGGLE_PlayLog(bool isOn)
    {
        _consent.KeepsPlayLog = isOn;
        ShowSize();
    }

    void BUTTON_Erase()
    {
        _playLog.Erase();
        _book.JPunch();
        ShowSize();
    }

    void ShowSize()
    {
        var bytes = _playLog.Size();
        _eraseButton.Interactable = bytes > 0;
        // Rounds up to whole thousands, so a log of 1 byte shows as 1 rather than 0, and 1001
        // bytes show as 2.
        if (bytes > 0) _sizeText.SetKey("privacy.log.size", (bytes + 999) / 1000, Folder());
        else _sizeText.SetKey("privacy.erased");
    }

    // Without the home folder, whose name is often the player's own: this screen may be streamed or sent to us as a picture.
    string Folder()
    {
        var folder = _files.Folder ?? "…";
        // The separator keeps a home of /home/a from matching the folder /home/ab/log. An empty
        // profile path leaves one character, which the length test below turns away.
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile) + Path.DirectorySeparatorChar;
        return home.Length > 2 && folder.StartsWith(home, StringComparison.Ordinal) ? Path.Combine("~", folder[home.Length..]) : folder;
    }
}
