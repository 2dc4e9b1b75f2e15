/*
 * Shows the question about notices from the data it is opened with and hands the answer back
 * through that data's callbacks. OnShowStart fills in the texts and the toggle. Both answers go
 * through Answer, which tells the opener and closes the panel, and OnHideEnd then calls OnClose.
 * The _openedSettings flag carries the result from showing to hiding.
 */
using System.Collections;
using Brimvale.Common.Localization;
using Brimvale.Common.Notifications;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.NotificationAuthorization;

/// <summary>The question about notices. Escape leaves it without an answer.</summary>
public sealed class AuthorizationNotifPanel : UIPanel<UIAuthorizationPanelData>, IAuthorizationNotifPanel
{
    const float SecondsToRead = 1, FadeSeconds = 0.25f, PulseSeconds = 0.5f, PulseScale = 1.2f;
    const int TextSize = 45, TextSizeAboveSecond = 36;

    Text _notificationText;
    Text _newHeroText;
    Toggle _dontRemindToggle;
    CanvasGroup _buttons;
    Transform _buttonYes;
    Ease _buttonEffect = Ease.EaseInOutSine;

    ILocalizationService _localizationService;
    INotificationAuthorizationService _authorizationService;
    bool _openedSettings;

    void Construct(ILocalizationService localizationService, INotificationAuthorizationService authorizationService) =>
        (_localizationService, _authorizationService) = (localizationService, authorizationService);

    public override void OnShowStart()
    {
        // Closing without an answer passes this value on, so the opener then hears whether notices
        // are already enabled.
        _openedSettings = _authorizationService.AreNotificationsEnabled();
        _dontRemindToggle.SetQuietly(_panelData.DontRemindMe);
        _notificationText.Value = _localizationService.GetTranslation(_panelData.TextBody);
        _newHeroText.Object.SetActive(_panelData.SecondTextBody != null);
        SetTextSize(_panelData.SecondTextBody == null ? TextSize : TextSizeAboveSecond);
        if (_panelData.SecondTextBody is not { } second) return;

        _newHeroText.Value = _localizationService.GetTranslation(second);
        (_buttons.Alpha, _buttons.Interactable) = (0, false);
        StartRoutine(FadeButtonsIn());
    }

    public void SetTextSize(int size) => _notificationText.FontSize = size;

    /// <summary>
    /// Neither answer callback runs on this way out, so leaving is not treated as a refusal.
    /// </summary>
    public override bool OnBackPressed()
    {
        Close();
        return true;
    }

    protected override void OnHideEnd()
    {
        var onClose = _panelData.OnClose;
        // Cleared before the call, so a second OnHideEnd with the same data finds nothing to
        // invoke.
        _panelData.OnClose = null;
        onClose?.Invoke(_openedSettings);
    }

    IEnumerator FadeButtonsIn()
    {
        yield return Wait.RealSeconds(SecondsToRead);
        // Clicks count from here, 1 s after the routine starts and before the 0.25 s fade, not
        // after it.
        _buttons.Interactable = true;
        yield return _buttons.FadeTo(1, FadeSeconds).InRealTime();
        _buttonYes.ScaleTo(PulseScale, PulseSeconds).Eased(_buttonEffect).Looping(2, backAndForth: true).InRealTime();
    }

    void Authorize() => Answer(true, _panelData.OnAuthorize);

    void UnAuthorize() => Answer(false, _panelData.OnUnauthorize);

    void DontRemindMe(bool value) => _panelData.OnDontRemindMe(value);

    void Answer(bool isYes, Action<string> tell)
    {
        _buttons.Interactable = false;
        // Must be set before Close, because OnHideEnd passes it on. After a Yes it is true
        // whatever the device decides later.
        _openedSettings = isYes;
        tell(_panelData.Source);
        Close();
    }
}
