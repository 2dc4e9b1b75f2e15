using Brimvale.Common.Guild;
using Brimvale.Common.Time;

namespace Brimvale.Features.Guilds;

/// <summary>What the player has seen of the guilds. Dates are packed by <see cref="DateTime.ToBinary"/>.</summary>
public sealed class TolvatGuildData : BaseData
{
    public bool OnboardingSeen;
    [SavedDate(EClock.Device)] public Dictionary<GuildLastViewEnum, long> LastViewDic = [];

    /// <summary>0 for a player who never joined one.</summary>
    [SavedDate(EClock.Server)] public long JoinTimestampBinary;

    /// <summary>Each device keeps its own: nothing here is progress.</summary>
    public override void MergeWith(BaseData other) { }
}
