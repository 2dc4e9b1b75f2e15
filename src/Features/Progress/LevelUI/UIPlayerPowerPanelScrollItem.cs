/*
 * Draws one row of the level list from a service item. Initialize stores the item and the chest
 * callback, then fills in the texts, bar, chest and features. UpdatePower and UpdateRewards can
 * redraw their parts later, but only after Initialize, because they read Level from the stored
 * item.
 */
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.PlayerLevel;

/// <summary>One level: its power, the way to the next, what it opens, and its chest.</summary>
public sealed class UIPlayerPowerPanelScrollItem : Component
{
    Text _levelText, _powerText;
    UIProgressBar _levelPowerFill;
    SceneObject _lock, _currentFX, _bgFull, _chestParent, _chestTaken, _chestAvailable, _chestClosed, _featuresParent;
    Template _feature;

    IPlayerLevelService _levels;
    IBlueStarsPowerService _power;
    IInstantiator _instantiator;
    GameConfig _gameConfig;
    IPlayerLevelServiceItem _serviceItem;
    Action? _chestClickedAction;
    readonly List<SceneObject> _features = [];

    int Level => _serviceItem.Level;

    void Construct(IPlayerLevelService levels, IBlueStarsPowerService power, IInstantiator instantiator, GameConfig gameConfig) =>
        (_levels, _power, _instantiator, _gameConfig) = (levels, power, instantiator, gameConfig);

    public void Initialize(IPlayerLevelServiceItem item, double stars, Action chestAction)
    {
        (_serviceItem, _chestClickedAction) = (item, chestAction);
        // Levels count from 0 in the services and from 1 on screen.
        _levelText.Value = $"{Level + 1}";
        // Without EnableImprovements the multiplier is scaled up, so 1.5 is passed on as 150.
        _powerText.Value = PowerText.Of(_power.GetPowerMultiplyAtLevel(Level) * (_gameConfig.BSPanelConfig.EnableImprovements ? 1 : 100));
        UpdatePower(stars);
        UpdateRewards();
        UpdateFeatures();
    }

    /// <param name="stars">Not a whole number while the gain is counted up.</param>
    public void UpdatePower(double stars)
    {
        var reached = _levels.GetLevelFromStars((long)stars);
        _lock.SetActive(reached < Level);
        _currentFX.SetActive(reached == Level);
        _bgFull.SetActive(reached > Level);

        var start = _levels.GetRequiredStarsAtLevel(Level);
        var span = _levels.GetRequiredStarsAtLevel(Level + 1) - start;
        // With a start of 100, a span of 200 and 150 stars the bar stands at 0.25. A span below 1
        // would mean dividing by zero, so the bar is then simply empty or full.
        _levelPowerFill.Amount = span < 1 ? (reached < Level ? 0 : 1) : (float)((stars - start) / span);
        _levelPowerFill.Value = reached == Level && span > 0 ? $"{(long)stars - start} / {span}" : "";
    }

    public void UpdateRewards()
    {
        // The opened rewards are a count: with 3 opened, levels 0 to 2 are taken.
        var isTaken = Level < _levels.GetOpenedRewards();
        var isReached = Level <= _levels.GetPlayerLevel();
        _chestParent.SetActive(Level > 0);
        _chestTaken.SetActive(isTaken);
        _chestAvailable.SetActive(!isTaken && isReached);
        _chestClosed.SetActive(!isTaken && !isReached);
    }

    void UpdateFeatures()
    {
        // Initialize can run again on the same row with another level, so the visuals of the
        // previous one must go first.
        foreach (var shown in _features) shown.Destroy();
        _features.Clear();
        foreach (var feature in _serviceItem.Features)
        {
            var visual = _instantiator.Instantiate<UIFeatureUnlockVisual>(_feature, _featuresParent);
            visual.Show(feature);
            _features.Add(visual.Object);
        }
    }

    void BUTTON_OpenChest() => _chestClickedAction?.Invoke();
}
