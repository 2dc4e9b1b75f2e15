/*
 * Holds one stage of a guild effort and works out from its flags and contributors whether the
 * player may contribute or claim. Whether the target was met is settled at construction; later
 * only SetClaimed changes the outcome, and a claimed stage allows neither action.
 */
using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

public sealed class GuildEffortStage(string guildID, int stageID, int targetContribution, bool canBeClaimed, bool claimed,
    List<GuildEffortStage.ContributorInfo> contributors, long lastPlayerContributionUnix, string? lastContributionKey) : IGuildEffortStage
{
    /// <summary>
    /// With a target of 5, five contributors make the stage claimable even if the flag passed in is
    /// false.
    /// </summary>
    readonly bool _canBeClaimed = canBeClaimed || contributors.Count == targetContribution;
    readonly DateTime _lastContribution = DateTime.UnixEpoch.AddSeconds(lastPlayerContributionUnix);
    bool _claimed = claimed;

    public string GetGuildID() => guildID;
    public int GetStageID() => stageID;
    public int GetTargetContribution() => targetContribution;
    public bool GetClaimed() => _claimed;
    public void SetClaimed(bool claimed) => _claimed = claimed;
    public bool CanClaim() => _canBeClaimed && !_claimed;
    /// <summary>
    /// A finished stage reports the full target, even when the contributor list is shorter.
    /// </summary>
    public int GetContributorCount() => _canBeClaimed || _claimed ? targetContribution : contributors.Count;
    /// <summary>
    /// A contribution made at or after lastReset blocks another until a later reset. Comparing
    /// DateTime values ignores their Kind, so lastReset has to be in UTC like _lastContribution.
    /// </summary>
    public bool CanContribute(DateTime lastReset) => !_canBeClaimed && !_claimed && _lastContribution < lastReset;
    public string? GetLastContributionKey() => lastContributionKey;

    /// <summary>
    /// Contributors who have left the guild are dropped, so this list can be shorter than
    /// GetContributorCount.
    /// </summary>
    public List<IGuildMember> GetContributorListFromGuild(ITolvatGuild guild) =>
        guild.GetMembers().FindAll(member => contributors.Exists(each => each.UserID == member.GetProfile().GetUserInfo().UserID));

    public sealed record ContributorInfo(string UserID, DateTime Date);
}
