/*
 * Connects the battle's events to the views that lie over both lanes. OnShowStart subscribes,
 * fills in both players, sends the current wave and strength once and slides the lower HUD in; the
 * handlers then pass changes on to the wave plate, the covers and the objects hidden while skills
 * are chosen. StopListening undoes the subscriptions on hide and on destruction. The panel closes
 * at once when the player has won and after a delay when the player has lost; the opponent's
 * defeat only shows a cover.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.UI.Panels;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>What lies over both lanes: the seam with wave and strength, who plays, the hex cards of both, who falls.</summary>
public sealed class UIPantheonMainBattlePanel : UIPanel<UIPantheonMainBattlePanelData>
{
    Transform _bottomHud;
    float _introSlideOffset = 500;
    float _introSlideDuration = 0.5f;
    UIPantheonWaveInfoDisplay _waveInfoDisplay;
    UIPantheonBattlePlayerInfoView _playerInfoView;
    UIPantheonBattlePlayerInfoView _opponentInfoView;
    List<SceneObject> _toHideDuringSkillsSelection = [];
    UIPantheonDefeatCover _playerDefeatCover;
    UIPantheonDefeatCover _opponentDefeatCover;

    IHeroesService _heroes;
    IPantheonMatchmakingCustomizationService _players;
    IPantheonBattleConfig _config;
    /// <summary>
    /// The strength last passed to the plate. It is -1 before the first, which makes the plate show
    /// that value without counting up.
    /// </summary>
    float _previousCumulativeWaveMultiplier = -1;

    IPantheonBattleLevelBehaviour Battle => _panelData.PantheonBattleLevelBehaviour;

    void Construct(IHeroesService heroes, IPantheonMatchmakingCustomizationService players, IPantheonBattleConfig config) =>
        (_heroes, _players, _config) = (heroes, players, config);

    public override void OnShowStart()
    {
        Battle.OnWaveNumberChanged += HandleWaveNumberChanged;
        Battle.OnWaveEnemiesPowerMultiplierChanged += HandleWaveEnemiesPowerMultiplierChanged;
        Battle.OnSkillsSelectionStarted += HandleSkillsSelectionStarted;
        Battle.OnSkillsSelectionFinished += HandleSkillsSelectionFinished;
        Battle.OnPlayerLost += HandlePlayerLost;
        Battle.OnOpponentLost += HandleOpponentLost;
        Battle.OnPlayerWon += Close;
        _playerInfoView.SetData(_players.GetLocalPlayerCustomizationInfo(), "lane.you");
        _opponentInfoView.SetData(_players.GetBotCustomizationInfo());
        // Puts the values of the moment on the plate, which would otherwise wait for the first
        // event.
        HandleWaveNumberChanged();
        HandleWaveEnemiesPowerMultiplierChanged();
        PlayIntroAnimation();
    }

    protected override void OnHideStart() => StopListening();

    protected override void OnDestroyed()
    {
        // Battle can't be read without data. After a normal hide this removes the handlers a
        // second time, which does nothing.
        if (_panelData != null) StopListening();
        base.OnDestroyed();
    }

    void StopListening()
    {
        Battle.OnWaveNumberChanged -= HandleWaveNumberChanged;
        Battle.OnWaveEnemiesPowerMultiplierChanged -= HandleWaveEnemiesPowerMultiplierChanged;
        Battle.OnSkillsSelectionStarted -= HandleSkillsSelectionStarted;
        Battle.OnSkillsSelectionFinished -= HandleSkillsSelectionFinished;
        Battle.OnPlayerLost -= HandlePlayerLost;
        Battle.OnOpponentLost -= HandleOpponentLost;
        Battle.OnPlayerWon -= Close;
    }

    void PlayIntroAnimation()
    {
        var rest = _bottomHud.LocalPosition;
        // The resting place is read before this shift, as the tween has to lead back to it.
        _bottomHud.LocalPosition = rest + new Vector2(0, _introSlideOffset);
        _bottomHud.MoveLocalTo(rest, _introSlideDuration).Eased(Ease.EaseOutBack).InRealTime();
    }

    // Growth is announced; the first victory wave makes the troops weaker.
    void HandleWaveNumberChanged()
    {
        _waveInfoDisplay.UpdateWaveNumber(Battle.WaveNumber, Battle.IsBonusWave);
        // Catches a drop only: from 3 to 1.5 the plate is refreshed here, while a rise from 3 to 4
        // is left to the strength event, which still finds 3 as the previous value and can count
        // up from it.
        if (Battle.CumulatedEnemiesPowerMultiplier < _previousCumulativeWaveMultiplier) HandleWaveEnemiesPowerMultiplierChanged();
    }

    void HandleWaveEnemiesPowerMultiplierChanged()
    {
        var current = Battle.CumulatedEnemiesPowerMultiplier;
        _waveInfoDisplay.UpdatePowerMultiplier(_previousCumulativeWaveMultiplier, current, Battle.IsBonusWave);
        _previousCumulativeWaveMultiplier = current;
    }

    void HandleSkillsSelectionStarted() => SetActive(false);

    void HandleSkillsSelectionFinished() => SetActive(true);

    void SetActive(bool isActive)
    {
        foreach (var each in _toHideDuringSkillsSelection) each.SetActive(isActive);
    }

    // The result comes over the cover, which would be gone at once with its panel.
    void HandlePlayerLost()
    {
        ShowCover(_playerDefeatCover, Battle.PlayerLaneLevelBehaviour);
        World.Tweens.Call(_config.DelayBeforeBonusModeCameraTurnsOn, Close).InRealTime().BoundTo(this);
    }

    void HandleOpponentLost() => ShowCover(_opponentDefeatCover, Battle.OpponentLaneLevelBehaviour);

    void ShowCover(UIPantheonDefeatCover cover, IPantheonLaneLevelBehaviour lane)
    {
        // A unit id without a hero definition shows no cover; after a loss of the player the
        // delayed close runs all the same.
        if (_heroes.GetHeroDefinition(lane.PantheonLaneBattleService.GetPlayerUnitWithStats().UnitDefinitionId) is { } hero)
            cover.ShowCover(hero);
    }
}
