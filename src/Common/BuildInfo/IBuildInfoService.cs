namespace Brimvale.Common.Features.BuildInfo;

/// <summary>Keeps with the save what has touched it: which builds, and whether any debug tool.</summary>
public interface IBuildInfoService
{
    /// <summary>Marks the save as changed by a debug tool; does nothing until it has loaded.</summary>
    void UsedDebug();
}
