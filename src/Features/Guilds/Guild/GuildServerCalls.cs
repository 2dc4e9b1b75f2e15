using BackendHttp;
using Brimvale.Common.Guild;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Guilds;

/// <summary>How every guild call is made: one of its callbacks runs, and a lost answer is logged and perhaps told.</summary>
public abstract class GuildServerCalls(IGuildErrorsService guildErrorsService, BackendServer? backendServer)
{
    protected IGuildErrorsService GuildErrorsService => guildErrorsService;

    /// <summary>The game runs with a server, whether or not that answers.</summary>
    protected bool IsServed => backendServer?.Client != null;

    protected bool IsSignedIn => IsServed && backendServer!.IsUserAuthenticated;

    protected void Call<T>(Func<BackendHttpClient, Task<T>> call, Action<T> onAnswer, string logText, Action? onFailure, bool displayError)
    {
        var onError = guildErrorsService.GenerateStringErrorHandler(logText, onFailure, displayError, GuildErrorCodes.NO_INTERNET);
        if (IsSignedIn) call(backendServer!.Client!).Then(onAnswer, onError, onError);
        else onError(new InvalidOperationException("There is no session with the game server."));
    }

    /// <summary>A refusal's word is also the code of its text.</summary>
    protected void Finish<TStatus>(TStatus status, TStatus success, Action? onSuccess, Action? onFailure, bool displayError = true)
        where TStatus : struct, Enum
    {
        if (EqualityComparer<TStatus>.Default.Equals(status, success)) onSuccess?.Invoke();
        else if (displayError) guildErrorsService.FailWithErrorMessage(onFailure, status.ToString());
        else onFailure?.Invoke();
    }
}
