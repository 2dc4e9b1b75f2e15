namespace Brimvale.Common.Notifications;

/// <summary>Makes this device reachable by the publisher's messages.</summary>
public interface INotificationsPushService
{
    /// <summary>Empty until one is known. It addresses the device, so it is never logged.</summary>
    string Token { get; }
}
