namespace Zarnok.Debugging;

public enum AppUpdateStatus
{
    SAME_VERSION,

    /// <summary>The installed version is ahead of the store's.</summary>
    TEST_MODE,

    NEED_UPDATE,

    /// <summary>The store doesn't list the program.</summary>
    UNKNOWN,
}

/// <summary>What the store that the program came from knows of it.</summary>
public interface IStoreInfo
{
    bool IsSandbox { get; }

    void RequestUpdateStatus(Action<AppUpdateStatus> onAnswer);
}
