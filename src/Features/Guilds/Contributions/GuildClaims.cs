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

    readonly HashSet<string> _underWay = [];

    /// <summary>The claim of a week's quest.</summary>
    public static string Of(string instanceID, string questId) => $"{instanceID}/{questId}";

    public bool IsUnanswered(string claim) => _data.Unanswered.Contains(claim);

    /// <summary>Unanswered, and no answer is under way.</summary>
    public bool IsLost(string claim) => IsUnanswered(claim) && !_underWay.Contains(claim);

    /// <summary>Begins a claim, to be ended by one of the next two. Refuses the second half of a double click.</summary>
    /// <param name="isSecondTry">An earlier one was lost, so that a refusal may mean that it had gone through.</param>
    public bool TryAsk(string claim, out bool isSecondTry)
    {
        isSecondTry = IsUnanswered(claim);
        if (!_underWay.Add(claim)) return false;
        if (isSecondTry) return true;
        _data.Unanswered.Add(claim);
        if (_data.Unanswered.Count > MostKept) _data.Unanswered.RemoveAt(0);
        Save();
        return true;
    }

    /// <summary>No answer has come.</summary>
    public void Lose(string claim) => _underWay.Remove(claim);

    /// <summary>Call it in the frame that pays, so that both reach the disk together.</summary>
    public void Settle(string claim)
    {
        _underWay.Remove(claim);
        if (_data.Unanswered.Remove(claim)) Save();
    }
}
