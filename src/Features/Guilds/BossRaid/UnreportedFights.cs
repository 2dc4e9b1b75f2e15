using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Brimvale.Features.Guilds;

/// <summary>The fights that the game server has not answered yet, oldest first. Another device has its own.</summary>
public sealed class UnreportedFightsData : BaseData
{
    public List<UnreportedFight> Fights = [];

    public override void MergeWith(BaseData data) { }
}

/// <param name="Key">The server counts a fight once for each key, however often it hears of it.</param>
public sealed record UnreportedFight(string Key, string EventID, int BossIndex, int Damage, string HeroID)
{
    /// <summary>The same on each device that has read the older save.</summary>
    public UnreportedFight WithKey()
    {
        var name = string.Create(CultureInfo.InvariantCulture, $"{EventID} {BossIndex} {Damage} {HeroID}");
        return this with { Key = new Guid(SHA256.HashData(Encoding.UTF8.GetBytes(name)).AsSpan(0, 16)).ToString("N") };
    }
}

public sealed class UnreportedFights(IDataHandler handler, UnreportedFightsData data) : DataRepository<UnreportedFightsData>(handler, data)
{
    public IReadOnlyList<UnreportedFight> All => _data.Fights;

    /// <summary>What an answer pays or tells belongs in other documents.</summary>
    public bool CanBeAnswered => IsLoaded() && _dataHandler.IsAllDataLoaded();

    /// <summary>A fight that the server counted and the disk has not got would never be paid.</summary>
    public void WhenWritten(Action report) => _dataHandler.WhenSavedLocally(report);

    public void Add(UnreportedFight fight)
    {
        _data.Fights.Add(fight);
        Save();
    }

    public void Remove(UnreportedFight fight)
    {
        if (_data.Fights.Remove(fight)) Save();
    }
}
