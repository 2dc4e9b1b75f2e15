namespace Brimvale.Features.Guilds;

/// <summary>The claims that the game server was asked for and has not answered. Another device has its own.</summary>
public sealed class GuildClaimsData : BaseData
{
    public List<string> Unanswered = [];

    public override void MergeWith(BaseData data) { }
}

/// <summary>
/// A claim's answer can be lost after the game server has marked it as taken. It then refuses the next try, and only this record
/// tells that the player was never paid.
/// </summary>
public sealed class GuildClaims(IDataHandler handler, GuildClaimsData data) : DataRepository<GuildClaimsData>(handler, data)
{
    const int MostKept = 50;

    public bool IsUnanswered(string claim) => _data.Unanswered.Contains(claim);

    public void Ask(string claim)
    {
        if (IsUnanswered(claim)) return;
        _data.Unanswered.Add(claim);
        if (_data.Unanswered.Count > MostKept) _data.Unanswered.RemoveAt(0);
        Save();
    }

    /// <summary>Call it in the frame that pays, so that both reach the disk together.</summary>
    public void Settle(string claim)
    {
        if (_data.Unanswered.Remove(claim)) Save();
    }
}
