/*
 * Keeps a mark that is shown until used up, where 1 under its key in the stored settings means
 * consumed.
 */
using Brimvale.Common.Pets;
using Brimvale.Engine.Storage;

namespace Brimvale.UI.Pets;

/// <summary>Shows its object until it is consumed, which this device remembers.</summary>
public sealed class UIPetPlayerPrefNotification : Component, IUIPetPlayerPrefNotification
{
    string _playerPrefKey = "";
    IStoredSettings _settings;

    void Construct(IStoredSettings settings) => _settings = settings;

    public bool IsConsumed() => _settings.GetInt(_playerPrefKey) == 1;

    public void Consume()
    {
        _settings.SetInt(_playerPrefKey, 1);
        // The setting is written even if the component is already destroyed; only its object is
        // then left alone.
        if (!IsDestroyed) Object.SetActive(false);
    }

    protected override void OnStarted() => Object.SetActive(!IsConsumed());
}
