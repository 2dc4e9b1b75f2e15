/*
 * Draws one level of the list. Initialize ties the row to a level and redraws all of it, clearing
 * the glow and the tutorial cover that an earlier use may have left. UpdatePower shows the row as
 * passed, current or still ahead for a given star count, and AnimateProgress moves the current
 * look through the counts between two totals before settling with UpdatePower. While the row is
 * enabled, its chest follows the opened rewards.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.PlayerLevel;

/// <summary>One level: its stretch of the way upwards, the stars that it takes, what it opens, and its chest.</summary>
public sealed class UIPlayerPowerPanelScrollItem : Component
{
    const float GlowFadeSeconds = 0.25f;

    /// <summary>Its marker stands in the middle of the row, as the list ends above it.</summary>
    const float LastLevelFill = 0.5f;

    Text _levelText, _starsText;
    SceneObject _lock, _currentFX, _bgFull, _chestParent, _chestTaken, _chestAvailable, _chestClosed, _featuresParent;
    UIPlayerPowerDot _dot;

    /// <summary>Grows upwards from the lower edge, and the marker rides on it.</summary>
    Box _levelPowerFill, _powerFX;

    float _minLevelFill = 0.1f, _maxLevelFill = 1, _trackLength;
    List<UIProgressBar> _statsPowerFills = [];
    float _minStatsFill = 0.1f, _maxStatsFill = 0.8f;
    CanvasGroup _animGlow;
    Button _tutorialBackground;

    /// <summary>For the features that bring no visual of their own.</summary>
    Template _feature;

    readonly List<SceneObject> _features = [];
    IPlayerLevelService _levels;
    IBlueStarsService _blueStars;
    IInstantiator _instantiator;
    IPlayerLevelServiceItem? _serviceItem;
    Action? _chestClickedAction, _onTutorialPoint;

    /// <summary>
    /// Needs Initialize to have run, and so do Start and End, which build on it.
    /// </summary>
    int Level => _serviceItem!.Level;
    long Start => _levels.GetRequiredStarsAtLevel(Level);
    /// <summary>
    /// Where this is not above Start, the row is treated as the last level.
    /// </summary>
    long End => _levels.GetRequiredStarsAtLevel(Level + 1);

    void Construct(IPlayerLevelService levels, IBlueStarsService blueStars, IInstantiator instantiator) =>
        (_levels, _blueStars, _instantiator) = (levels, blueStars, instantiator);

    public void Initialize(IPlayerLevelServiceItem item, Action chestAction)
    {
        (_serviceItem, _chestClickedAction) = (item, chestAction);
        _animGlow.Alpha = 0;
        _tutorialBackground.Object.SetActive(false);
        _levelText.Value = $"{Level + 1}";
        UpdatePower(_blueStars.GetAmount());
        UpdateRewards();
        UpdateFeatures(item.Features);
    }

    public void UpdatePower(long stars)
    {
        var reached = _levels.GetLevelFromStars(stars);
        _lock.SetActive(reached < Level);
        _currentFX.SetActive(reached == Level);
        _bgFull.SetActive(reached > Level);
        _dot.CompleteVisual.SetActive(reached >= Level);
        _powerFX.Object.SetActive(reached == Level);
        if (reached == Level)
        {
            ShowProgress(stars);
            return;
        }

        ShowStars(NumberFormatter.FormatCompared(End - Start));
        // The minimum and maximum fills hold only for the current level; other rows are wholly
        // full or empty.
        ShowFills(reached > Level ? 1 : 0, reached > Level ? 1 : 0);
    }

    public IEnumerator AnimateProgress(long starsBefore, long starsAfter, float duration)
    {
        // A row from 100 to 200 stars shows a growth from 80 to 230 as 100 to 200. The last level
        // has no upper end, so its count is not cut off.
        var (from, to) = (Math.Max(starsBefore, Start), End > Start ? Math.Min(starsAfter, End) : starsAfter);
        // A fade left from an earlier run would dim the glow again.
        World.Tweens.Kill(_animGlow);
        _animGlow.Alpha = 1;
        _powerFX.Object.SetActive(true);
        for (var elapsed = 0f; elapsed < duration; elapsed += Clock.RealDeltaTime)
        {
            ShowProgress(double.Lerp(from, to, elapsed / duration));
            yield return null;
        }

        // The loop stops short of the last value, so the exact end state is set here. A row that
        // has been passed then turns full, and a duration of zero comes straight here.
        UpdatePower(starsAfter);
        _animGlow.FadeTo(0, GlowFadeSeconds);
    }

    /// <summary>
    /// Gives the row its reached look before its own progress starts; the fill is left to
    /// AnimateProgress.
    /// </summary>
    public void Unlock()
    {
        _lock.SetActive(false);
        _currentFX.SetActive(true);
        _dot.CompleteVisual.SetActive(true);
        _levelText.Transform.JPunch();
    }

    /// <summary>Makes the whole row something for a lesson to point at, until it is clicked.</summary>
    public Box ShowTutorialPoint(Action? onClick)
    {
        _onTutorialPoint = onClick;
        _tutorialBackground.Object.SetActive(true);
        return _tutorialBackground;
    }

    /// <summary>
    /// Tied to being enabled, so that a disabled row does not react to opened rewards.
    /// </summary>
    protected override void OnEnabled() => _levels.OnRewardsOpenedChanged += UpdateRewards;
    protected override void OnDisabled() => _levels.OnRewardsOpenedChanged -= UpdateRewards;

    void ShowProgress(double stars)
    {
        ShowStars($"{NumberFormatter.FormatCompared((long)stars - Start)} / {NumberFormatter.FormatCompared(End - Start)}");
        if (End > Start)
        {
            // Between 100 and 300 stars, a count of 200 gives a share of 0.5: the level fills to
            // 0.55 and the stat bars to 0.45 with the limits set above.
            var share = Maths.Clamp01((float)((stars - Start) / (End - Start)));
            ShowFills(float.Lerp(_minLevelFill, _maxLevelFill, share), float.Lerp(_minStatsFill, _maxStatsFill, share));
        }
        else
        {
            // Without a stretch to divide by, the share has no meaning, so fixed fills are used.
            ShowFills(LastLevelFill, 1);
        }
    }

    // As at the portrait.
    void ShowStars(string progress)
    {
        if (End > Start) _starsText.Value = progress;
        else _starsText.SetKey("playerLevel.max");
    }

    void ShowFills(float level, float stats)
    {
        _levelPowerFill.Object.SetActive(level > 0);
        _levelPowerFill.Size = _levelPowerFill.Size with { Y = level * _trackLength };
        // Moves by the same length as the fill, with negative Y pointing up: half of a track of
        // 200 puts the marker at -100.
        _powerFX.Transform.LocalPosition = new Vector2(0, -level * _trackLength);
        _statsPowerFills.ForEach(bar => bar.Amount = stats);
    }

    void UpdateRewards()
    {
        // The event can arrive once the row is enabled, which may be before it has a level.
        if (_serviceItem == null) return;

        // With three rewards opened, the chests of levels 1 and 2 are taken, and that of level 3
        // is available once the level is reached. Level 0 shows none.
        var isTaken = Level < _levels.GetOpenedRewards();
        var isReached = Level <= _levels.GetPlayerLevel();
        _chestParent.SetActive(Level > 0);
        _chestTaken.SetActive(isTaken);
        _chestAvailable.SetActive(!isTaken && isReached);
        _chestClosed.SetActive(!isTaken && !isReached);
    }

    /// <summary>
    /// Replaces the visuals of the level shown before. Two features are scaled to 0.6 each and
    /// three to 0.4, while a single one keeps its full size.
    /// </summary>
    void UpdateFeatures(IReadOnlyList<IFeatureUnlockData> features)
    {
        _features.ForEach(shown => shown.Destroy());
        _features.Clear();
        foreach (var feature in features)
        {
            _features.Add(_instantiator.Instantiate(feature.UnlockVisual ?? _feature, _featuresParent));
            // A feature's own visual may lack this component and is then left as it is.
            _features[^1].GetComponentInChildren<UIFeatureUnlockVisual>()?.Show(feature);
        }

        // They share the room of one.
        _featuresParent.Transform.LocalScale = new Vector2(features.Count > 1 ? 1.2f / features.Count : 1);
    }

    void BUTTON_OpenChest() => _chestClickedAction?.Invoke();

    void BUTTON_TutorialPoint()
    {
        // Hidden before the callback, so that a callback which asks for the next point keeps its
        // cover visible.
        _tutorialBackground.Object.SetActive(false);
        _onTutorialPoint?.Invoke();
    }
}
