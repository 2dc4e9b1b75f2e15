using Brimvale.Engine.Injection;
using Brimvale.UI.Panels;

namespace Brimvale.Desktop.Outside;

/// <summary>Opens the privacy panel in whichever scene is running when the SDK asks for it.</summary>
sealed class PrivacyScreen(LocalConsent consent, ScenePanels panels) : IInitializable, IDisposable
{
    public void Initialize() => consent.OnSettingsRequested += Open;

    public void Dispose() => consent.OnSettingsRequested -= Open;

    void Open(Action? onClosed) => panels.Current?.Open<IPrivacyPanel>(new PrivacyPanelData(onClosed));
}
