using Zarnok.Debugging;

namespace Brimvale.Desktop.Outside;

/// <summary>No store lists the game, so none knows of a newer or an older version.</summary>
public sealed class SameVersion : IStoreInfo
{
    public bool IsSandbox => false;

    public void RequestUpdateStatus(Action<AppUpdateStatus> onAnswer) => onAnswer(AppUpdateStatus.SAME_VERSION);
}
