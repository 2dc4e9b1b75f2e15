using System.Collections;
using System.Numerics;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.CardUpgrades;

/// <summary>A card's level, and the bar of its shards towards the next one.</summary>
public sealed class UICardUpgradeSlider : Component
{
    Text _levelText;

    /// <summary>Its text is the shards owned over those required.</summary>
    UIProgressBar _slider;

    SceneObject _sliderMaxedRoot;

    /// <summary>A light that rides on the end of the fill while it drains.</summary>
    SceneObject _sliderFX;

    float _drainStartDelay = 0.2f;
    float _sliderProgressDuration = 0.3f;

    /// <param name="requiredShards">0 for a milestone ahead, which has no shards to show.</param>
    public void SetValueForViewedStep(int viewedLevel, bool isMaxed, int shards, int requiredShards)
    {
        ShowLevel(viewedLevel, isMaxed);
        _slider.Value = requiredShards > 0 ? $"<icon=card-shard> {shards}/{requiredShards}" : "";
        _slider.Amount = requiredShards > 0 ? (float)shards / requiredShards : 0;
        _slider.Ramp = shards >= requiredShards ? "leaf" : "gold";
    }

    public void AnimateFillFromOneToZero(int previousLevel, int newLevel, int maxLevel, Action? onComplete = null) =>
        StartRoutine(AnimateFillFromOneToZeroRoutine(previousLevel, newLevel, maxLevel, onComplete));

    /// <summary>Fills the bar by the level's place between two milestones, instead of by shards.</summary>
    public void SetValue(int currentLevel, int maxLevel, IReadOnlyList<int> stepsLevels)
    {
        Object.SetActive(maxLevel > 0 && stepsLevels.Count > 0);
        if (!Object.ActiveSelf) return;
        ShowLevel(currentLevel, isMaxed: false);
        Fill(PlaceOf(currentLevel, around: currentLevel, stepsLevels));
    }

    /// <summary>The same, gliding there from the level before.</summary>
    public IEnumerator AnimateValueRoutine(int currentLevel, int maxLevel, IReadOnlyList<int> stepsLevels, Action? onSliderComplete)
    {
        SetValue(currentLevel - 1, maxLevel, stepsLevels);
        if (Object.ActiveSelf)
        {
            yield return Glide(_slider.Amount, PlaceOf(currentLevel, around: currentLevel - 1, stepsLevels));
            ShowLevel(currentLevel, isMaxed: false);
        }

        onSliderComplete?.Invoke();
    }

    static float PlaceOf(int level, int around, IReadOnlyList<int> steps) => level >= steps[^1]
        ? 1
        : Maths.InverseLerp(steps.LastOrDefault(step => step <= around), steps.First(step => step > around), level);

    Tween Glide(float from, float to) =>
        World.Tweens.Between(from, to, _sliderProgressDuration, Fill).Eased(Ease.EaseOutQuad).InRealTime().BoundTo(this);

    IEnumerator AnimateFillFromOneToZeroRoutine(int previousLevel, int newLevel, int maxLevel, Action? onComplete)
    {
        ShowLevel(previousLevel, isMaxed: false);
        (_slider.Value, _slider.Ramp, _slider.Amount) = ("", "leaf", 1);
        if (_drainStartDelay > 0) yield return Wait.RealSeconds(_drainStartDelay);

        _sliderFX.SetActive(true);
        yield return Glide(1, 0);
        _sliderFX.SetActive(false);

        ShowLevel(newLevel, newLevel >= maxLevel);
        _levelText.Transform.JPunch();
        onComplete?.Invoke();
    }

    void Fill(float share)
    {
        _slider.Amount = share;
        _sliderFX.Transform.LocalPosition = new Vector2((share - 0.5f) * _slider.Size.X, 0);
    }

    void ShowLevel(int level, bool isMaxed)
    {
        if (isMaxed) _levelText.SetKey("cardview.max");
        else _levelText.Value = $"{level + 1}";
        _sliderMaxedRoot.SetActive(isMaxed);
        _slider.Object.SetActive(!isMaxed);
    }
}
