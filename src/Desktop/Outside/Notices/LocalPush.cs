/*
 * Plays the part of a push service inside the program: Send raises MessageReceived directly,
 * without a network. The token is kept in the stored settings, but the topics only in memory, so
 * each run must call SubscribeAsync again before Send can deliver.
 */
using Brimvale.Engine.Storage;
using Zarnok.Push;

namespace Brimvale.Desktop.Outside;

/// <summary>A messaging service that lives in the program: always ready, and nobody sends but the debugger.</summary>
public sealed class LocalPush(IStoredSettings settings) : IPushMessaging
{
    const string TokenKey = "push.token";

    readonly HashSet<string> _topics = [];

    public event Action<string?>? TokenReceived;
    public event Action<PushMessage>? MessageReceived;

    public bool TokenRegistrationOnInitEnabled { get; set; }
    public bool HasDefaultApp => true;
    public IReadOnlyCollection<string> Topics => _topics;

    public Task<DependencyStatus> CheckAndFixDependenciesAsync() => Task.FromResult(DependencyStatus.Available);

    public Task<string?> GetTokenAsync()
    {
        // The first call makes the token, so TokenReceived is raised before the task is returned;
        // later calls find the stored one.
        if (!settings.HasKey(TokenKey)) RenewToken();
        return Task.FromResult<string?>(settings.GetString(TokenKey));
    }

    public Task SubscribeAsync(string topic)
    {
        _topics.Add(topic);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Replaces a token that exists already, and stores the new one before raising the event, so
    /// that listeners who call GetTokenAsync get it.
    /// </summary>
    public void RenewToken()
    {
        settings.SetString(TokenKey, Guid.NewGuid().ToString("N"));
        TokenReceived?.Invoke(settings.GetString(TokenKey));
    }

    /// <summary>Delivers a message, if this device has subscribed to its topic.</summary>
    public void Send(string topic, string title, string body)
    {
        if (_topics.Contains(topic)) MessageReceived?.Invoke(new PushMessage("/topics/" + topic, Guid.NewGuid().ToString(), title, body));
    }
}
