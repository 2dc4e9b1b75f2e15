using Brimvale.Common.Guild;

namespace Brimvale.Features.Guilds;

/// <summary>What the player has done for the guild and the game server has not answered yet. Another device has its own.</summary>
public sealed class WaitingDeedsData : BaseData
{
    public List<ContributionRequest> ForQuests = [];
    public List<ContributionRequest> ForAchievements = [];

    public override void MergeWith(BaseData data) { }
}

/// <param name="Key">None until it is sent. The server counts a deed once for each key.</param>
public sealed record ContributionRequest(string GuildID, GuildTriggerType TriggerType, long Amount, string? Key = null);

public sealed class WaitingDeeds(IDataHandler handler, WaitingDeedsData data) : DataRepository<WaitingDeedsData>(handler, data)
{
    public List<ContributionRequest> ForQuests => _data.ForQuests;
    public List<ContributionRequest> ForAchievements => _data.ForAchievements;
}
