/*
 * Fills the grid from which a piece to consume is picked. SetTarget builds the list for the piece
 * to be enhanced and shows it at once; the counts and Bind then work on that list.
 */
using Brimvale.Common.Gear;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Gear;

/// <summary>What may go into the fire: the other S-grade pieces of the slot that are enhanced no further, the worn one last.</summary>
public sealed class SGearConsumeSelectScrollerDelegate(IGearService gearService, IInstantiator instantiator, RecycledList scroller,
    Template rowPrefab, int itemsPerRow, Action<ISGradeGearServiceItem> onPick) : IRowSource
{
    List<ISGradeGearServiceItem> _visible = [];

    public int VisibleItemCount => _visible.Count;

    /// <summary>
    /// Rounds up, so seven pieces at six a row take two rows.
    /// </summary>
    public int Count => (_visible.Count + itemsPerRow - 1) / itemsPerRow;

    public void SetTarget(ISGradeGearServiceItem target)
    {
        // A target at level 3 accepts copies from level 0 to 3. False sorts before true, which
        // puts worn pieces at the end.
        _visible =
        [
            .. gearService.SGradeItems
                .Where(item => item != target && item.Definition.SlotType == target.Definition.SlotType)
                .Where(item => item.SGradeEnchantmentLevel <= target.SGradeEnchantmentLevel)
                .OrderBy(item => item.IsEquipped)
                .ThenBy(item => item.Definition.GetDefinitionId(), StringComparer.Ordinal),
        ];
        scroller.Show(this);
    }

    public SceneObject Create(int kind, SceneObject parent) => instantiator.Instantiate(rowPrefab, parent);

    /// <summary>
    /// The last row may be short: with eight pieces at six a row, row 1 starts at 6 and gets min(6,
    /// 8 - 6) = 2.
    /// </summary>
    public void Bind(SceneObject cell, int index) => cell.GetComponent<UISGearConsumeGridRow>()!
        .Configure(_visible, index * itemsPerRow, Math.Min(itemsPerRow, _visible.Count - index * itemsPerRow), onPick);
}
