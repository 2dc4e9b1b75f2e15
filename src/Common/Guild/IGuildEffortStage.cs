using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;

namespace Brimvale.Common.Guild;

/// <summary>One filling of the jar: each member gives a turn a day, and together they open it.</summary>
public interface IGuildEffortStage
{
    string GetGuildID();
    int GetStageID();

    /// <summary>The turns that it takes.</summary>
    int GetTargetContribution();

    bool GetClaimed();
    void SetClaimed(bool claimed);
    bool CanClaim();
    int GetContributorCount();

    /// <summary>Leaves out those who are no longer in the guild.</summary>
    List<IGuildMember> GetContributorListFromGuild(ITolvatGuild guild);

    /// <param name="lastReset">When the day began.</param>
    bool CanContribute(DateTime lastReset);

    /// <summary>The claim key of the player's last turn, of this jar or one before it. None if the game sent none.</summary>
    string? GetLastContributionKey();
}

public interface IGuildEffortConfig
{
    /// <summary>In diamonds.</summary>
    int GetDiamondTurnPrice();

    IEnumerable<IReward> GetRewards(Container container);
}
