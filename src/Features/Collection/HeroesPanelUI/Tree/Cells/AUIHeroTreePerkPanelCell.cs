using System.Numerics;
using Brimvale.Common.Heroes;

namespace Brimvale.UI.HeroesPanel;

/// <summary>An entry of the tree. They hang to the right and the left in turn.</summary>
public abstract class AUIHeroTreePerkPanelCell : Component
{
    UIHeroTreePerkPanelGenericCell _genericCell;

    public virtual void Show(HeroTree tree, int index, Action<IHeroTreePerkServiceItem, Vector2> onUnlock)
    {
        var (level, node) = tree.Entries[index];
        var isUnlocked = node == null ? index < tree.GetFirstLockedIndex() : node.Status == TreePerkStatus.Acquired;
        _genericCell.Show(isRight: index % 2 == 0, isUnlocked, tree.MarksALevel(index), level);
    }
}
