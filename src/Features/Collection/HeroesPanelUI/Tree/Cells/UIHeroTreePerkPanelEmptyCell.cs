/*
 * Shows a level's row with the gain in three stats over the level before. Each gain is the
 * difference of two totals, which GetFinalStat builds from the modifiers the stats service gives
 * for a level.
 */
using System.Numerics;
using Brimvale.Common.Heroes;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.HeroesPanel;

/// <summary>What a level adds to attack, health and defence.</summary>
public sealed class UIHeroTreePerkPanelEmptyCell : AUIHeroTreePerkPanelCell
{
    Text _levelText, _atkText, _hpText, _defText;
    IHeroStatsService _stats;

    void Construct(IHeroStatsService stats) => _stats = stats;

    public override void Show(HeroTree tree, int index, Action<IHeroTreePerkServiceItem, Vector2> onUnlock)
    {
        base.Show(tree, index, onUnlock);
        RefreshStats(tree.Hero.GetDefinition(), tree.Entries[index].Level);
    }

    void RefreshStats(IHeroDefinition hero, int level)
    {
        _levelText.SetKey("heroes.level", level);
        (_atkText.Value, _hpText.Value, _defText.Value) = (Gain(SA.Attack), Gain(SA.Health), Gain(SA.Defense));

        // A stat of 112 at level 4 and 120 at level 5 gives a gain of 8 for level 5. HeroTree
        // starts its rows at level 2, so the lower level is at least 1.
        string Gain(StatAttribute stat) =>
            $"+{NumberFormatter.Format(GetFinalStat(hero, level, stat) - GetFinalStat(hero, level - 1, stat))}";
    }

    BigFloat GetFinalStat(IHeroDefinition hero, int level, StatAttribute stat)
    {
        var stats = new RuntimeStatsContainer();
        foreach (var bonus in _stats.GetMetaStatModifiersForLevel(hero, level)) stats.AddModifier(bonus.StatAttribute, bonus.Modifier);
        // A stat that no modifier touched counts as zero.
        return stats.GetStatDontCreate(stat.GetDefinitionId())?.Value ?? BigFloat.Zero;
    }
}
