/*
 * Keeps each card's level and shards by definition id and saves after a change. A card without an
 * entry reads as level 0 with 0 shards, and the setters compare with that first, so writing 0 to
 * an untouched card creates nothing. When data is found, entries under retired ids are folded into
 * their replacements.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.CardUpgrades;

/// <summary>A card gets its entry with its first shard or level, so that an untouched one never outweighs another device's.</summary>
public sealed class CardUpgradeRepository(IDataHandler handler, CardUpgradeDatas data) : DataRepository<CardUpgradeDatas>(handler, data)
{
    static readonly (string Retired, string Replacement)[] DeprecatedDefinitionIds =
    [
        ("ND Defense 1", "ND Defense 50%"),
        ("ND Defense 3", "ND Defense 3 - revamp"),
        ("ND Crit Chance +20%", "ND Crit Chance +15%"),
    ];

    public int GetLevel(string definitionId) => _data.Find(definitionId)?.Level ?? 0;

    public int GetShardsAmount(string definitionId) => _data.Find(definitionId)?.ShardsAmount ?? 0;

    public void SetLevel(string definitionId, int level)
    {
        if (level == GetLevel(definitionId)) return;

        GetOrCreate(definitionId).Level = level;
        Save();
    }

    public void SetShardsAmount(string definitionId, int shardsAmount)
    {
        if (shardsAmount == GetShardsAmount(definitionId)) return;

        GetOrCreate(definitionId).ShardsAmount = shardsAmount;
        Save();
    }

    protected override void OnDataFound()
    {
        foreach (var (retired, replacement) in DeprecatedDefinitionIds)
        {
            if (_data.Find(retired) is { } old) Migrate(old, GetOrCreate(replacement));
        }
    }

    void Migrate(CardUpgradeData old, CardUpgradeData target)
    {
        // The higher level wins and brings its shards; a lower old level leaves the target alone.
        // Old level 3 with 5 shards against level 2 with 40 gives level 3 with 5.
        if (target.Level < old.Level) (target.Level, target.ShardsAmount) = (old.Level, old.ShardsAmount);
        else if (target.Level == old.Level) target.ShardsAmount = Math.Max(target.ShardsAmount, old.ShardsAmount);
        // Removing here does not disturb the caller's loop, which runs over the id pairs and not
        // over this list.
        _data.CardUpgrades.Remove(old);
        Save();
    }

    CardUpgradeData GetOrCreate(string definitionId)
    {
        if (_data.Find(definitionId) is { } known) return known;

        _data.CardUpgrades.Add(new CardUpgradeData { DefinitionId = definitionId });
        return _data.CardUpgrades[^1];
    }
}
