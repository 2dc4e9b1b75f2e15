using System.ComponentModel.DataAnnotations;
using Brimvale.Common.Data;
using Brimvale.Common.Definitions;
using Brimvale.Common.Gear;

namespace Brimvale.Features.Gear;

public sealed class GearData : BaseData
{
    /// <summary>A device that has unsent changes and missed more merged pieces than these gets the oldest of them back.</summary>
    const int GivenUpIdsKept = 2000;

    /// <summary>What two spare pieces of the highest rarity score.</summary>
    const double SGradeScore = 486;

    public List<GearItemData> GearItems = [];
    public List<GearSlotData> GearSlots = [];
    public List<SGradeGearItemData> SGradeItems = [];
    public int TotalGearReceivedCount;

    /// <summary>The pieces last merged or burnt: they tell a piece that was given up from one that another device never saw.</summary>
    public List<string> GivenUpIds = [];

    double Score => GearItems.Sum(item => Math.Pow(3, item.Rarity)) + SGradeItems.Sum(item => SGradeScore * (1.0 + item.EnchantmentLevel));

    public void GiveUp(AGearItemData item)
    {
        GivenUpIds.AddRange(item.GetIdsSoFar());
        if (GivenUpIds.Count > GivenUpIdsKept) GivenUpIds.RemoveRange(0, GivenUpIds.Count - GivenUpIdsKept);
    }

    /// <summary>Keeps every piece that neither copy gave up, and the higher of all levels. The richer copy says what is worn.</summary>
    public override void MergeWith(BaseData data)
    {
        var other = (GearData)data;
        var (richer, poorer) = Score >= other.Score ? (this, other) : (other, this);
        HashSet<string> givenUp = [.. GivenUpIds, .. other.GivenUpIds];

        var enhancements = SGradeItems.Concat(other.SGradeItems).ToLookup(item => item.Id, item => item.EnchantmentLevel);
        foreach (var item in SGradeItems.Concat(other.SGradeItems)) item.EnchantmentLevel = enhancements[item.Id].Max();
        GearItems = Join(richer.GearItems, poorer.GearItems, givenUp);
        SGradeItems = Join(richer.SGradeItems, poorer.SGradeItems, givenUp);

        GearSlots = [.. GearSlots.Concat(other.GearSlots).GroupBy(slot => slot.SlotType, (_, copies) => copies.MaxBy(slot => slot.Level)!)];
        GivenUpIds = [.. other.GivenUpIds.Union(GivenUpIds).TakeLast(GivenUpIdsKept)];
        TotalGearReceivedCount = Math.Max(TotalGearReceivedCount, other.TotalGearReceivedCount);
    }

    static List<T> Join<T>(List<T> richer, List<T> poorer, HashSet<string> givenUp) where T : AGearItemData
    {
        var strangers = poorer.ExceptBy(richer.Select(item => item.Id), item => item.Id).ToList();
        foreach (var item in strangers) item.IsEquipped = false;
        return [.. richer.Concat(strangers).Where(item => !givenUp.Contains(item.GetIdsSoFar().Last()))];
    }
}

public abstract class AGearItemData
{
    public string Id = "";
    public bool IsEquipped;

    /// <summary>One for each state that the piece has been in, the present one last.</summary>
    public virtual IEnumerable<string> GetIdsSoFar() => [Id];
}

public sealed class GearItemData : AGearItemData, IDefinitionIdProvider
{
    public string DescriptionId = "";
    public int Rarity;

    public string GetDefinitionId() => DescriptionId;
}

/// <summary>It has no rarity of its own: that follows the ordinary pieces.</summary>
public sealed class SGradeGearItemData : AGearItemData
{
    /// <summary>Far above the top of any piece: it only keeps a spoilt save from being counted through.</summary>
    const int LevelsToldApart = 20;

    public string DefinitionId = "";
    [Range(0, int.MaxValue)] public int EnchantmentLevel;

    /// <summary>A piece that was burnt on one device is not the piece that another has enhanced further meanwhile.</summary>
    public override IEnumerable<string> GetIdsSoFar() =>
        Enumerable.Range(1, Math.Min(EnchantmentLevel, LevelsToldApart)).Select(level => $"{Id}+{level}").Prepend(Id);
}

public sealed class GearSlotData
{
    public GearSlotType SlotType;
    [Range(1, int.MaxValue)] public int Level = 1;
}
