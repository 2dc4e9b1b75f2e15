/*
 * Shows and steers the cheats of a running battle. The sliders and toggles are wired in
 * OnPanelCreated and write to the battle cheats service, while most texts are fed by events that
 * are subscribed only as long as the panel is enabled. OnShowStart copies the stored settings back
 * into the controls. The line about power is written in two steps: RefreshOverrideText sets it at
 * once, and a routine appends the ratio as soon as the hero's stats and a chapter power exist.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;
using Brimvale.Common.Campaign;
using Brimvale.Common.DifficultySettings;
using Brimvale.Common.Economy;
using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Cheats.UI;

/// <summary>Lies over a battle that goes on: its speeds, its end, and the numbers behind it.</summary>
public sealed class BattleCheatsPanel : UIPanel, IBattleCheatsPanel
{
    Text _playerPowerText;
    Text _psDropChanceText;
    Text _cheatOverridePowerText;
    Text _netPowerText;
    Text _bclevelInfoText;
    Text _activeBallsCountText;
    UIToggle _noBallsToggle;
    UIToggle _speedUpToggle;
    UISliderSnapping _battleSpeedSlider;
    UISliderSnapping _ballsSpeedSlider;
    SceneObject _allStatsPanelRoot;
    /// <summary>
    /// The multiplier sent while the speed-up toggle is on; off sends 1.
    /// </summary>
    float _speedUp = 3;

    ICheatsService _cheats;
    IBattleCheatsService _battle;
    IMainChapterService _chapters;
    IDifficultySettingsService _difficulty;
    IMainChapterMetaStatsProvider _metaStats;
    IChapterStatsCheatsService _overrides;
    IEconomyService _economy;
    IHeroRuntimeStatsAccessor _heroStats;
    IBlueStarsPowerService _blueStars;
    /// <summary>
    /// The routine that may still be waiting to append to the power text; at most one should run.
    /// </summary>
    Routine? _previousRoutine;

    void Construct(ICheatsService cheats, IBattleCheatsService battle, IMainChapterService chapters, IDifficultySettingsService difficulty,
        IMainChapterMetaStatsProvider metaStats, IChapterStatsCheatsService overrides, IEconomyService economy,
        IHeroRuntimeStatsAccessor heroStats, IBlueStarsPowerService blueStars)
    {
        (_cheats, _battle, _chapters, _difficulty, _metaStats) = (cheats, battle, chapters, difficulty, metaStats);
        (_overrides, _economy, _heroStats, _blueStars) = (overrides, economy, heroStats, blueStars);
    }

    public override void OnPanelCreated()
    {
        // Wired on creation and not in OnEnabled: nothing takes these handlers off again, so
        // wiring them at each enabling would send every change several times.
        _battleSpeedSlider.OnValueChanged += _battle.SetFightSpeed;
        _ballsSpeedSlider.OnValueChanged += _battle.SetBallsSpeed;
        _noBallsToggle.Changed += _battle.SetNoBallsEnabled;
        _speedUpToggle.Changed += isOn => _battle.SetSpeedMultiplier(isOn ? _speedUp : 1);
    }

    public override void OnShowStart()
    {
        _playerPowerText.Value = $"Chapter power: ({GetChapterShare()}%)";
        _noBallsToggle.SetQuietly(_battle.NoBallsEnabled);
        // Any multiplier other than 1 shows as on, even one that differs from _speedUp.
        _speedUpToggle.SetQuietly(_battle.SpeedMultiplier != 1);
        _battleSpeedSlider.SnapToValue(_battle.FightSpeed);
        _ballsSpeedSlider.SnapToValue(_battle.BallsSpeed);
        RefreshOverrideText();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _cheats.OnPSDropProbaChanged += RefreshPSDropProbText;
        _battle.OnChapterPowerChanged += RefreshOverrideText;
        _battle.OnBCLevelInfoChanged += RefreshBCLevelInfoText;
        _battle.OnNetPowerChanged += RefreshNetPowerText;
        _battle.OnActiveBallsCountChanged += RefreshActiveBallsText;
        // The events tell only of later changes, so the present values are fetched once here. The
        // count of active balls is stored nowhere in the service, so its text waits for the next
        // event.
        RefreshPSDropProbText(_cheats.GetPSDropProba());
        RefreshBCLevelInfoText(_battle.BCLevelInfo);
        RefreshNetPowerText();
    }

    protected override void OnDisabled()
    {
        // Must mirror OnEnabled line for line; a handler left behind would be called twice after
        // the next enabling.
        _cheats.OnPSDropProbaChanged -= RefreshPSDropProbText;
        _battle.OnChapterPowerChanged -= RefreshOverrideText;
        _battle.OnBCLevelInfoChanged -= RefreshBCLevelInfoText;
        _battle.OnNetPowerChanged -= RefreshNetPowerText;
        _battle.OnActiveBallsCountChanged -= RefreshActiveBallsText;
        base.OnDisabled();
    }

    protected override void OnUpdate()
    {
        // Asked on each update, so the panel closes itself when the permission goes away while it
        // is open.
        if (!_cheats.CheatsAllowed) BUTTON_Close();
    }

    static string Percent(BigFloat share)
    {
        // A share of 1.5 gives "150.0000"; a share above 100, which is more than 10000 percent,
        // goes to the shorter number format.
        var percent = share * 100;
        return percent > 10000 ? NumberFormatter.Format(percent)
            : BigFloat.ClampToDouble(percent).ToString("F4", CultureInfo.InvariantCulture);
    }

    static string Short(BigInteger value) => NumberFormatter.Format(value, 1000, false, false);

    BigFloat GetChapterShare()
    {
        // The selected chapter counts from 1 and the index from 0. A chapter that requires 50
        // against an own power of 200 gives 25, so more than 100 means that the chapter asks for
        // more than the player has.
        var required = _difficulty.GetRequiredStatsForChapterIndex(_chapters.GetSelectedChapterLevel() - 1).GetPower();
        var own = _difficulty.GetScalableStats(_metaStats.GetMetaStatsContainer().CreateRuntimeStatsContainer()).GetPower();
        // Without any power of their own the player gets 0, which avoids a division by zero.
        return own > BigFloat.Zero ? required * 100 / own : BigFloat.Zero;
    }

    /// <summary>
    /// Rounded down: 0.057 shows as 5%.
    /// </summary>
    void RefreshPSDropProbText(float newProba) => _psDropChanceText.Value = $"PS Drop: {(int)MathF.Floor(newProba * 100)}%";
    void RefreshBCLevelInfoText(string newInfo) => _bclevelInfoText.Value = newInfo;
    void RefreshNetPowerText() => _netPowerText.Value = $"Net_power = {_battle.CurrentNetPower}";
    void RefreshActiveBallsText(int activeBallsCount) => _activeBallsCountText.Value = $"Active balls: {activeBallsCount}";

    void RefreshOverrideText()
    {
        // With the override on, the power is looked up for the chosen chapter; otherwise it is the
        // one last reported to the service.
        var power = _overrides.OverrideChapterPower ? _economy.GetRequiredPower(_overrides.ChapterIndex) : _battle.CurrentChapterPower;
        // An overridden power goes before overridden stats, as it does in
        // ChapterStatsCheatsStatsProvider; with neither, the real multiplier from the stars is
        // shown.
        var hero = _overrides.OverridePower ? $"StarsPower: {Percent(_overrides.HeroPower)}% "
            : _overrides.OverrideStats ? $"atk: {Short(_overrides.Atk)} hp: {Short(_overrides.HP)} def: {Short(_overrides.Def)} "
            : $"Stars: {Percent(_blueStars.GetCurrentPowerMultiply())}% ";
        _cheatOverridePowerText.Value = $"Chap:{Short(power)} {hero}";
        // The older routine has to stop first: it appends to the text, and would put the ratio of
        // the old power behind the new line.
        _previousRoutine?.Stop();
        _previousRoutine = StartRoutine(TryUpdateRatio(power));
    }

    /// <summary>
    /// The power is fixed when the routine starts, so with a power of zero it idles until the next
    /// refresh stops it. The same wait keeps the division below from meeting a zero.
    /// </summary>
    IEnumerator TryUpdateRatio(BigInteger chapterPower)
    {
        while (_heroStats.CurrentHeroStats == null || chapterPower.IsZero) yield return null;
        var attack = _heroStats.CurrentHeroStats.GetStat(SA.Attack).BaseValue;
        // An attack of 500 against a chapter power of 2000 gives 0.25. The base value is used,
        // before any modifiers of the battle.
        var ratio = BigFloat.ClampToDouble(attack / (BigFloat)chapterPower).ToString("G4", CultureInfo.InvariantCulture);
        _cheatOverridePowerText.Value += $" Ratio: {ratio} lerp: {NumberFormatter.Format(_battle.LastLerp * (BigFloat)chapterPower)}";
    }

    void BUTTON_Close()
    {
        // The service is told before the panel goes, whether a button or OnUpdate closes it.
        _battle.SetBattleCheatsActivated(false);
        Close();
    }

    void BUTTON_RerollSkills() => _battle.RerollSkills();
    void BUTTON_WinChapter() => _battle.WinChapter();
    void BUTTON_LoseChapter() => _battle.LoseChapter();
    void BUTTON_GoToBossWave() => _battle.GoToBossWave();
    void BUTTON_KillAllEnemies() => _battle.KillAllEnemies();
    void BUTTON_ShowAllStatsPanel() => _allStatsPanelRoot.SetActive(true);
    void BUTTON_HideAllStatsPanel() => _allStatsPanelRoot.SetActive(false);
}
