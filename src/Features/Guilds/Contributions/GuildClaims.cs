using Brimvale.Common.Analytics;
using Brimvale.Common.Costs;

namespace Brimvale.Features.Guilds;

/// <summary>What the game server was asked for and has not answered. Another device has its own.</summary>
public sealed class GuildClaimsData : BaseData
{
    public List<AskedClaim> Asked = [];

    public override void MergeWith(BaseData data) { }
}

/// <param name="Key">The server grants the same key again, and no other.</param>
public sealed record AskedClaim(string Claim, string Key);

/// <summary>
/// An answer can be lost after the game server has marked a claim as taken. Only this record tells that the player was never paid, and has
/// the key with which the server says yes again. What costs something is recorded too, since a lost answer must not make it free.
/// </summary>
public sealed class GuildClaims(IDataHandler handler, GuildClaimsData data) : DataRepository<GuildClaimsData>(handler, data)
{
    const int MostKept = 50;

    readonly HashSet<string> _underWay = [];

    /// <summary>The claim of a week's quest.</summary>
    public static string Of(string instanceID, string questId) => $"{instanceID}/{questId}";

    public bool IsUnanswered(string claim) => KeyOf(claim) != null;

    /// <summary>Unanswered, and no answer is under way.</summary>
    public bool IsLost(string claim) => IsUnanswered(claim) && !_underWay.Contains(claim);

    /// <summary>The lost claims that begin like this.</summary>
    public List<string> GetLost(string beginning) =>
    [
        .. _data.Asked.Select(asked => asked.Claim).Where(claim => claim.StartsWith(beginning, StringComparison.Ordinal) && IsLost(claim)),
    ];

    public string? KeyOf(string claim) => _data.Asked.Find(asked => asked.Claim == claim)?.Key;

    /// <summary>Begins a claim, to be ended by one of the next two. Refuses the second half of a double click.</summary>
    /// <param name="key">To be sent along. It stays the same until there is an answer.</param>
    public bool TryAsk(string claim, out string key)
    {
        key = KeyOf(claim) ?? Guid.NewGuid().ToString("N");
        if (!_underWay.Add(claim)) return false;
        if (IsUnanswered(claim)) return true;
        _data.Asked.Add(new(claim, key));
        if (_data.Asked.Count > MostKept) _data.Asked.RemoveAt(0);
        Save();
        return true;
    }

    /// <summary>No answer has come.</summary>
    public void Lose(string claim) => _underWay.Remove(claim);

    /// <summary>
    /// Settles a purchase whose answer was lost, now that the server has shown whose key was the last. With another one this purchase was
    /// never made, but perhaps one on another device, which has paid. Whoever can't pay yet is asked again.
    /// </summary>
    public void SettleLost(string purchase, string? lastKey, Cost price, EAnalyticsPlacementType placement)
    {
        var wasMade = lastKey != null && lastKey == KeyOf(purchase);
        if (!IsLost(purchase) || (wasMade && !price.IsAffordable())) return;
        if (wasMade) price.TryPurchase(null, placement);
        Settle(purchase);
    }

    /// <summary>Call it in the frame that pays, so that both reach the disk together.</summary>
    public void Settle(string claim)
    {
        _underWay.Remove(claim);
        if (_data.Asked.RemoveAll(asked => asked.Claim == claim) > 0) Save();
    }
}
