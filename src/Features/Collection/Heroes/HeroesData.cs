/*
 * Defines the saved records of the heroes and how two copies of them merge. HeroesData pairs
 * records by Id, and HeroData merges a pair by keeping the greater progress. Records of one hero
 * made on two devices have different ids and stay apart here; HeroesRepository joins them by
 * definition after loading.
 */
using System.ComponentModel.DataAnnotations;
using Brimvale.Common.Data;

namespace Brimvale.Features.Heroes;

public sealed class HeroesData : BaseData
{
    public List<HeroData> Heroes = [];

    public override void MergeWith(BaseData data)
    {
        foreach (var other in ((HeroesData)data).Heroes)
        {
            if (Heroes.Find(hero => hero.Id == other.Id) is { } hero) hero.MergeWith(other);
            else Heroes.Add(other);
        }
    }
}

public sealed class HeroData(string id, string definitionId, bool isUnlocked, int level)
{
    /// <summary>Pairs the copies of this record in a merge; everything else goes by the definition.</summary>
    public string Id = id;

    public readonly string DefinitionId = definitionId;
    public bool IsUnlocked = isUnlocked;
    /// <summary>
    /// The attribute doesn't check assignments; only a validator that reads it does.
    /// </summary>
    [Range(1, 200)] public int Level = level;
    public int HeroUnlockCardsAmount;
    public int HeroCardsAmount;

    /// <summary>A perk is acquired exactly when it is listed.</summary>
    public List<PerkData> Perks = [];

    public List<TreePerkData> TreePerks = [];

    public PerkData? FindPerk(string perkId) => Perks.Find(perk => perk.PerkId == perkId);
    public TreePerkData? FindTreePerk(string perkId) => TreePerks.Find(perk => perk.PerkId == perkId);

    public void MergeWith(HeroData other)
    {
        IsUnlocked |= other.IsUnlocked;
        // The higher value wins, not the sum: levels 3 and 5 give 5.
        Level = Math.Max(Level, other.Level);
        HeroUnlockCardsAmount = Math.Max(HeroUnlockCardsAmount, other.HeroUnlockCardsAmount);
        HeroCardsAmount = Math.Max(HeroCardsAmount, other.HeroCardsAmount);
        foreach (var perk in other.Perks)
        {
            // A perk already listed keeps its own equipped flag. One taken over brings its flag
            // along, so two perks of a kind can end up equipped.
            if (FindPerk(perk.PerkId) == null) Perks.Add(perk);
        }

        foreach (var perk in other.TreePerks)
        {
            // An entry may exist with Acquired false, so the flags are combined and true on either
            // side wins.
            if (FindTreePerk(perk.PerkId) is { } own) own.Acquired |= perk.Acquired;
            else TreePerks.Add(perk);
        }
    }
}

public sealed class PerkData
{
    public string PerkId = "";
    public bool IsEquipped;
}

public sealed class TreePerkData
{
    public string PerkId = "";
    public bool Acquired;
}
