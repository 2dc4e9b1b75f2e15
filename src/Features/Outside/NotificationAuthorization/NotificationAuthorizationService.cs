/*
 * Decides when the player may be asked about notices, opens the panel and carries out the answer.
 * Initialize may clear the stored flag that holds back an unforced question;
 * GeneralOpeningSequence checks the flag, opens the panel with callbacks into this class and sets
 * it. A Yes leads to the device's request or settings, a No revokes the permission and stores the
 * date until which the flag stays.
 */
using System.Globalization;
using Brimvale.Common.Cheats;
using Brimvale.Common.Notifications;
using Brimvale.Common.Time;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Storage;
using Brimvale.UI.Panels;
using Zarnok.Push;

namespace Brimvale.Features.NotificationAuthorization;

/// <summary>Asks about notices at most once a run, not for three days after a No, and never after "don't ask again".</summary>
public sealed class NotificationAuthorizationService(INotificationPermission permission, NotificationsAuthorizationConfig config,
    AuthorizationTrackingService tracking, INotificationCheatService cheat, ScenePanels panels, IDateTimeService time,
    IStoredSettings settings, ILog log) : INotificationAuthorizationService, IInitializable
{
    const string OpenedKey = "AuthPopupOpened", DelayKey = "DelayNewPopup";
    const string DeviceAskedKey = "DevicePopUpOpenedOnce", BlockedKey = "DefinitiveBlock";
    const int DaysAfterRefusal = 3;

    bool _openedFromSettingsFlow;

    /// <summary>
    /// Nothing is left to ask once the player has ticked "don't ask again" or notices are enabled.
    /// </summary>
    bool IsSettled => settings.GetBool(BlockedKey) || AreNotificationsEnabled();

    public void Initialize() => CheckCanAskAgain();

    public bool AreNotificationsEnabled() => permission.IsGranted;

    public void GeneralOpeningSequence(AuthorizationSource source, bool forced, Action<bool>? onClose)
    {
        // A forced call skips these checks, even "don't ask again".
        if (!forced && (IsSettled || settings.GetBool(OpenedKey))) return;
        // Makes OnOpenRequestOrSettings pass no callback when it opens the device's settings, and
        // lets OnSettingsPanelClosed report once instead.
        _openedFromSettingsFlow = source == AuthorizationSource.settings;
        panels.Current?.Open<IAuthorizationNotifPanel>(new UIAuthorizationPanelData
        {
            OnClose = onClose,
            OnAuthorize = OnOpenRequestOrSettings,
            OnUnauthorize = OnUnauthorize,
            OnDontRemindMe = isOn => settings.SetBool(BlockedKey, isOn),
            DontRemindMe = settings.GetBool(BlockedKey),
            TextBody = source switch
            {
                AuthorizationSource.settings => config.TextSettings,
                AuthorizationSource.dailyGift => config.TextDailyGift,
                _ => config.TextRegular,
            },
            SecondTextBody = source == AuthorizationSource.dailyGift ? config.TextDailyGiftSecond : null,
            Source = source.ToString(),
        });
        settings.SetBool(OpenedKey, true);
    }

    public void OnSettingsPanelClosed()
    {
        if (!_openedFromSettingsFlow) return;
        _openedFromSettingsFlow = false;
        ReportDevice();
    }

    void CheckCanAskAgain()
    {
        if (cheat.CheatNotifEnabled) AllowAsking();
        if (IsSettled) return;
        var moment = NotBefore();
        // A No on day 10 stores day 13, so a start on day 12 is too soon. Taking the three days
        // off again gives the moment of the refusal, and if the clock service calls that
        // impossible, the wait is dropped. IsOver has to be tested first: with nothing stored the
        // moment is the earliest DateTime, and subtracting from it would throw.
        var isTooSoon = !time.IsOver(moment, EClock.Server) && !time.IsImpossible(moment.AddDays(-DaysAfterRefusal), EClock.Server);
        if (isTooSoon) log.Info($"Too soon, wait until {moment}");
        else AllowAsking();
    }

    void AllowAsking()
    {
        settings.SetBool(OpenedKey, false);
        settings.DeleteKey(DelayKey);
    }

    DateTime NotBefore() => long.TryParse(settings.GetString(DelayKey), out var packed) ? StoredDate.Unpack(packed) : default;

    void OnOpenRequestOrSettings(string source)
    {
        tracking.AuthorizedPopup(true, source);

        // The game's settings report the state when they close.
        if (settings.GetBool(DeviceAskedKey)) permission.OpenSettings(_openedFromSettingsFlow ? null : ReportDevice);
        else if (permission.IsGranted) ReportDevice();
        else permission.Request(ReportDevice);
        // Set only after the check above, so the first Yes uses the device's own request, or just
        // reports if permission is granted, and later ones open the settings.
        settings.SetBool(DeviceAskedKey, true);
    }

    void OnUnauthorize(string source)
    {
        // Happens with the cheat on too, which skips only the report and the delay.
        permission.Revoke();
        if (cheat.CheatNotifEnabled) return;
        tracking.AuthorizedPopup(false, source);
        settings.SetString(DelayKey, time.ServerNow.AddDays(DaysAfterRefusal).ToBinary().ToString(CultureInfo.InvariantCulture));
    }

    void ReportDevice() => tracking.AuthorizedByDevice(AreNotificationsEnabled());
}
