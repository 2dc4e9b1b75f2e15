namespace Zarnok.Push;

public enum DependencyStatus { Available, UnavailableDisabled, UnavailableOther }

public sealed record PushMessage(string From, string MessageId, string Title, string Body);

/// <summary>The service that brings the publisher's messages to this device.</summary>
public interface IPushMessaging
{
    event Action<string?>? TokenReceived;
    event Action<PushMessage>? MessageReceived;

    bool TokenRegistrationOnInitEnabled { get; set; }

    /// <summary>Whether the service knows this application.</summary>
    bool HasDefaultApp { get; }

    Task<DependencyStatus> CheckAndFixDependenciesAsync();
    Task<string?> GetTokenAsync();
    Task SubscribeAsync(string topic);
}
