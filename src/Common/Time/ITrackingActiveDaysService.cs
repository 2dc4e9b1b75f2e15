namespace Brimvale.Common.Time;

/// <summary>Counts the server days on which the game ran.</summary>
public interface ITrackingActiveDaysService
{
    /// <summary>False until the server's time is known and the count is loaded.</summary>
    bool IsInitialized();

    int GetAmountOfActiveDays();
}
