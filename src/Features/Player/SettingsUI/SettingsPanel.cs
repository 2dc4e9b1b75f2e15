/*
 * Runs the main menu's settings. Opening the panel refreshes the sound and account parts and
 * decides from the optional services which rows and buttons appear. The button handlers then use
 * those services without a null check, relying on their controls being hidden when a service is
 * missing. Notification and restore requests finish in callbacks, which bring the panel up to
 * date.
 */
using Brimvale.Common.Ads;
using Brimvale.Common.Migration;
using Brimvale.Common.Notifications;
using Brimvale.Common.PatchNote;
using Brimvale.Common.Popups;
using Brimvale.Common.Purchases;
using Brimvale.Common.Settings;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Purchases;

namespace Brimvale.UI.Settings;

/// <summary>The settings of the main menu. The control of a feature shows only when its service is bound.</summary>
public sealed class SettingsPanel : UIPanel<UISettingsPanelData>, ISettingsPanel
{
    UISoundSettings _soundSettings;
    UIAccountSettings _accountSettings;
    SceneObject _notificationRow;
    Toggle _notificationToggle;
    SceneObject _patchNoteButton;
    SceneObject _shareFeedbackButton;
    SceneObject _communityButton;
    SceneObject _privacyButton;
    SceneObject _restoreButton;

    IAdsService? _ads;
    IIAPRestoreService? _restore;
    INotificationAuthorizationService? _notifications;
    IFormPopupService? _form;
    IPatchNoteService? _patchNotes;
    IMigrationService? _migration;
    /// <summary>
    /// True from the tap on the switch until TOGGLE_VISUAL brings the answer; taps in between are
    /// ignored.
    /// </summary>
    bool _isAskingForNotifications;

    void Initialize(
        IAdsService? ads = null,
        IIAPRestoreService? restore = null,
        INotificationAuthorizationService? notifications = null,
        IFormPopupService? form = null,
        IPatchNoteService? patchNotes = null,
        IMigrationService? migration = null)
    {
        _ads = ads;
        _restore = restore;
        _notifications = notifications;
        _form = form;
        _patchNotes = patchNotes;
        _migration = migration;
    }

    public override void OnShowStart()
    {
        _soundSettings.Refresh();
        _accountSettings.Refresh();
        _notificationRow.SetActive(_notifications != null);
        _notificationToggle.SetQuietly(_notifications?.AreNotificationsEnabled() == true);
        _patchNoteButton.SetActive(_patchNotes?.IsFeatureEnabled() == true);
        _shareFeedbackButton.SetActive(_form?.AccurateDatesForForm() == true);
        // Hidden without a migration service and also when its config has no link.
        _communityButton.SetActive(!string.IsNullOrEmpty(_migration?.Config.DiscordLink));
        // Needs both an ads service and a player whose consent is required.
        _privacyButton.SetActive(_ads is { NeedsNoConsent: false });
        _restoreButton.SetActive(_restore != null);
    }

    protected override void OnHideEnd()
    {
        // Runs once hiding has ended: first the notification service hears of it, then whoever
        // opened the panel.
        _notifications?.OnSettingsPanelClosed();
        _panelData?.OnHideEnd?.Invoke();
    }

    // Whichever way the switch went, the answer to the question decides.
    void TOGGLE_NotificationAuthorization(bool value)
    {
        if (_isAskingForNotifications) return;
        _isAskingForNotifications = true;
        // The sequence has to call TOGGLE_VISUAL at its end, since nothing else clears the flag.
        _notifications!.GeneralOpeningSequence(AuthorizationSource.settings, forced: true, TOGGLE_VISUAL);
    }

    void TOGGLE_VISUAL(bool enable)
    {
        // Set before the flag is cleared, so that even a toggle event raised here would be turned
        // away by the guard.
        _notificationToggle.SetQuietly(enable);
        _isAskingForNotifications = false;
    }

    void BUTTON_OpenLanguageSelection() => _panelService.Open<IUILanguageSelectPanel>(Object);

    void BUTTON_OpenPatchNotePopup() => _patchNotes!.OpenWebViewPopup();

    void BUTTON_OpenFormPopUp() => _form!.OpenFormPopup();

    void BUTTON_Discord() => World.Device.OpenAddress(_migration!.Config.DiscordLink);

    void BUTTON_YourData() => _ads!.ShowGDPRSettings(null);

    void BUTTON_RestorePurchases()
    {
        var spinner = WaitingSpinner.Open(_panelService);
        _restore!.RestorePurchases(result =>
        {
            // The answer may arrive after the player has left the settings. The spinner goes in
            // either case, but the result panel opens only while this one is still open.
            spinner.Close();
            if (IsOpened()) _panelService.Open<IRestorePurchasesPanel>(new RestorePurchasesPanelData(result.RestoredProductIds));
        });
    }
}
