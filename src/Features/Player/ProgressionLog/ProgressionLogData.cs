/*
 * Holds the progression log as one text; merging prefers the other side's unless null.
 */
namespace Brimvale.Features.ProgressionLog;

public sealed class ProgressionLogData : BaseData
{
    public string? ProgressionInfo;

    public override void MergeWith(BaseData data) => ProgressionInfo = ((ProgressionLogData)data).ProgressionInfo ?? ProgressionInfo;
}
