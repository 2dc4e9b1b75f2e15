/*
 * Runs one search from the first step on the road to the opponent's arrival. Search stores the
 * caller's two callbacks, starts a time limit and the reveal as routines, and asks for a snapshot.
 * The answer and the time limit both go to OnFetchOver, which either prepares the opponent and
 * calls the ready callback, or gives up. Giving up and cancelling share one path that stops the
 * routines, clears the snapshot and calls the cancel callback. The flag _isSnapshotRequestResolved
 * lets the first outcome count and releases the waiting reveal.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.Heroes;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Tutorial;
using Brimvale.Common.Units;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Input;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Units;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>
/// The player's party on the road while an opponent is looked for. This is also where the opponent is made: their hero, strength, name
/// and save are fixed here for the whole match.
/// </summary>
public sealed class UIPantheonMatchmakingSearchPanel : Component, IPantheonMatchmakingSearchView
{
    /// <summary>
    /// Counted in real time, so a paused or slowed game clock does not stretch the wait.
    /// </summary>
    const float SNAPSHOT_FETCH_TIMEOUT_SECONDS = 15;
    const float StopSeconds = 0.5f;

    UIUnitDisplay _playerUnitDisplay, _opponentUnitDisplay;

    /// <summary>The first is an elite, the others are soldiers.</summary>
    List<UIUnitDisplay> _playerArmyUnitDisplays = [];

    SceneObject _party, _spyglass;
    Image _road;
    Text _titleText, _tipText;
    UIButton _cancelButton;

    /// <summary>Pixels a second.</summary>
    float _roadSpeed = 500;

    Vector2 _partyStep = new(-280, 0);
    float _onFoundAnimationDelay = 0.4f;

    IPantheonService _pantheon;
    IPantheonHeroSelectionService _heroes;
    IPantheonUnitsService _troops;
    IPantheonUnitDefinitionsProvider _troopDefinitions;
    IPantheonBotSnapshotService _snapshots;
    IPantheonMatchmakingTargetScoreService _targetScores;
    IPantheonMatchmakingCustomizationService _customization;
    IPantheonMatchmakingConfig _config;
    ITutorialService _tutorial;
    ScenePanels _panels;
    IAudioService _audio;

    IHeroDefinition? _opponentHeroDefinition;
    Action _cancel, _ready;
    /// <summary>
    /// Worked out once per search and kept, so the snapshot request and the bot's customization use
    /// the same score.
    /// </summary>
    long _opponentTargetScore;
    /// <summary>
    /// Set by an answer that is accepted, by an allowed timeout or by cancelling. OnFetchOver
    /// ignores whatever comes after that.
    /// </summary>
    bool _isSnapshotRequestResolved;
    /// <summary>
    /// Share of the road's full speed: 1 while searching, brought down to 0 when the opponent is
    /// shown.
    /// </summary>
    float _pace = 1;

    void Construct(IPantheonService pantheon, IPantheonHeroSelectionService heroes, IPantheonUnitsService troops,
        IPantheonUnitDefinitionsProvider troopDefinitions, IPantheonBotSnapshotService snapshots,
        IPantheonMatchmakingTargetScoreService targetScores, IPantheonMatchmakingCustomizationService customization,
        IPantheonMatchmakingConfig config) =>
        (_pantheon, _heroes, _troops, _troopDefinitions, _snapshots, _targetScores, _customization, _config) =
        (pantheon, heroes, troops, troopDefinitions, snapshots, targetScores, customization, config);

    void Initialize(ITutorialService tutorial, ScenePanels panels, IAudioService audio) =>
        (_tutorial, _panels, _audio) = (tutorial, panels, audio);

    public void Search(float waitBeforePlayerFoundAnimation, Action onCancelSearchClick, Action onSnapshotReady)
    {
        (_cancel, _ready) = (onCancelSearchClick, onSnapshotReady);
        var player = _heroes.GetPlayerHeroDefinition(_pantheon.CurrentGameMode);
        // A missing player hero is only logged, and the search goes on with a null id. A missing
        // opponent ends it below, as there is nobody to fetch.
        if (player == null) Log.Error($"Player hero is missing for pantheon mode: {_pantheon.CurrentGameMode}");
        else SendRunning(_playerUnitDisplay, player);
        DisplayArmy();
        if (World.Random.PickOrNone(_config.MatchmakingTips) is { } tip) _tipText.Key = tip.Key;
        _spyglass.Transform.RotateLocalTo(9, 1.1f).Eased(Ease.EaseInOutSine).Looping(backAndForth: true).InRealTime();

        _opponentHeroDefinition = _heroes.GetOpponentHeroDefinition(_pantheon.CurrentGameMode);
        if (_opponentHeroDefinition == null)
        {
            Log.Error($"Opponent hero is missing for pantheon mode: {_pantheon.CurrentGameMode}");
            GiveUp();
            return;
        }

        // The routines start before the fetch. If the fetch fails at once, GiveUp finds them
        // running and can stop them; started later, they would outlive the cancelled search.
        StartRoutine(GiveUpInTime());
        StartRoutine(ShowOpponent(waitBeforePlayerFoundAnimation));
        FetchOpponent(player, _opponentHeroDefinition);
    }

    protected override void OnUpdate()
    {
        // At 500 pixels a second, a frame of 0.02 seconds moves the road 10 pixels, and 5 at half
        // pace.
        _road.TileOffset -= new Vector2(_roadSpeed * _pace * Clock.RealDeltaTime, 0);
        foreach (var input in World.Input.Events)
        {
            // Back works exactly as long as the cancel button does.
            if (input.Kind == InputKind.Back && _cancelButton.Interactable) BUTTON_OnCancelSearchClick();
        }
    }

    void DisplayArmy()
    {
        foreach (var (index, display) in _playerArmyUnitDisplays.Index())
        {
            var grade = index == 0 ? UnitGradeType.Elite : UnitGradeType.Normal;
            // The first melee slot of the grade is taken, so all the soldiers show the same troop.
            // A display whose troop has no definition is left alone.
            var slot = _troops.AllSlots.FirstOrDefault(slot => slot.GradeType == grade && slot.AttackType == UnitAttackType.Melee);
            var troopId = slot?.EquippedPantheonUnitServiceItem?.DefinitionId ?? "";
            if (_troopDefinitions.GetPantheonUnitDefinition(troopId) is { } troop) SendRunning(display, troop);
        }
    }

    void SendRunning(UIUnitDisplay display, IDisplayableUnitDefinition unit)
    {
        display.DisplayUnitAsync(unit).LogFailure();
        display.PlayLoopedAnimationClip(ClipNames.Run);
        display.Character.MatchRunSpeed(_roadSpeed);
    }

    void FetchOpponent(IHeroDefinition? player, IHeroDefinition opponent)
    {
        var opponentId = opponent.GetDefinitionId();
        // The reset must precede the fetch, because the answer makes OnFetchOver create the new
        // bot's customization.
        _customization.ResetSessionCustomization();
        _opponentTargetScore = _targetScores.CalculateOpponentTargetScore(player?.GetDefinitionId(), opponentId);
        // Only a server error counts as no answer. Any other result leads on to the match.
        _snapshots.FetchSnapshotForOpponentHero(opponentId, _opponentTargetScore, _pantheon.UseNetPower,
            result => OnFetchOver(result != EPantheonBotSnapshotFetchResult.ServerError));
    }

    IEnumerator GiveUpInTime()
    {
        yield return Wait.RealSeconds(SNAPSHOT_FETCH_TIMEOUT_SECONDS);
        OnFetchOver(wasAnswered: false);
    }

    // Whichever comes first, the answer or the end of patience. The first match of all needs no answer.
    void OnFetchOver(bool wasAnswered)
    {
        // The fetch callback can arrive after the time limit, a cancel or the view's destruction,
        // and must then do nothing.
        if (_isSnapshotRequestResolved || IsDestroyed) return;
        // After 15 silent seconds, a player who has completed the gameplay tutorial is sent back.
        // One who has not goes on with the snapshot cleared.
        if (!wasAnswered && _tutorial.GetPantheonGameplayCompleted())
        {
            GiveUp();
            return;
        }
        _isSnapshotRequestResolved = true;

        // An answer that comes later must not change the opponent in the middle of the match.
        if (!wasAnswered) _snapshots.ClearSnapshot();
        // The bot's customization has to exist before the ready callback, since the versus view
        // reads it when it starts.
        _customization.CreateBotCustomizationInfo(_opponentTargetScore);
        _ready();
    }

    void GiveUp()
    {
        BUTTON_OnCancelSearchClick();
        // Opened after cancelling, so the search has already ended when the message appears. With
        // no current panel, no message is shown.
        _panels.Current?.Open<IUIPantheonLostConnectionView>();
    }

    void BUTTON_OnCancelSearchClick()
    {
        // Reached from the button, from Back and from GiveUp. The flag goes first so that a late
        // answer is ignored, and the callback last, when nothing of the search is left running.
        _isSnapshotRequestResolved = true;
        _cancelButton.Interactable = false;
        StopAllRoutines();
        _snapshots.ClearSnapshot();
        _cancel();
    }

    // The road comes to rest, the party makes room, and the opponent drops in.
    IEnumerator ShowOpponent(float delay)
    {
        yield return Wait.RealSeconds(Math.Max(0, delay));
        // Both waits must be over. With a delay of 3 seconds, an answer after 1 reveals the
        // opponent at 3, and an answer after 5 reveals them at 5.
        yield return Wait.Until(() => _isSnapshotRequestResolved);
        _cancelButton.Object.JHideFadeOut();
        // Until here the search could still be cancelled, even with the answer in. This switches
        // off Back as well.
        _cancelButton.Interactable = false;
        // The tween writes to a field of this view, so it is bound to the view's lifetime.
        World.Tweens.Between(1, 0, StopSeconds, pace => _pace = pace).Eased(Ease.EaseOutQuad).InRealTime().BoundTo(this);
        _party.Transform.MoveLocalTo(_partyStep, StopSeconds).Eased(Ease.EaseOutCubic).InRealTime();
        _spyglass.JHideScaleDown();
        _titleText.SetKey("league.search.found");
        _titleText.Object.JShowScalePop();
        // Never null here, because Search starts this routine only after checking the hero.
        _opponentUnitDisplay.DisplayUnitAsync(_opponentHeroDefinition!, showUnitAsync: false).LogFailure();
        _opponentUnitDisplay.PlayUnlockAnimation();
        _audio.PlaySfx("land");

        yield return Wait.RealSeconds(_onFoundAnimationDelay);
        _playerUnitDisplay.PlayEvolveAnimation();
        foreach (var display in _playerArmyUnitDisplays) display.PlayLoopedAnimationClip(ClipNames.Idle);
    }
}
