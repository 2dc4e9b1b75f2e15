namespace Brimvale.Common.Data;

/// <summary>What a feature sees of its repository.</summary>
public interface IDataRepository
{
    /// <summary>Raised after every load and after every merge with another device's copy.</summary>
    event Action? OnRepositoryDataLoaded;

    /// <summary>Runs the action when a load finds no stored copy; at once if that has happened.</summary>
    void WhenRepositoryCreated(Action action);

    /// <summary>Runs the action after every load, and at once if the data is loaded.</summary>
    void WhenLoaded(Action action);

    bool IsLoaded();

    /// <summary>Has the data written at the end of the frame; does nothing before it is loaded.</summary>
    void Save();
}
