/*
 * Shows the result of a raid fight in two steps. The boss, the damage and the falling health bar
 * come from the outcome as soon as the panel opens, while the report may arrive later and is drawn
 * by ShowReport, at once and again on each event. Rewards appear only when the fight has been
 * counted. The panel listens from its opening until it starts to hide.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Battle.Results;

public sealed record GuildBossRaidFinishPanelData(Action? OnPanelClose) : UIPanelData;

/// <summary>What the fight has done to the guild's boss, and what it has paid once the server has counted it.</summary>
public sealed class GuildBossRaidFinishPanel : UIPanel<GuildBossRaidFinishPanelData>
{
    const float CountSeconds = 2;

    SceneObject _bossDefeatedParent;
    SceneObject _bossAliveParent;
    SceneObject _woundsParent;
    SceneObject _refusedParent;
    UIProgressBar _healthSlider;
    Text _damageDoneText;
    Text _futureText;
    Text _reportText;
    Text _reasonText;
    Image _bossIcon;
    StringWithTranslation _damageDoneTranslation = "raid.result.damage";
    Template<UIRewardDisplay> _rewardDisplayPrefab;
    SceneObject _rewardContainer;
    IGuildBossRaidBattleService _battle;
    IInstantiator _instantiator;
    bool _areRewardsShown;

    void Initialize(IGuildBossRaidBattleService battle, IInstantiator instantiator) => (_battle, _instantiator) = (battle, instantiator);

    public override void OnShowStart()
    {
        // Without an outcome nothing is filled in and no event is subscribed to, which spares
        // ShowReport from a missing outcome.
        if (_battle.Outcome is not { } outcome) return;
        _bossIcon.Sprite = _battle.BalancingServiceItem.GetBossIcon();
        _damageDoneText.SetKey(_damageDoneTranslation.Key, BossHealthFormatter.FormatLoss(outcome.HealthBefore, outcome.HealthAfter));
        World.Tweens.Between(1, 0, CountSeconds, ShowHealth).Eased(Ease.EaseOutQuad).InRealTime().BoundTo(this);
        // Sets the bar to its starting point right away, without waiting for the tween's first
        // step.
        ShowHealth(1);

        // Subscribes and then draws what is known already, so a report is shown whether it came
        // before the panel or comes after.
        _battle.OnOutcomeReported += ShowReport;
        ShowReport();

        void ShowHealth(float share)
        {
            // The share runs from 1 to 0. With 300 health left, 200 damage and a total of 1000,
            // the bar goes from 0.5 through 0.4 at half the share down to 0.3.
            var health = outcome.HealthAfter + outcome.Damage * share;
            (_healthSlider.Amount, _healthSlider.Value) = ((float)(health / outcome.TotalHealth), BossHealthFormatter.FormatHealth(health));
        }
    }

    protected override void OnHideStart() => _battle.OnOutcomeReported -= ShowReport;

    protected override void OnHideEnd() => _panelData.OnPanelClose?.Invoke();

    void ShowReport()
    {
        // Can run several times for one panel. It sets each of these objects and texts on every
        // run, so a later report replaces what an earlier one left.
        var (report, isDefeated) = (_battle.Outcome!.Report, _battle.Outcome.IsDefeated);

        // A fight that doesn't count has taken nothing from the boss, and nothing follows from it.
        var isRefused = report == EGuildBossRaidReport.Refused;
        _bossDefeatedParent.SetActive(!isRefused && isDefeated);
        _bossAliveParent.SetActive(!isRefused && !isDefeated);
        _woundsParent.SetActive(!isRefused);
        _refusedParent.SetActive(isRefused);
        _reasonText.Key = _battle.Outcome.RefusalKey;
        _futureText.Key = isDefeated ? "raid.result.defeated.text" : "raid.result.alive.text";
        _reportText.Key = report == EGuildBossRaidReport.Unanswered ? "raid.result.unanswered" : "";
        // Rewards are added to the container and not replaced, so a second counted report would
        // show them twice without the flag.
        if (report == EGuildBossRaidReport.Counted && !_areRewardsShown) ShowRewards(_battle.Outcome.Rewards);
    }

    void ShowRewards(List<IRewardInfo> rewards)
    {
        _areRewardsShown = true;
        foreach (var reward in rewards)
        {
            var display = _instantiator.Instantiate(_rewardDisplayPrefab, _rewardContainer);
            display.Display(reward);
            display.Object.JShowScalePop();
        }
    }
}
