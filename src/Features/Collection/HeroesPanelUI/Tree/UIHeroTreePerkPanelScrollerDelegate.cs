/*
 * Translates between the list's rows, counted from the top, and the tree's entries, counted from
 * the foot. KindOf names a row's kind, and CellOf turns this into the prefab and height.
 */
using System.Numerics;
using Brimvale.Common.Heroes;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.HeroesPanel;

/// <summary>The tree as rows of a list: its crown first, then its entries from the highest down.</summary>
public sealed class UIHeroTreePerkPanelScrollerDelegate(RecycledList list, IInstantiator instantiator,
    UIHeroTreePerkPanelScrollerReferences references, HeroTree tree, Action<IHeroTreePerkServiceItem, Vector2> onUnlock) : IRowSource
{
    const int Crown = -1;

    /// <summary>
    /// One more than the entries, for the crown in row 0.
    /// </summary>
    public int Count => tree.Entries.Count + 1;

    public int KindOf(int index) =>
        index == 0 ? Crown : (int)(tree.Entries[Flip(index)].Node?.Definition.TreePerkType ?? TreePerkType.Empty);

    public float LengthOf(int index) => CellOf(KindOf(index)).Height;
    public SceneObject Create(int kind, SceneObject parent) => instantiator.Instantiate(CellOf(kind).Prefab, parent);
    /// <summary>
    /// The crown's prefab must carry no such cell component: row 0 flips to Count, one past the
    /// last entry.
    /// </summary>
    public void Bind(SceneObject cell, int index) => cell.GetComponent<AUIHeroTreePerkPanelCell>()?.Show(tree, Flip(index), onUnlock);

    /// <summary>
    /// With 10 entries, first locked entry 3 is row 7. When all are passed the index is 10, which
    /// flips to the crown's row 0 and is raised to 1, the highest entry.
    /// </summary>
    public void ScrollToFirstLocked(bool glide) => list.ScrollToRow(Math.Max(Flip(tree.GetFirstLockedIndex()), 1), glide);

    /// <summary>Turns a row into its entry, and back.</summary>
    int Flip(int index) => tree.Entries.Count - index;

    UIHeroTreePerkPanelScrollerReferences.Cell CellOf(int kind) => kind == Crown ? references.CloseCell : (TreePerkType)kind switch
    {
        TreePerkType.Card => references.CardCell,
        TreePerkType.Talent => references.TalentCell,
        TreePerkType.CardSlotUnlock => references.SlotUnlockCell,
        _ => references.EmptyCell,
    };
}
