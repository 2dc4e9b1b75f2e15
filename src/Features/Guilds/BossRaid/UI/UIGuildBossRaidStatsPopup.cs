/*
 * Lists the boss's skills and marks those that his level already gives him. The popup takes the
 * boss and his level from its panel data and hands them to a scroller, which fills a
 * UIGuildBossRaidStatItem for each skill. The level has to reach the scroller before the skills
 * do, because each row is compared with it as it is filled.
 */
using Brimvale.Common.Guild;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Guilds;

/// <summary>What the boss can do, and what he will be able to do at higher levels.</summary>
public sealed class UIGuildBossRaidStatsPopup : UIPanel<UIGuildBossRaidStatsPopupData>
{
    RecycledList _list;
    Template _statItem;
    Image _bossHeadIcon;
    IGuildBossRaidPerLevelFeaturedStatsProvider _stats;
    UIGuildBossRaidStatsScroller _scroller;

    /// <summary>
    /// The scroller takes _list and _statItem here, so both must be set before this runs.
    /// </summary>
    void Construct(IInstantiator instantiator, IGuildBossRaidPerLevelFeaturedStatsProvider stats) =>
        (_stats, _scroller) = (stats, new UIGuildBossRaidStatsScroller(_list, _statItem, instantiator));

    public override void OnShowStart() => Refresh();

    public void Refresh()
    {
        // Must stay ahead of UpdateItems, or rows could be filled with the level of the boss shown
        // before.
        _scroller.SetLevel(_panelData.BossLevel);
        _scroller.UpdateItems(_stats.GetStatsItems(_panelData.BossIndex));
        _bossHeadIcon.Sprite = _panelData.BossIcon;
    }
}

public sealed class UIGuildBossRaidStatsScroller(RecycledList list, Template row, IInstantiator instantiator)
    : GuildScroller<IGuildBossRaidFeaturedStatsItem, UIGuildBossRaidStatItem>(list, row, instantiator)
{
    int _bossLevel;

    public void SetLevel(int level) => _bossLevel = level;

    protected override void Fill(UIGuildBossRaidStatItem row, IGuildBossRaidFeaturedStatsItem stat) => row.Initialize(stat, _bossLevel);
}

/// <summary>One of the boss's skills, and from which level on he has it.</summary>
public sealed class UIGuildBossRaidStatItem : Component
{
    string _levelTemplate = "raid.level";
    Text _level, _description;
    Image _icon;
    SceneObject? _lockedParent, _unlockedParent;

    public void Initialize(IGuildBossRaidFeaturedStatsItem stat, int bossLevel)
    {
        // The required level itself is enough: at boss level 5 a skill that needs 5 is active, one
        // that needs 6 is locked.
        var isActive = bossLevel >= stat.LevelRequired;
        // A skill that needs level 0 is shown as level 1; the comparison above uses the raw
        // number.
        _level.SetKey(_levelTemplate, Math.Max(1, stat.LevelRequired));
        _description.Value = stat.Description;
        (_icon.Sprite, _icon.Look) = (stat.Icon, isActive ? Look.Plain : Look.Locked);
        _unlockedParent?.SetActive(isActive);
        _lockedParent?.SetActive(!isActive);
    }
}
