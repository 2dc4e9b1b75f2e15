using Brimvale.Engine.Storage;
using Zarnok;
using Zarnok.Privacy;

namespace Brimvale.Desktop.Outside;

/// <summary>
/// What the player has agreed to. The play log never leaves the machine, so it is on at first, and its switch stands for both of the SDK's
/// consents. Somebody else's server hears how the player plays only after they have switched that on for it.
/// </summary>
public sealed class LocalConsent(IStoredSettings settings, PublisherHosts hosts) : IConsentPlatform
{
    const string LogKey = "privacy.playLog", ToldServerKey = "privacy.toldServer";

    Action<GdprConsent>? _onConsent;

    /// <summary>Raised when the player asks for the privacy screen; carries what to call when that has closed.</summary>
    public event Action<Action?>? OnSettingsRequested;

    public bool KeepsPlayLog
    {
        get => settings.GetBool(LogKey, true);
        set
        {
            settings.SetBool(LogKey, value);
            Answer();
        }
    }

    /// <summary>Of this run's server. Another one has to be agreed to anew.</summary>
    public bool TellsServer
    {
        get => hosts.Address is { } server && settings.GetString(ToldServerKey) == server.Authority;
        set
        {
            settings.SetString(ToldServerKey, value ? hosts.Address?.Authority ?? "" : "");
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

    void Answer() => _onConsent?.Invoke(new GdprConsent(IsGdprApplicable: true, KeepsPlayLog, KeepsPlayLog)
    {
        IsPlayerDescribed = hosts.IsSomebodyElses ? TellsServer : KeepsPlayLog,
    });
}
