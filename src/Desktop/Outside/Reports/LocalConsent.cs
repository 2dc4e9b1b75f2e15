using Brimvale.Engine.Storage;
using Zarnok.Privacy;

namespace Brimvale.Desktop.Outside;

/// <summary>Nothing leaves the machine, so nobody is asked: the play log's switch, on at first, stands for both consents.</summary>
public sealed class LocalConsent(IStoredSettings settings) : IConsentPlatform
{
    const string Key = "privacy.playLog";

    Action<GdprConsent>? _onConsent;

    /// <summary>Raised when the player asks for the privacy screen; carries what to call when that has closed.</summary>
    public event Action<Action?>? OnSettingsRequested;

    public bool IsGiven
    {
        get => settings.GetBool(Key, true);
        set
        {
            settings.SetBool(Key, value);
            Answer();
        }
    }

    public void RequestConsent(Action<GdprConsent> onConsent)
    {
        _onConsent = onConsent;
        Answer();
    }

    public void ShowSettings(Action? onClosed)
    {
        if (OnSettingsRequested is { } show) show(onClosed);
        else onClosed?.Invoke();
    }

    void Answer() => _onConsent?.Invoke(new GdprConsent(IsGdprApplicable: true, IsGiven, IsGiven));
}
