/*
 * Starts the messaging service, fetches the device's token and subscribes to one topic. Initialize
 * runs InitializeAsync in the background, which waits for the initializer, reads the token and
 * goes on to SubscribeWhenReadyAsync. A token that arrives later calls that method too, but
 * _subscribeStarted lets only the first call through. Dispose cancels _end, which ends the waits
 * with an exception.
 */
using Brimvale.Common.Notifications;
using Brimvale.Engine.Injection;
using Zarnok.Push;

namespace Brimvale.Features.NotificationsPush;

public sealed class NotificationsPushInstaller : Installer
{
    public override void InstallBindings() => Container.Bind<INotificationsPushService>().To<NotificationsPushService>();
}

/// <summary>Gets the device's token and subscribes it to the messages for everybody, whatever the player says to notices.</summary>
public sealed class NotificationsPushService(FirebaseInitializer initializer, IPushMessaging messaging, Scheduler scheduler, ILog log)
    : INotificationsPushService, IInitializable, IDisposable
{
    public const string Topic = "all";
    const string Tag = "[NotificationsPush]";
    const float SecondsToInitialize = 15, SecondsToSubscribe = 5;
    const int Attempts = 6;

    readonly CancellationTokenSource _end = new();
    bool _subscribeStarted;

    public string Token { get; private set; } = "";

    public void Initialize() => InitializeAsync().LogFailure();

    public void Dispose()
    {
        _end.Cancel();
        messaging.MessageReceived -= OnMessageReceived;
        messaging.TokenReceived -= OnTokenReceived;
    }

    /// <summary>
    /// Lets the log tell whether there is a token without writing out its value.
    /// </summary>
    static string Presence(string? token) => string.IsNullOrEmpty(token) ? "<empty>" : "<present>";

    async Task InitializeAsync()
    {
        var outcome = new TaskCompletionSource<bool>();
        initializer.Subscribe(outcome.SetResult);
        initializer.Start();
        // Reading Result does not block, because it is reached only when EndsWithin has found the
        // task completed.
        if (!await EndsWithin(outcome.Task, SecondsToInitialize) || !outcome.Task.Result)
        {
            log.Error($"{Tag} The messaging service could not be initialised.");
            return;
        }

        messaging.TokenRegistrationOnInitEnabled = true;
        messaging.MessageReceived += OnMessageReceived;
        // A failure here does not stop the start: each attempt to subscribe asks for the token
        // again.
        try
        {
            SetToken(await messaging.GetTokenAsync());
        }
        catch (Exception failure)
        {
            log.Error($"{Tag} The token could not be had: {failure.Message}");
        }

        // Dispose may have run while the token was awaited. Without this check the handler below
        // would be attached after Dispose had removed it.
        _end.Token.ThrowIfCancellationRequested();
        messaging.TokenReceived += OnTokenReceived;
        await SubscribeWhenReadyAsync();
    }

    async Task SubscribeWhenReadyAsync()
    {
        if (_subscribeStarted) return;
        // Not reset after failure, so a token that arrives later starts no second round in the
        // same run.
        _subscribeStarted = true;
        // The pauses double through 1, 2, 4, 8, 16 and 32 s, so six failures wait 63 s in all,
        // besides the time the attempts take. The last pause comes before the error is logged.
        for (var (attempt, pause) = (1, 1f); attempt <= Attempts; attempt++, pause *= 2)
        {
            if (await TrySubscribe(attempt)) return;
            await scheduler.RealDelay(pause, _end.Token);
        }

        log.Error($"{Tag} Subscribing to '{Topic}' kept failing; the next launch tries again.");
    }

    async Task<bool> TrySubscribe(int attempt)
    {
        try
        {
            var token = await messaging.GetTokenAsync();
            log.Info($"{Tag} Attempt {attempt}, token {Presence(token)}.");
            if (string.IsNullOrEmpty(token)) return false;

            log.Info($"{Tag} Subscribing to '{Topic}'.");
            var subscription = messaging.SubscribeAsync(Topic);
            if (await EndsWithin(subscription, SecondsToSubscribe))
            {
                // The task has already ended, but awaiting it raises its failure, which the catch
                // below turns into another attempt.
                await subscription;
                log.Info($"{Tag} Subscribed to '{Topic}'.");
                return true;
            }

            log.Warning($"{Tag} Subscribing timed out after {SecondsToSubscribe} s and will be retried.");
        }
        catch (Exception failure) when (!_end.IsCancellationRequested)
        {
            // Reached only while _end is not cancelled. After Dispose the exception passes through
            // and ends the retries.
            log.Warning($"{Tag} The subscription is not ready (attempt {attempt}): {failure.Message}");
        }
        return false;
    }

    /// <summary>
    /// True means that the task has ended, even in failure, so the caller must still look at its
    /// outcome. WhenAny itself does not throw for a failed or cancelled task; cancellation is
    /// raised by the check after it.
    /// </summary>
    async Task<bool> EndsWithin(Task task, float seconds)
    {
        if (!task.IsCompleted) await Task.WhenAny(task, scheduler.RealDelay(seconds, _end.Token));
        _end.Token.ThrowIfCancellationRequested();
        return task.IsCompleted;
    }

    void OnMessageReceived(PushMessage message) => log.Info($"{Tag} Message {message.MessageId} from {message.From}.");

    void OnTokenReceived(string? token)
    {
        SetToken(token);
        SubscribeWhenReadyAsync().LogFailure();
    }

    void SetToken(string? token)
    {
        Token = token ?? "";
        log.Info($"{Tag} Token {Presence(token)}.");
    }
}
