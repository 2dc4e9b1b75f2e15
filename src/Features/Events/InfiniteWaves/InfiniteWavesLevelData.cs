using System.ComponentModel.DataAnnotations;
using Brimvale.Common.Battle;
using Brimvale.Common.Data;
using Brimvale.Common.Time;

namespace Brimvale.Features.Events.InfiniteWaves;

/// <summary>The battle of the last attempt.</summary>
public sealed class InfiniteWavesLevelData : ResumableLevelData
{
    /// <summary>It can be resumed only in this round.</summary>
    public string RoundId = "";
    [SavedDate(EClock.Server, NamesWindow = true)] public DateTime RoundStart;

    /// <summary>The chapter whose strength the cards have.</summary>
    [Range(0, 9999)] public int ScalableChapterIndex;

    /// <summary>The later round's battle holds; within a round, one that has ended or come further.</summary>
    public override void MergeWith(BaseData data)
    {
        var other = (InfiniteWavesLevelData)data;
        var isBehind = other.RoundId == RoundId
            ? (HasEnded, WaveIndex).CompareTo((other.HasEnded, other.WaveIndex)) < 0
            : RoundStart < other.RoundStart;
        if (!isBehind) return;
        base.MergeWith(other);
        (RoundId, RoundStart, ScalableChapterIndex, HasEnded) =
            (other.RoundId, other.RoundStart, other.ScalableChapterIndex, other.HasEnded);
    }
}

public sealed class InfiniteWavesLevelRepository(IDataHandler handler, InfiniteWavesLevelData data, IJsonSerializer serializer)
    : BattleLevelRepository<InfiniteWavesLevelData>(handler, data, serializer);
