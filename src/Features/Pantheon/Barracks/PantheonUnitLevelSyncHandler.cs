using Brimvale.Common.Data;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Pantheon;

/// <summary>Unlocks the troops of levels that the player reached before those levels gave any.</summary>
public sealed class PantheonUnitLevelSyncHandler(IPlayerLevelService levels, IPantheonUnitsService units, IDataHandler saves)
    : IInitializable
{
    public void Initialize() => saves.WhenAllDataLoaded(() =>
    {
        foreach (var reward in levels.GetSeenRewards<IPantheonUnitRewardDefinition>())
            units.GetUnitServiceItem(reward.PantheonUnitDefinitionId)?.TryUnlock();
    });
}

static class SeenLevels
{
    /// <summary>The rewards of one kind of all levels up to the last that was announced.</summary>
    public static IEnumerable<T> GetSeenRewards<T>(this IPlayerLevelService levels) =>
        levels.GetAllLevel().Take(levels.GetLastLevelSeen() + 1).SelectMany(level => level.Rewards).OfType<T>();
}
