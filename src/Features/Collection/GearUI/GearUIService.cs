/*
 * Passes the gear service's events and set count on to the gear screens. It keeps no state and no
 * list of handlers: each add or remove goes straight to the gear service, which then calls the
 * handler directly.
 */
using Brimvale.Common.Gear;

namespace Brimvale.UI.Gear;

public interface IGearUIService
{
    /// <summary>
    /// The interface offers this count alone; the events can be reached through the GearUIService
    /// class.
    /// </summary>
    int GetEquippedItemsInSetCount(IGearSetDefinition setDefinition);
}

/// <summary>What the gear screens ask about the bag as a whole.</summary>
public sealed class GearUIService(IGearService gearService) : IGearUIService
{
    public event Action? OnItemsLoaded
    {
        add => gearService.OnItemsLoaded += value;
        remove => gearService.OnItemsLoaded -= value;
    }

    public event Action<IGearServiceItem>? OnItemAdded
    {
        add => gearService.OnItemAdded += value;
        remove => gearService.OnItemAdded -= value;
    }

    public event Action<IGearServiceItem>? OnItemRemoved
    {
        add => gearService.OnItemRemoved += value;
        remove => gearService.OnItemRemoved -= value;
    }

    public event Action? OnEquippedItemsChanged
    {
        add => gearService.OnEquippedItemsChanged += value;
        remove => gearService.OnEquippedItemsChanged -= value;
    }

    public int GetEquippedItemsInSetCount(IGearSetDefinition setDefinition) => gearService.GetNumberOfEquippedItemsInSet(setDefinition);
}
