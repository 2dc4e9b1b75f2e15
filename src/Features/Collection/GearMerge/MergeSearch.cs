using Brimvale.Common.Gear;

namespace Brimvale.Features.GearMerge;

/// <summary>One merge that can be done: what it uses up, and what comes of it.</summary>
public readonly record struct PossibleMerge(MergeableGearItem[] Items, int ResultRarity);

/// <summary>Works merges out without doing them.</summary>
public sealed class MergeSearch(IGearConfig config, int maxRarity)
{
    public int GetCountToMerge(int rarity) => rarity >= maxRarity ? config.MaxRarityItemsCountToMergeToSGrade : config.ItemsCountToMerge;

    /// <summary>Like pieces are taken in the pool's order, so the last of them are the ones left over.</summary>
    public IEnumerable<PossibleMerge> Find(IEnumerable<MergeableGearItem> pool) =>
        from alike in pool.GroupBy(item => new MergeableGearItem(item.DefinitionId, item.Rarity)).OrderBy(alike => alike.Key)
        let count = GetCountToMerge(alike.Key.Rarity)
        from items in alike.Chunk(count)
        where items.Length == count
        select new PossibleMerge(items, alike.Key.Rarity >= maxRarity ? 0 : alike.Key.Rarity + 1);

    /// <summary>Replaces pieces by their results until nothing more merges below the highest rarity; returns how many did.</summary>
    public int Cascade(List<MergeableGearItem> pool)
    {
        var done = 0;
        while (Find(pool.Where(item => item.Rarity < maxRarity)).ToList() is { Count: > 0 } pass)
        {
            var used = pass.SelectMany(merge => merge.Items).CountBy(item => item).ToDictionary();
            pool.RemoveAll(item => used.ContainsKey(item) && used[item]-- > 0);

            // Results go first, so that they are used up before what the player has in the bag.
            pool.InsertRange(0, pass.Select(merge => new MergeableGearItem(merge.Items[0].DefinitionId, merge.ResultRarity)));
            done += pass.Count;
        }

        return done;
    }
}
