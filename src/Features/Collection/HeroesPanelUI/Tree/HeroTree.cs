using Brimvale.Common.Heroes;

namespace Brimvale.UI.HeroesPanel;

/// <summary>A hero's tree from its foot upwards: a row for each level, followed by the nodes that this level opens.</summary>
public sealed class HeroTree
{
    public HeroTree(IHeroServiceItem hero)
    {
        Hero = hero;
        var nodes = hero.GetTreePerks().Select(node => new Entry(node.GetRequiredLevel(), node)).ToList();
        var top = nodes.Select(node => node.Level).Append(hero.GetMaxLevel() - 1).Max();
        var rows = Enumerable.Range(2, Math.Max(0, top - 1)).Select(level => new Entry(level, null));
        Entries = [.. rows.Concat(nodes).OrderBy(entry => entry.Level)];
    }

    public IHeroServiceItem Hero { get; }
    public IReadOnlyList<Entry> Entries { get; }

    /// <summary>The first entry that is not passed; their number when all are.</summary>
    public int GetFirstLockedIndex() =>
        Entries.TakeWhile(entry => entry.Level <= Hero.GetLevel() && entry.Node is null or { Status: TreePerkStatus.Acquired }).Count();

    /// <summary>Whether this entry is the first of a level that the hero has not reached.</summary>
    public bool MarksALevel(int index) =>
        Hero.GetLevel() < Entries[index].Level && (index == 0 || Entries[index - 1].Level < Entries[index].Level);

    /// <param name="Node">None for a level's row.</param>
    public sealed record Entry(int Level, IHeroTreePerkServiceItem? Node);
}
