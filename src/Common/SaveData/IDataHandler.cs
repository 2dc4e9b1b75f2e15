using Brimvale.Common.Time;

namespace Brimvale.Common.Data;

/// <summary>Loads every repository at the start and writes those that ask for it.</summary>
public interface IDataHandler
{
    /// <summary>A save is being read or merged, so what services announce now is nothing that the player has just done.</summary>
    bool IsFilling { get; }

    /// <summary>The player's saves are only on the server, and the load waits for them.</summary>
    bool IsAwaitingSaves { get; }

    void RegisterData(IBaseDataRepository repository);

    /// <summary>Queues the repository; it is written once at the end of the frame, however often it asks.</summary>
    void Save(IBaseDataRepository repository);

    /// <summary>Runs the callback at the end of a frame, this one at the earliest, when all that was saved so far is on the disk.</summary>
    void WhenSavedLocally(Action callback);

    /// <summary>Fills every registered repository, or tells it that nothing is stored.</summary>
    Task LoadAllData(Action? onComplete = null, Action<float>? onProgress = null, bool forceLoad = false);

    /// <summary>Exports the whole save: one JSON object of class names and their documents as strings.</summary>
    string SerializeDataToJson();

    /// <summary>Replaces the whole stored save by an export, and saves nothing more until the next load: restart the game.</summary>
    /// <exception cref="ArgumentException">The text is no export; nothing has changed.</exception>
    void LoadDataFromJson(string data);

    List<IBaseDataRepository> GetRepositories();

    /// <summary>Deletes what this device has stored; the live data stays until the game restarts.</summary>
    void ClearData();

    /// <summary>The same, and nothing more is saved until the next load: the live data belongs to an account that was left.</summary>
    void Abandon();

    /// <summary>Merges what another of the player's devices has saved of this since. Without the server's answer nothing happens.</summary>
    Task CatchUp(IBaseDataRepository repository);

    /// <summary>Whether another of the player's devices has saved anything since; null if the server doesn't answer.</summary>
    Task<bool?> IsBehind();

    /// <summary>Sends at once what the server lacks, and answers whether all of it has arrived.</summary>
    Task<bool> SendEverything();

    /// <summary>Sends nothing more until <see cref="ResumeSending"/>; completes when what was under way has ended.</summary>
    Task HoldSending();

    void ResumeSending();

    /// <summary>From now on every date that is read or merged is held to its <see cref="SavedDateAttribute"/>.</summary>
    void JudgeDatesBy(IDateTimeService clock);

    /// <summary>The clock has turned out to be behind: pulls back what can't be, and tells the features as after a load.</summary>
    void PullDatesBack(ILog log);

    bool IsAllDataLoaded();

    /// <summary>Runs the callback once, when everything is loaded; at once if it is.</summary>
    void WhenAllDataLoaded(Action callback);
}
