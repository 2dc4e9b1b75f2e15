using Brimvale.Common.Battle;
using Brimvale.Common.Data;

namespace Brimvale.Features.GameModes.MainChapters;

/// <summary>The last chapter battle. It can be resumed only while the campaign says that one is on, and it has not ended.</summary>
public sealed class ChapterLevelData : ResumableLevelData
{
    /// <summary>The other copy's battle holds, unless it is over or this one is open and has come further.</summary>
    public override void MergeWith(BaseData data)
    {
        var other = (ChapterLevelData)data;
        var isAhead = CanBeResumed() && (ChapterIndex, WaveIndex).CompareTo((other.ChapterIndex, other.WaveIndex)) > 0;
        if (!other.CanBeResumed() || isAhead) return;

        base.MergeWith(other);
        HasEnded = false;
    }
}
