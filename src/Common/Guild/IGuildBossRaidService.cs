using System.Numerics;
using Brimvale.Common.Campaign;
using Brimvale.Common.Units;

namespace Brimvale.Common.Guild;

public interface IGuildBossRaidService
{
    /// <summary>Asks the server for the raid of the player's guild.</summary>
    void Fetch(Action? onSuccess, Action? onFailure, bool displayErrors);

    /// <summary>The boss of the current raid; none while there is no raid.</summary>
    IGuildBossRaidBalancingServiceItem? GetBalancingServiceItem();

    /// <summary>A blank record while there is no raid.</summary>
    IGuildBossRaidData GetBossRaidData();
}

public enum EGuildBossRaidState { Disabled, Preview, OnGoing, Finished }

public interface IGuildBossRaidData
{
    /// <summary>The hero whom this raid favours, if any.</summary>
    string? BoostedHeroID { get; }

    /// <summary>In the server's time.</summary>
    DateTime EndTime { get; }

    EGuildBossRaidState State { get; }
}

public interface IGuildBossRaidBalancingServiceItem
{
    int BossLevel { get; }

    IChapterDefinition? GetCurrentDifficultyChapterDefinition();
    string GetBossName();
    IDisplayableUnitDefinition GetDisplayableUnitDefinition();

    /// <summary>The clip with which the boss greets the hero before the battle, if it has one.</summary>
    string? GetTransitionAnimationClip();

    float GetUIScale();
    Vector2 GetUIOffset();
}
