namespace Brimvale.Common.Guild;

/// <summary>What the members give to their guild each day.</summary>
public interface IGuildEffortService
{
    event Action? OnDataChanged;

    /// <summary>There is something to give or to take.</summary>
    bool ShouldNotif();
}
