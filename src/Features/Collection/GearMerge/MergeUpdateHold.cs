using Brimvale.Common.Gear;

namespace Brimvale.Features.GearMerge;

public static class MergeUpdateHold
{
    /// <summary>Locks the possible merges until the result is disposed, so that a failure cannot leave them locked.</summary>
    public static IDisposable HoldUpdates(this IGearMergeService merges)
    {
        merges.LockMergesUpdate();
        return new Hold(merges);
    }

    sealed class Hold(IGearMergeService merges) : IDisposable
    {
        public void Dispose() => merges.UnlockMergesUpdate();
    }
}
