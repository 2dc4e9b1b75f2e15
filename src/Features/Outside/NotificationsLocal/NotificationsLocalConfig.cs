/*
 * Holds the reminder texts by type and picks one of the fitting entries at random, with the random
 * source supplied by the caller.
 */
using Brimvale.Common.Localization;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.NotificationsLocal;

public sealed class NotificationsLocalConfig : Definition
{
    List<NotificationsLocalContentEntry> _notificationContents = [];

    /// <summary>Any of that type, else any default one, else one without texts.</summary>
    public NotificationsLocalContentEntry ReturnEntry(NotificationsType type, IRandom random)
    {
        var entries = _notificationContents.FindAll(entry => entry.NotificationType == type);
        if (entries.Count > 0) return entries[random.Next(entries.Count)];
        // The recursion goes one step deep at most: a missing type looks among the default
        // entries, and a missing default ends in an empty entry.
        return type == NotificationsType.Default ? new() : ReturnEntry(NotificationsType.Default, random);
    }
}

public sealed class NotificationsLocalContentEntry
{
    public NotificationsType NotificationType;
    public StringWithTranslation Title = StringWithTranslation.Empty;
    public StringWithTranslation Message = StringWithTranslation.Empty;
}
