using Brimvale.Common.Data;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Injection;

namespace Brimvale.Features.Pantheon;

/// <summary>
/// Unlocks the troops that the player should have: those of levels that gave none when they were reached, and the armoury's first recruit,
/// whose lesson never comes again.
/// </summary>
public sealed class PantheonUnitLevelSyncHandler(IPlayerLevelService levels, IPantheonUnitsService units, IPantheonArmoryConfig armory,
    ITutorialService tutorial, IDataHandler saves) : IInitializable
{
    public void Initialize() => saves.WhenAllDataLoaded(() =>
    {
        if (tutorial.GetPantheonArmoryCompleted() && armory.ArmoryFtueUnit is { } recruit)
            units.GetUnitServiceItem(recruit.GetDefinitionId())?.TryUnlock();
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
