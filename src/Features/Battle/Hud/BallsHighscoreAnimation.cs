/*
 * Adds up the balls of one collection and celebrates when the sum passes the contest's local
 * score. The start of a collection resets the count and subscribes to the balls; each ball may
 * then switch on the record and, from a minimum sum, the flames. While the flames burn,
 * OnLateUpdate drives the counter, the fire and its sound. The end of the collection saves a
 * record and starts Cheer, which finally shows a close button. The battle hears
 * HigscorePlaying(true) when the record falls and HigscorePlaying(false) only after the click on
 * that button.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Common.Campaign;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.Haptics;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.Utilities;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Hud;

/// <summary>Counts a board's balls for the high score. Past the record the tub burns, and the battle waits for a cheer.</summary>
public sealed class BallsHighscoreAnimation : Component
{
    const int MIN_VALUE_TO_START_FORMATTING_SCORE = 1_000_000_000;
    const float RiseSeconds = 0.45f, CloseSeconds = 0.2f;

    List<Text> ScoreTexts = [];
    SceneObject FlamesFX, CounterFX, FinalAnim;

    /// <summary>As large as the screen; it is there once the cheering is over.</summary>
    SceneObject _closeButton;

    Transform CounterTR;

    /// <summary>The first record comes with the first ball, which is not worth a fire.</summary>
    int MinimumScoreForFX = 200;

    float AnimDuration = 2.5f, PunchScaleAmount = 0.15f, PunchScaleLerpSpeed = 10;

    /// <summary>Where the counter goes for the cheering, and how much it grows.</summary>
    Vector2 _finalPlace;

    float _finalScale = 1.9f;
    string _flameLoopSound = "record-flames", _finalSound = "record";
    float _flameLoopSeconds = 0.8f;
    ITolvatHighScoreService _contest;
    IMainChaptersBattleService _battle;
    IAudioService _audio;
    IHapticService _haptics;
    GameConfig _config;
    long _currentHighscore, _ballsCollected;
    bool _isInHighscore, _isInFlames;
    double _nextSFX;

    bool IsInRound => _contest.EventState is LiveEventState.ActiveJoined or LiveEventState.ActiveMatchmaking;

    void Initialize(ITolvatHighScoreService contest, IMainChaptersBattleService battle, IAudioService audio, IHapticService haptics,
        GameConfig config)
    {
        (_contest, _battle, _audio, _haptics, _config) = (contest, battle, audio, haptics, config);
        // Asked once: without a round at this moment nothing is subscribed, and the counter stays
        // idle for this battle.
        if (!IsInRound) return;

        battle.OnBallsCollectStarted += Reset;
        battle.OnBallsCollectEnded += OnCollectEnded;
        Object.Destroyed += () =>
        {
            battle.OnBallsCollectStarted -= Reset;
            battle.OnBallsCollectEnded -= OnCollectEnded;
            // Reset adds this one, and it is still there if the object goes in the middle of a
            // collection.
            battle.OnExperienceBallsChanged -= OnBallCollected;
        };
    }

    protected override void OnLateUpdate()
    {
        if (!_isInFlames) return;

        // Eases back from a ball's punch: in a frame of 0.02 s the share is 10 * 0.02 = 0.2, which
        // takes 1.15 to 1.12. The clamp keeps a long frame from shooting past 1.
        CounterTR.LocalScale = Vector2.Lerp(CounterTR.LocalScale, Vector2.One, Maths.Clamp01(PunchScaleLerpSpeed * Clock.RealDeltaTime));
        ShowScore();

        // Wrapped before the cast, since a float of a large running time is too coarse for smooth
        // waves.
        var time = (float)(Clock.RealTime % 1000);
        FlamesFX.Transform.LocalScale =
            new(1 + 0.04f * MathF.Sin(time * 13), 1 + 0.07f * MathF.Sin(time * 17) + 0.04f * MathF.Sin(time * 29));

        // A pause silences the fire.
        if (Clock.RealTime < _nextSFX || Clock.TimeScale == 0) return;
        _audio.PlaySfx(_flameLoopSound);
        _nextSFX = Clock.RealTime + _flameLoopSeconds;
    }

    void Reset()
    {
        (_isInHighscore, _isInFlames, _ballsCollected) = (false, false, 0);
        // The round may have ended since Initialize. No sum exceeds long.MaxValue, so then there
        // is no record.
        _currentHighscore = IsInRound ? _contest.GetLocalScore() : long.MaxValue;
        (CounterFX.Transform.LocalPosition, CounterFX.Transform.LocalScale) = (Vector2.Zero, Vector2.One);
        // Removed before it is added, so that a second start without an end doesn't count each
        // ball twice.
        _battle.OnExperienceBallsChanged -= OnBallCollected;
        _battle.OnExperienceBallsChanged += OnBallCollected;
    }

    void OnBallCollected(int experienceChange)
    {
        _ballsCollected = MathfExtra.ClampedAddLong(_ballsCollected, experienceChange);
        // Reaching the old score is not enough; it must be passed.
        if (!_isInHighscore && _ballsCollected > _currentHighscore)
        {
            _isInHighscore = true;
            _battle.HigscorePlaying(true);
        }

        // Checked apart from the record: with an old score of 50 the record falls at 51, but the
        // fire waits for 200. With an old score of 500 both begin with the same ball.
        if (!_isInFlames && _isInHighscore && _ballsCollected >= MinimumScoreForFX)
        {
            _isInFlames = true;
            FlamesFX.JShowFadeIn();
            CounterFX.JShowScalePop();
        }

        if (_isInFlames) CounterTR.LocalScale = new Vector2(1 + PunchScaleAmount);
    }

    // Saved before the cheering, during which the window may be closed.
    void OnCollectEnded()
    {
        // Stops OnLateUpdate from pulling at the counter's scale, which belongs to Cheer from here
        // on.
        _isInFlames = false;
        _battle.OnExperienceBallsChanged -= OnBallCollected;
        if (!_isInHighscore) return;

        _contest.SetLocalScore(_ballsCollected, syncServer: true);
        StartRoutine(Cheer());
    }

    void ShowScore()
    {
        var score = _config.BounceAndCollect2DConfig.AreVisualChangesEnabled
            ? NumberFormatter.Format(_ballsCollected, MIN_VALUE_TO_START_FORMATTING_SCORE)
            : $"{_ballsCollected}";
        ScoreTexts.ForEach(text => text.Value = score);
    }

    IEnumerator Cheer()
    {
        ShowScore();
        FlamesFX.JHideFadeOut();
        FinalAnim.JShowFadeIn();
        // A record below MinimumScoreForFX never popped the counter up, so it is switched on here.
        CounterFX.SetActive(true);
        // Ends a pop that is still running, which would otherwise compete with the scaling below.
        CounterFX.Transform.KillTweens(complete: true);
        CounterTR.LocalScale = Vector2.One;
        CounterFX.Transform.MoveLocalTo(_finalPlace, RiseSeconds).Eased(Ease.EaseOutBack).InRealTime();
        CounterFX.Transform.ScaleTo(_finalScale, RiseSeconds).Eased(Ease.EaseOutBack).InRealTime();
        _audio.PlaySfx(_finalSound);
        _haptics.TriggerMediumImpact();

        yield return Wait.RealSeconds(AnimDuration);
        _isInHighscore = false;
        _closeButton.JShowFadeIn();
    }

    void OnScreenClicked()
    {
        _closeButton.SetActive(false);
        FinalAnim.JHideFadeOut(CloseSeconds);
        CounterFX.JHideScaleDown();
        // The battle goes on only after the closing fade; bound to this component, the call
        // doesn't outlive it.
        World.Tweens.Call(CloseSeconds, () => _battle.HigscorePlaying(false)).InRealTime().BoundTo(this);
    }
}
