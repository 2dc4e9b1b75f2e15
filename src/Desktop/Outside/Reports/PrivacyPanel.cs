using Brimvale.Core.PanelService;
using Brimvale.Engine;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;
using Zarnok;

namespace Brimvale.Desktop.Outside;

public interface IPrivacyPanel;

public sealed class PrivacyPanelData(Action? onClosed) : UIPanelData
{
    public Action? OnClosed => onClosed;
}

/// <summary>Says where the player's data is, switches the play log and erases it.</summary>
public sealed class PrivacyPanel : UIPanel<PrivacyPanelData>, IPrivacyPanel
{
    Text _whereText;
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
        if (_hosts.Address is { IsLoopback: false } server) _whereText.SetKey("privacy.server", Text.Escape(server.Host));
        else _whereText.SetKey("privacy.here");
        _logToggle.SetQuietly(_consent.IsGiven);
        ShowSize();
    }

    protected override void OnHideEnd() => _panelData?.OnClosed?.Invoke();

    void TOGGLE_PlayLog(bool isOn)
    {
        _consent.IsGiven = isOn;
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
        if (bytes > 0) _sizeText.SetKey("privacy.log.size", (bytes + 999) / 1000, Folder());
        else _sizeText.SetKey("privacy.erased");
    }

    // Without the home folder, whose name is often the player's own: this screen may be streamed or sent to us as a picture.
    string Folder()
    {
        var folder = _files.Folder ?? "…";
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile) + Path.DirectorySeparatorChar;
        return home.Length > 2 && folder.StartsWith(home, StringComparison.Ordinal) ? Path.Combine("~", folder[home.Length..]) : folder;
    }
}
