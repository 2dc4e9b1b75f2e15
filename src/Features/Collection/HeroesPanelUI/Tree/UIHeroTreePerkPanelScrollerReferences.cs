/*
 * Pairs the template of a tree row with the height that row takes, for five kinds of row.
 */
namespace Brimvale.UI.HeroesPanel;

/// <summary>The tree's five kinds of row.</summary>
public sealed class UIHeroTreePerkPanelScrollerReferences : Component
{
    public Cell CardCell = new(), CloseCell = new(), EmptyCell = new(), TalentCell = new(), SlotUnlockCell = new();

    public sealed class Cell
    {
        public Template Prefab;
        public float Height;
    }
}
