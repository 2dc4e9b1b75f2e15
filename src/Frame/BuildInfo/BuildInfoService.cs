/*
 * Once the data has loaded, records the running build by the module version id of the entry
 * assembly, or of this assembly if there is no entry one.
 */
using System.Reflection;
using Brimvale.Common.Features.BuildInfo;

namespace Brimvale.Features.BuildInfo;

public sealed class BuildInfoService : IBuildInfoService
{
    readonly BuildInfoRepository _buildInfoRepository;

    public BuildInfoService(BuildInfoRepository buildInfoRepository)
    {
        _buildInfoRepository = buildInfoRepository;
        var program = Assembly.GetEntryAssembly() ?? typeof(BuildInfoService).Assembly;
        buildInfoRepository.WhenLoaded(() => buildInfoRepository.UpdateBuildData(program.ManifestModule.ModuleVersionId.ToString("N")));
    }

    public void UsedDebug()
    {
        // A call before loading is dropped, not kept for later.
        if (_buildInfoRepository.IsLoaded()) _buildInfoRepository.SetUsedDebugs(true);
    }
}
