using Brimvale.Common.Data;

namespace Brimvale.Features.BuildInfo;

public sealed class BuildInfoData : BaseData
{
    /// <summary>The save has been played under a debugger.</summary>
    public bool UsedEditor;

    public bool UsedDebugs;

    /// <summary>The last builds that ran with this save, oldest first.</summary>
    public List<string> LastBuildHashes = [];

    public override void MergeWith(BaseData data)
    {
        var other = (BuildInfoData)data;
        UsedEditor |= other.UsedEditor;
        UsedDebugs |= other.UsedDebugs;
        LastBuildHashes = [.. other.LastBuildHashes];
    }
}
