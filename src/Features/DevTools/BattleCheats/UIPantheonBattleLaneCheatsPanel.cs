/*
 * Steers the cheats of a league match and prints the numbers behind its opponent. The controls are
 * wired when the panel is created and write straight to the service of the lane. Each show copies
 * that service's settings back into them and builds both texts anew. Nothing refreshes the texts
 * afterwards, so they keep the numbers from the moment of showing.
 */
using System.Globalization;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Cheats.UI;

/// <summary>Lies over a match of the league: its speed, the player's lane, and what the opponent was made from.</summary>
public sealed class UIPantheonBattleLaneCheatsPanel : UIPanel, IPantheonBattleLaneCheatsPanel
{
    UIToggle _alwaysWinWaveToggle;
    UIToggle _skipSkillsSelectionToggle;
    UISliderSnapping _battleSpeedSlider;
    SceneObject _allStatsPanelRoot;
    Text _botCreationVariablesText;
    Text _netPowerText;

    IPantheonBattleLaneCheatsService _lane;
    IPantheonService _league;
    IPantheonCheatsService _leagueCheats;
    IPantheonHeroBalanceProvider _balance;
    IBlueStarsPowerService _blueStars;
    IPantheonMatchmakingTargetScoreService _targetScore;

    void Construct(IPantheonBattleLaneCheatsService lane, IPantheonService league, IPantheonCheatsService leagueCheats,
        IPantheonHeroBalanceProvider balance, IBlueStarsPowerService blueStars, IPantheonMatchmakingTargetScoreService targetScore)
    {
        (_lane, _league, _leagueCheats) = (lane, league, leagueCheats);
        (_balance, _blueStars, _targetScore) = (balance, blueStars, targetScore);
    }

    public override void OnPanelCreated()
    {
        // These handlers are never taken off, so wiring them at each show would send every change
        // more than once.
        _battleSpeedSlider.OnValueChanged += _lane.SetFightSpeed;
        _alwaysWinWaveToggle.Changed += _lane.SetAlwaysWinWaveEnabled;
        _skipSkillsSelectionToggle.Changed += _lane.SetSkipSkillsSelection;
    }

    public override void OnShowStart()
    {
        // Set quietly, so that showing the panel does not pass for a choice of the user and send
        // the values back to the service.
        _alwaysWinWaveToggle.SetQuietly(_lane.AlwaysWinWaveEnabled);
        _skipSkillsSelectionToggle.SetQuietly(_lane.SkipSkillsSelection);
        _battleSpeedSlider.SnapToValue(_lane.FightSpeed);
        UpdateBotCreationVariables();
        _netPowerText.Value = $"B_net = {_leagueCheats.BotNetPower}, B_old = {_leagueCheats.BotOldPower}, "
            + $"P_net = {_leagueCheats.PlayerNetPower}, P_old = {_leagueCheats.PlayerOldPower}";
    }

    void UpdateBotCreationVariables()
    {
        // Either hero may be missing. The balance lookup then gets a null id, while the target
        // score gets an empty one for the opponent.
        var player = _league.GetPlayerHeroDefinition()?.GetDefinitionId();
        var opponent = _league.GetOpponentHeroDefinition()?.GetDefinitionId();
        var (cp, cb) = (_balance.GetHeroBalanceCoefficient(player), _balance.GetHeroBalanceCoefficient(opponent));
        // The opponent's side is computed: the target score for this pairing is read as a number
        // of stars and turned into power. The player's side, printed as Bp, is the current
        // multiplier.
        var bb = _blueStars.GetPowerAtStars(_targetScore.CalculateOpponentTargetScore(player, opponent ?? ""));
        // With cb at 1.2 and cp at 0.8 the quotient prints as 1.5; a cp of zero or less prints 0
        // in place of a division. The invariant culture keeps the decimal point the same on all
        // devices.
        _botCreationVariablesText.Value = string.Create(CultureInfo.InvariantCulture,
            $"Cb = {cb:G4}, Cp = {cp:G4}, Cb/Cp = {(cp > 0 ? cb / cp : 0):G4}, Bb = {bb}, Bp = {_blueStars.GetCurrentPowerMultiply()}");
    }

    void BUTTON_Close()
    {
        // Closing also switches the lane's cheats off, so this must stay ahead of Close.
        _lane.SetBattleCheatsActivated(false);
        Close();
    }

    void BUTTON_LoseChapter() => _lane.LoseChapter();
    void BUTTON_KillAllEnemies() => _lane.KillAllEnemies();
    void BUTTON_ShowAllStatsPanel() => _allStatsPanelRoot.SetActive(true);
    void BUTTON_HideAllStatsPanel() => _allStatsPanelRoot.SetActive(false);
}
