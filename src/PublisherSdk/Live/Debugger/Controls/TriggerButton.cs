/*
 * Ties a button to one trigger name. Pressing it fires the trigger at the client, then lists the
 * status and reason of each active feature that isn't marked InvalidData. The count beside it
 * starts from the given feature's TriggerCount and follows events of the client and of Resets, so
 * Init must run before a press.
 */
using Brimvale.Engine.Interface;
using Zarnok.Live.Offers;
using Zarnok.Live.Utils;

namespace Zarnok.Live.Debugger;

/// <summary>Fires a trigger by hand, and lists what each feature made of it.</summary>
public sealed class TriggerButton : DebugScreenPart
{
    Text _btnTriggerTxt;
    Text _btnFrequencyTxt;

    FeatureClient _client;
    string _appEvent;
    int _triggerCount;

    public void Init(string trigger, FeatureClient client, IFeature feature)
    {
        (_appEvent, _client) = (trigger, client);
        _btnTriggerTxt.ShowPlain(trigger);
        ShowCount(feature.GetCondition<FrequencyConditions>()?.TriggerCount ?? 0);
        client.eventFired += SetFrequencyText;
        Resets.OnResetOffers += OnResetOffers;
        // Both publishers hold a reference to the button, and would go on calling it after it was
        // destroyed.
        Object.Destroyed += () =>
        {
            client.eventFired -= SetFrequencyText;
            Resets.OnResetOffers -= OnResetOffers;
        };
    }

    void BUTTON_Fire()
    {
        Screen.ClearTabMessage();
        _client.Trigger(_appEvent);
        foreach (var feature in _client.GetActiveFeatures().Where(feature => feature.Status != nameof(FeatureStatus.InvalidData)))
        {
            Screen.ShowMessage(feature.name, feature.Status, feature.errorMessage);
            ShowCount(_triggerCount + 1);
        }
        Screen.ShowTabMessage($"Triggered Offers by {_appEvent}\n\n");
    }

    void SetFrequencyText(string firedEvent)
    {
        // The event carries a trigger's name, and each button picks out its own.
        if (firedEvent == _appEvent) _btnFrequencyTxt.Value = $"{_triggerCount++}";
    }

    void OnResetOffers() => ShowCount(0);

    void ShowCount(int count) => _btnFrequencyTxt.Value = $"{_triggerCount = count}";
}
