/*
 * Builds the debugger's page for notices, which shows their state, switches them, sends one and
 * asks the player's permission. Send and Ask close the debugger before they act. A sent text
 * reaches the screen only if its topic has been subscribed to and, in NoticeDisplay, if notices
 * are allowed.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Notifications;
using Brimvale.Features.NotificationsPush;
using Zarnok.Debugging;
using Zarnok.Push;

namespace Brimvale.Desktop.Outside;

/// <summary>The debugger's page for notices, and the only sender that there is.</summary>
sealed class NoticesDebugger(LocalPush push, INotificationPermission permission, INotificationsPushService pushService,
    INotificationAuthorizationService authorization, INotificationCheatService cheat, Lazy<Debugger> debugger) : CustomDebugger
{
    /// <summary>
    /// SetupScreen reads the token, topics and switches as plain values, so without building the
    /// page anew it would go on showing old ones.
    /// </summary>
    public override bool ReSetupScreenOnShown => true;

    public override string Picture => "notices";

    public override string GetTitle() => "Notices";

    public override int GetOrderIndex() => 230;

    public override void SetupScreen(Screen screen)
    {
        screen.Label("Token", pushService.Token == "" ? "empty" : "present");
        screen.Label("Topics", push.Topics.Count == 0 ? "none" : string.Join(", ", push.Topics));
        screen.Toggle("Allowed", permission.IsGranted, Allow);
        screen.Toggle("Short delays", cheat.CheatNotifEnabled, cheat.SetShortNotifEnabled);
        screen.ButtonWithInput("Send one", "A gift is waiting.", Send);
        screen.Button("Ask as the daily gift does", Ask);
    }

    void Allow(bool isOn)
    {
        // Null, since nothing here waits for the settings to close.
        if (isOn) permission.OpenSettings(null);
        else permission.Revoke();
    }

    void Send(string text)
    {
        debugger.Value.TryClose();
        // The title is empty: NoticeDisplay trims the line break it leaves, so the body stands
        // alone. An empty input falls back to the sample text.
        push.Send(NotificationsPushService.Topic, "", text == "" ? "A gift is waiting." : text);
    }

    void Ask()
    {
        debugger.Value.TryClose();
        authorization.GeneralOpeningSequence(AuthorizationSource.dailyGift, forced: true, onClose: null);
    }
}
