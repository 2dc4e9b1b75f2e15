namespace Brimvale.Common.Time;

/// <summary>When the game was first started on this device, in server time.</summary>
public interface IFirstLaunchTimeProvider
{
    event Action? OnFirstLaunchTimeAvailableChanged;

    bool IsFirstLaunchTimeAvailable();

    DateTime GetFirstLaunchTime();

    /// <summary>Takes the stored time, or else the server's as soon as it is known.</summary>
    void RecordFirstLaunchTimeIfNeeded();
}
