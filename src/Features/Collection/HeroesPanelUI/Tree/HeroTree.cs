using Brimvale.Common.Heroes;

namespace Brimvale.UI.HeroesPanel;

/// <summary>A hero's tree from its foot upwards: a row for each level, followed by the nodes that this level opens.</summary>
public sealed class HeroTree
{
    public HeroTree(IHeroServiceItem hero)
    {
        Hero = hero;
        var rows = Enumerable.Range(2, Math.Max(0, hero.GetMaxLevel() - 1)).Select(level => new Entry(level, null));
        var nodes = hero.GetTreePerks().Select(node => new Entry(node.GetRequiredLevel(), node));
        Entries = [.. rows.Concat(nodes).OrderBy(entry => entry.Level)];
    }

    public IHeroServiceItem Hero { get; }
    public IReadOnlyList<Entry> Entries { get; }

    /// <summary>The first entry that is not passed; their number when all are.</summary>
    public int GetFirstLockedIndex() =>
        Entries.TakeWhile(entry => entry.Level <= Hero.GetLevel() && entry.Node is null or { Status: TreePerkStatus.Acquired }).Count();

    /// <param name="Node">None for a level's row.</param>
    public sealed record Entry(int Level, IHeroTreePerkServiceItem? Node);
}
