/*
 * Shows a star count as a level and a bar, and raises it as stars arrive. `UpdateUI` is the hub:
 * star events lead to it, and it either jumps through `SetCurrentStarsInstant` or starts
 * `PlayRewardsAnim`, which ends in the same jump unless the state forbids it. `_currentStars` is
 * the count that the display has settled on. `UpdateLevelUp` derives the chest mark, the
 * notification and the pulse from that count, so it has to run after each change of it. Levels
 * count from 0 inside and are shown from 1.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.MainMenu;
using Brimvale.Common.PanelService;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;
using Brimvale.Features.Sequence;
using Brimvale.Launcher.GameFlow.UI;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.PlayerLevel;

/// <summary>The player's level and the stars towards the next one. It pulses while a level's chest waits.</summary>
public sealed class UIPlayerLevelDisplay : Component
{
    const float ANIM_DURATION = 1;

    Text _playerLevelText;

    /// <summary>Its text is the stars gained in this level over those that it takes.</summary>
    UIProgressBar _playerExperienceSlider;

    /// <summary>A light that runs along the bar while it fills, between two shares of its width.</summary>
    Box _fxProgressVisual;

    float _fxProgressMinValue = 0.1f, _fxProgressMaxValue = 0.9f;
    SceneObject _notification;
    Transform _scaleAnimRoot;
    SceneObject? _canUpgradeRoot;
    string _reachedLevelEffect = "";
    string _reachedLevelSound = "";

    /// <summary>This display is the one through which a new player first opens the power panel.</summary>
    bool _registerOnTutorial;

    /// <summary>
    /// Starts as `Instant`, the enum's first value, until `SetUpdateState` is called.
    /// </summary>
    PlayerLevelDisplayUpdateState _updateState;

    IPanelService _panels;
    IPlayerLevelService _levels;
    IBlueStarsService _blueStars;
    IRewardIconsService _icons;
    IAudioService _audio;
    GameConfig _gameConfig;
    ITutorialPanelUtility _overlay;
    CollectLevelUpRewardsSequenceTriggerRevamp _lesson;
    Routine? _animRoutine;
    /// <summary>
    /// Set in `SetCurrentStarsInstant` alone, so while the bar fills it still holds the count from
    /// before the gain.
    /// </summary>
    long _currentStars;

    public enum PlayerLevelDisplayUpdateState
    {
        Instant,
        Animated,

        /// <summary>The bar stays where its animation ends.</summary>
        AnimatedWithoutRefresh,

        /// <summary>The screen shows the gain itself: nothing follows the stars, nothing pulses.</summary>
        None,
    }

    public PlayerLevelDisplayUpdateState UpdateState => _updateState;

    /// <summary>
    /// Stars on their way to the display are held back: with 120 owned and 20 under way, the target
    /// is 100. The floor of 0 covers more stars under way than owned.
    /// </summary>
    long ArrivedStars => (long)BigInteger.Max(_blueStars.GetAmount() - _icons.GetAmountOnTheWay(ERewardType.BlueStar), 0);
    bool IsBarFull => _playerExperienceSlider.Amount >= 1;
    bool ServesTheLesson => _registerOnTutorial && Object.GetComponentInParent<IFightPanel>() != null;
    bool IsFrozen => _updateState == PlayerLevelDisplayUpdateState.None;

    void Construct(IPanelService panels, IPlayerLevelService levels, IBlueStarsService blueStars, IRewardIconsService icons,
        IAudioService audio, GameConfig gameConfig) =>
        (_panels, _levels, _blueStars, _icons, _audio, _gameConfig) = (panels, levels, blueStars, icons, audio, gameConfig);

    void Initialize(ITutorialPanelUtility overlay, CollectLevelUpRewardsSequenceTriggerRevamp lesson) =>
        (_overlay, _lesson) = (overlay, lesson);

    public void HighlightButton(Action onComplete) => StartRoutine(_overlay.HandUntilPressed(Object.GetComponent<Button>()!, onComplete));

    public void SetUpdateState(PlayerLevelDisplayUpdateState state)
    {
        _updateState = state;
        // Needed besides `UpdateUI`, which returns early when frozen or inactive and, when it
        // animates, reaches the marks only at the end.
        UpdateLevelUp();
        UpdateUI();
    }

    public void SetCurrentStarsInstant(long stars)
    {
        // A running animation would overwrite the bar on its next frame.
        StopAnimation();
        _currentStars = stars;
        var level = _levels.GetLevelFromStars(stars);
        _playerLevelText.Value = $"{level + 1}";
        // The bar takes the stars within the level: if level 2 starts at 300, a count of 340 shows
        // 40.
        ShowProgress(level, stars - _levels.GetRequiredStarsAtLevel(level));
        UpdateLevelUp();
    }

    public void UpdateUI()
    {
        // An inactive display may skip this, because `OnEnabled` reads the arrived stars again.
        if (IsFrozen || !IsActiveAndEnabled) return;
        var target = ArrivedStars;
        // Only a gain is animated; a count that fell or stayed the same is set at once.
        if (_updateState == PlayerLevelDisplayUpdateState.Instant || target <= _currentStars)
        {
            SetCurrentStarsInstant(target);
            return;
        }

        StopAnimation();
        _animRoutine = StartRoutine(PlayRewardsAnim(target));
    }

    protected override void OnEnabled()
    {
        _levels.OnRewardsOpenedChanged += UpdateLevelUp;
        _levels.OnOnboardingShownChanged += UpdateLevelUp;
        _levels.OnPlayerStarsChanged += UpdateUI;
        _icons.OnAmountOnTheWayChanged += OnAmountOnTheWayChanged;
        // Stars gained while the display was off appear without an animation.
        if (!IsFrozen) SetCurrentStarsInstant(ArrivedStars);
        if (ServesTheLesson) _lesson.SetPlayerLevelDisplayDelegate(HighlightButton);
    }

    protected override void OnDisabled()
    {
        _levels.OnRewardsOpenedChanged -= UpdateLevelUp;
        _levels.OnOnboardingShownChanged -= UpdateLevelUp;
        _levels.OnPlayerStarsChanged -= UpdateUI;
        _icons.OnAmountOnTheWayChanged -= OnAmountOnTheWayChanged;
        if (ServesTheLesson) _lesson.SetPlayerLevelDisplayDelegate(null);
        StopAnimation();
    }

    void BUTTON_OpenPlayerProfilePanel()
    {
        // Until the onboarding has been shown, only the display registered for the tutorial opens
        // the panel.
        if (_registerOnTutorial || _levels.GetHasShownOnboarding()) _panels.Open<IUIPlayerPowerPanel>();
    }

    void OnAmountOnTheWayChanged(ERewardType rewardType)
    {
        if (rewardType == ERewardType.BlueStar) UpdateUI();
    }

    // Stays within the shown level: a gain beyond it fills the bar, and the true level follows after the fanfare.
    IEnumerator PlayRewardsAnim(long targetStars)
    {
        // The level of the settled count, not of the target; the whole run stays on this level's
        // scale.
        var level = _levels.GetLevelFromStars(_currentStars);
        var need = StarsInLevel(level);
        // Taken from the bar and not from `_currentStars`, so that a run which replaces an
        // unfinished one goes on from where the bar stands.
        var from = _playerExperienceSlider.Amount * need;
        var to = targetStars - _levels.GetRequiredStarsAtLevel(level);
        // A bar that is full at the start skips both the filling and the fanfare. That happens at
        // the top level, or when new stars interrupt the pause after a fanfare, which would
        // otherwise play twice.
        var wasFull = IsBarFull;

        _fxProgressVisual.Object.SetActive(!wasFull);
        for (var elapsed = 0f; elapsed < ANIM_DURATION && !IsBarFull;)
        {
            elapsed += Clock.RealDeltaTime;
            // `to` may lie beyond the level. With 80 of 100 stars and a gain of 50 the easing runs
            // from 80 to 130, is cut off at 100, and the loop ends there, before its full second.
            ShowProgress(level, Math.Min(need, Ease.EaseOutQuad.Evaluate(from, to, Math.Min(elapsed / ANIM_DURATION, 1))));
            // No frame is waited for once the bar is full, so the fanfare starts together with it.
            if (!IsBarFull) yield return null;
        }

        _fxProgressVisual.Object.SetActive(false);
        if (!wasFull && to >= need)
        {
            // The number on show is `level + 1`, so the next one is `level + 2`. A gain of several
            // levels still shows just one step here; the final refresh sets the true level.
            _playerLevelText.Value = $"{level + 2}";
            _playerLevelText.Transform.JPunch();
            World.Effects.Play(_reachedLevelEffect, _playerLevelText.Object.Parent!.Transform);
            _audio.PlaySfx(_reachedLevelSound);
            yield return Wait.RealSeconds(1);
        }

        // Cleared first, because `SetCurrentStarsInstant` calls `StopAnimation`, which would
        // otherwise stop the very routine that is running.
        _animRoutine = null;
        if (_updateState != PlayerLevelDisplayUpdateState.AnimatedWithoutRefresh) SetCurrentStarsInstant(targetStars);
    }

    void StopAnimation()
    {
        _animRoutine?.Stop();
        _animRoutine = null;
        _fxProgressVisual.Object.SetActive(false);
    }

    long StarsInLevel(int level) => _levels.GetRequiredStarsAtLevel(level + 1) - _levels.GetRequiredStarsAtLevel(level);

    void ShowProgress(int level, float stars)
    {
        var need = StarsInLevel(level);
        var bar = _playerExperienceSlider;
        // A level that takes no stars is the top one: its bar is full, and the division by zero is
        // avoided.
        bar.Amount = need < 1 ? 1 : stars / need;
        if (need < 1) bar.SetKey("playerLevel.max");
        else bar.Value = $"{NumberFormatter.FormatCompared((long)MathF.Round(stars))} / {NumberFormatter.FormatCompared(need)}";
        // The light keeps off the ends of the bar. On a bar 400 wide, a share of 0.75 puts it at
        // 100, and a share of 0.02 is raised to 0.1 and puts it at -160.
        var marker = Math.Clamp(bar.Amount, _fxProgressMinValue, _fxProgressMaxValue);
        _fxProgressVisual.Transform.LocalPosition = new Vector2((marker - 0.5f) * bar.Size.X, 0);
    }

    void UpdateLevelUp()
    {
        // The lower of the two levels counts, so a chest isn't announced before its stars have
        // arrived on the display. With 3 rewards opened and both levels at 3 a chest waits;
        // opening it makes 4, and none does.
        var hasChest = _levels.GetOpenedRewards() <= Math.Min(_levels.GetPlayerLevel(), _levels.GetLevelFromStars(_currentStars));
        // Before the onboarding, the first stars alone are enough to call the player to the
        // tutorial's display.
        var invites = _registerOnTutorial && !_levels.GetHasShownOnboarding() && _currentStars > 0;
        var showsAGain = !_registerOnTutorial && _updateState == PlayerLevelDisplayUpdateState.Animated;
        var isQuiet = IsFrozen || (showsAGain && _gameConfig.BSPanelConfig.EnableImprovements);
        var calls = (hasChest || invites) && !isQuiet;

        // Depends on the chest alone, so it can show while the notification and the pulse are held
        // back by `isQuiet`.
        _canUpgradeRoot?.SetActive(hasChest && !IsFrozen);
        _notification.SetActive(calls);
        // This method runs many times; without the reset, pulses would pile up and a stopped one
        // would leave the root at an odd size.
        _scaleAnimRoot.KillTweens();
        _scaleAnimRoot.LocalScale = Vector2.One;
        if (calls) _scaleAnimRoot.ScaleTo(1.1f, 0.3f).Eased(Ease.EaseOutBack).Looping(backAndForth: true).InRealTime();
    }
}
