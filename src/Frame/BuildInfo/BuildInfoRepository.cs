/*
 * Notes in the save which builds ran with it and whether debugging was used, and saves only when a
 * value changes.
 */
using System.Diagnostics;
using Brimvale.Common.Data;

namespace Brimvale.Features.BuildInfo;

public sealed class BuildInfoRepository(IDataHandler dataHandler, BuildInfoData data) : DataRepository<BuildInfoData>(dataHandler, data)
{
    const int MaxBuilds = 10;

    public void UpdateBuildData(string buildHash)
    {
        var isNewToDebugger = Debugger.IsAttached && !_data.UsedEditor;
        var isNewBuild = !_data.LastBuildHashes.Contains(buildHash);
        _data.UsedEditor |= isNewToDebugger;
        // With 10 hashes stored, TakeLast(9) drops the oldest before the new one goes last.
        if (isNewBuild) _data.LastBuildHashes = [.. _data.LastBuildHashes.TakeLast(MaxBuilds - 1), buildHash];
        if (isNewToDebugger || isNewBuild) Save();
    }

    public void SetUsedDebugs(bool usedDebugs)
    {
        if (_data.UsedDebugs == usedDebugs) return;
        _data.UsedDebugs = usedDebugs;
        Save();
    }
}
