/*
 * Sells a summon for a video as long as the service's daily count lasts. Nothing about the count
 * is kept here: it is read again at each click and each redraw. A click goes to the base's Summon
 * while some are left, and otherwise brings up a message.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Pets;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pets;

/// <summary>Hatches for a video, a few times a day.</summary>
public sealed class UIPetsSummonRvButton : AUIPetsSummonButton
{
    Text _rvAvailableText;
    StringWithTranslation _noRvsAvailableText = "pets.summon.none";
    IPopupTextMessageService _messages;
    ILocalizationService _localization;

    bool IsAnyLeft => _summons.DailyRvSummonsAvailable > 0;

    void Construct(IPopupTextMessageService messages, ILocalizationService localization) =>
        (_messages, _localization) = (messages, localization);

    protected override void OnEnabled()
    {
        _summons.OnDailyRvSummonsAvailableChanged += UpdateVisuals;
        // Changes made while the button was disabled went unheard, so it catches up here.
        UpdateVisuals();
    }

    protected override void OnDisabled() => _summons.OnDailyRvSummonsAvailableChanged -= UpdateVisuals;

    protected override void OnButtonClicked()
    {
        // Running out only dims the button in this class; a click still has to be answered, hence
        // the message.
        if (IsAnyLeft) Summon(EPetsSummonType.Rv);
        else _messages.ShowMessage(_localization.GetTranslation(_noRvsAvailableText));
    }

    void UpdateVisuals()
    {
        _notification.SetActive(IsAnyLeft);
        GetComponent<UIButton>()?.Dimmed = !IsAnyLeft;
        // Counts what is left, not what was used: after three of five summons it reads 2/5.
        _rvAvailableText.Value = $"{_summons.DailyRvSummonsAvailable}/{_summons.MaxDailyRvSummonsAllowed}";
        _rvAvailableText.Color = IsAnyLeft ? Color.White : _unaffordableCostColor;
        ShowAmount(EPetsSummonType.Rv);
    }
}
