/*
 * Fills a card with a boss's name, level, attack and health. A derived card picks the balancing
 * item and hands it to Show, which takes the per-level figures from the stats provider and writes
 * them to the widgets that the card has. The raid's card asks the raid service for the item at
 * each refresh and follows OnDataChanged while it is enabled. The in-game card reads the battle's
 * item when it is enabled and subscribes to nothing.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>Who the boss is, how strong, and how much of him is left. A card may leave out any of it.</summary>
public abstract class BossCard : Component
{
    Image? _bossSmallIcon;
    Text? _name, _totalHealth, _healthLeft, _atk, _level;
    UIProgressBar? _healthSlider;
    StringWithTranslation _levelTemplate = "raid.level";
    UIUnitDisplay? _display;
    IGuildBossRaidPerLevelFeaturedStatsProvider _stats;

    void Construct(IGuildBossRaidPerLevelFeaturedStatsProvider stats) => _stats = stats;

    protected void Show(IGuildBossRaidBalancingServiceItem boss)
    {
        var definition = boss.GetBossDefinition(0);
        var health = _stats.GetBossMaxHealth(definition, boss.BossLevel);
        _name?.Key = boss.GetBossName();
        _level?.SetKey(_levelTemplate.Key, boss.BossLevel);
        // HealthLeft is a share of the full health, not points: the bar takes it as it is, and the
        // text below multiplies it. With a maximum of 2000 and 0.25 left, the text stands for 500.
        _healthSlider?.Amount = boss.HealthLeft;
        _totalHealth?.Value = BossHealthFormatter.FormatHealth(health);
        _healthLeft?.Value = BossHealthFormatter.FormatHealth(health * boss.HealthLeft);
        _atk?.Value = NumberFormatter.Format(_stats.GetBossAttack(definition, boss.BossLevel));
        _bossSmallIcon?.Sprite = boss.GetBossIcon();
        _display?.ShowBoss(boss, boss.GetDisplayableUnitDefinition());
    }
}

/// <summary>The card of the raid's screens.</summary>
public sealed class UIGuildBossRaidBossInfos : BossCard
{
    IGuildBossRaidService _raid;
    IPanelService _panels;

    void Construct(IGuildBossRaidService raid, IPanelService panels) => (_raid, _panels) = (raid, panels);

    public void Refresh() => Show(_raid.GetBalancingServiceItem());

    protected override void OnEnabled()
    {
        // OnDisabled takes off this same method, so switching the card off and on doesn't stack up
        // handlers.
        _raid.OnDataChanged += Refresh;
        Refresh();
    }

    protected override void OnDisabled() => _raid.OnDataChanged -= Refresh;

    void BUTTON_InfosClicked()
    {
        var boss = _raid.GetBalancingServiceItem();
        _panels.Open<UIGuildBossRaidStatsPopup>(new UIGuildBossRaidStatsPopupData(boss.BossIndex, boss.BossLevel, boss.GetBossIcon()));
    }
}

/// <summary>The card over the field. It stays as the fight began.</summary>
public sealed class UIGuildBossRaidBossInfosInGame : BossCard
{
    IGuildBossRaidBattleService _battle;

    void Construct(IGuildBossRaidBattleService battle) => _battle = battle;

    public void Refresh() => Show(_battle.BalancingServiceItem);

    protected override void OnEnabled() => Refresh();
}
