namespace Brimvale.Common.Gear;

/// <summary>Where something can be done with gear. The answers are always the present ones; the events come once a frame at most.</summary>
public interface IGearNotificationsService
{
    event Action? OnLevelUpNotificationsChanged;
    event Action? OnEquipNotificationsChanged;
    event Action? OnMergeNotificationChanged;

    bool GetGlobalLevelUpNotificationState();
    bool GetGlobalEquipNotificationState();
    bool GetGlobalMergeNotificationState();

    /// <summary>The piece's next level can be paid.</summary>
    bool GetItemLevelUpNotificationState(IGearServiceItem item);

    /// <summary>The piece has the best rarity of its slot, and nothing as rare is worn there.</summary>
    bool GetItemEquipNotificationState(IGearServiceItem item);

    /// <summary>Never: this dot belongs to the bag as a whole.</summary>
    bool GetItemMergeNotificationState(IGearServiceItem item);
}
