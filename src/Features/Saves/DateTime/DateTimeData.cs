/*
 * Holds the play time that is saved; a merge keeps the longer of two, not their sum.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.Time;

public sealed class DateTimeData : BaseData
{
    /// <summary>In whole seconds.</summary>
    public long PlayTime;

    public override void MergeWith(BaseData data) => PlayTime = Math.Max(PlayTime, ((DateTimeData)data).PlayTime);
}
