/*
 * Turns guild error codes into translated texts and runs the caller's failure callback. The base
 * class looks up the text and passes it to Show, which logs it; the derived class overrides only
 * Show, to use a popup. It also tells callers whether the server can be reached.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.PopupTextMessage;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Guilds;

/// <summary>Only logs what went wrong, for a game without screens.</summary>
public class GuildErrorsServiceCore(IGuildErrorsConfig guildErrorsConfig, ILocalizationService localizationService, ILog log,
    BackendServer? backendServer = null) : IGuildErrorsService
{
    /// <summary>
    /// Set even if the code has no text to show. The coming soon message leaves it unchanged.
    /// </summary>
    public string LastErrorCode { get; private set; } = "";

    public void DisplayErrorMessage(string errorCode)
    {
        LastErrorCode = errorCode;
        Display(guildErrorsConfig.GetTranslation(errorCode));
    }

    public void DisplayComingSoonMessage() => Display(guildErrorsConfig.GetComingSoonTranslation());

    /// <summary>
    /// Builds a handler for later use. It logs logError whatever displayError says, and doesn't log
    /// the exception itself.
    /// </summary>
    public Action<Exception> GenerateStringErrorHandler(string logError, Action? onFailure, bool displayError, string errorCode) => _ =>
    {
        log.Warning(logError);
        if (displayError) DisplayErrorMessage(errorCode);
        onFailure?.Invoke();
    };

    public void FailWithErrorMessage(Action? onFailure, string errorCode)
    {
        DisplayErrorMessage(errorCode);
        onFailure?.Invoke();
    }

    // The game's own server answers without any network.
    public bool InternetReachabilityCheck(Action? onFailure = null)
    {
        // With no server at all the result is false, as when it is offline. No message is shown
        // here, so the caller has to do that.
        if (backendServer?.IsOnline == true) return true;
        onFailure?.Invoke();
        return false;
    }

    protected virtual void Show(string text) => log.Warning(text);

    void Display(StringWithTranslation text)
    {
        // A null or empty translation shows nothing.
        if (localizationService.GetTranslation(text) is { Length: > 0 } words) Show(words);
    }
}

/// <summary>Lets what went wrong float over the screen.</summary>
public sealed class GuildErrorsService(IGuildErrorsConfig guildErrorsConfig, IPopupTextMessageService popupTextMessageService,
    ILocalizationService localizationService, ILog log, BackendServer? backendServer = null)
    : GuildErrorsServiceCore(guildErrorsConfig, localizationService, log, backendServer)
{
    const float SecondsShown = 1;

    protected override void Show(string text) => popupTextMessageService.ShowMessage(text, SecondsShown);
}
