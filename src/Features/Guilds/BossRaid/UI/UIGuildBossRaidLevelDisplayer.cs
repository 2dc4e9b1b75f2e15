using System.Numerics;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>The boss's levels in a row: the beaten ones, the present one in the middle, and those to come.</summary>
public sealed class UIGuildBossRaidLevelDisplayer : Component
{
    const float CurrentScale = 1.25f;

    /// <summary>From left to right, an odd number of them. The outermost are hidden: they come in or go while the track moves.</summary>
    List<UIGuildBossRaidLevelDisplayItem> _displayItems = [];

    Transform _movingDock;
    float _animDuration = 1;
    int _lastIndex;

    int Center => _displayItems.Count / 2;

    /// <summary>Which look the boss has at a level, if he changes it at each of these.</summary>
    public static int CalculateBossIndex(int level, List<int> bossLevels)
    {
        var index = bossLevels.FindIndex(minimum => minimum > level);
        return index < 0 ? bossLevels.Count : index;
    }

    /// <param name="isBeaten">The present level is the last, and has fallen too.</param>
    public void Display(int currentLevel, List<int> bossLevels, int maxBosses, bool isBeaten = false)
    {
        _movingDock.KillTweens();
        _movingDock.LocalPosition = Vector2.Zero;
        foreach (var (index, item) in _displayItems.Index())
        {
            var level = currentLevel + index - Center;
            var isThere = level >= 1 && level <= Math.Max(maxBosses, currentLevel);
            if (isThere) item.Display(CalculateBossIndex(level, bossLevels), level, isBeaten ? currentLevel + 1 : currentLevel);
            if (isThere && index >= Center) _lastIndex = index;
            var isOutermost = index == 0 || index == _displayItems.Count - 1;
            item.SetScale(index == Center ? CurrentScale : isThere && !isOutermost ? 1 : 0);
        }
    }

    /// <summary>Goes on by one level from what <see cref="Display"/> has shown.</summary>
    public void Animate()
    {
        var step = _displayItems[0].Transform.Position.X - _displayItems[1].Transform.Position.X;
        _movingDock.MoveTo(_movingDock.Position + new Vector2(step, 0), _animDuration).Eased(Ease.EaseOutQuad).InRealTime();
        _displayItems[Center].SetIsCurrent(false);
        _displayItems[Center].AnimScale(1, _animDuration, isCurrentAfterScale: false);
        _displayItems[Center + 1].AnimScale(CurrentScale, _animDuration, isCurrentAfterScale: true);
        if (Center > 1) _displayItems[1].AnimScale(0, _animDuration, isCurrentAfterScale: false);
        if (_lastIndex > Center + 1) _displayItems[_lastIndex].AnimScale(1, _animDuration, isCurrentAfterScale: false);
    }

    protected override void OnCreated()
    {
        if (_displayItems.Count % 2 == 0) Log.Error("INVALID COUNT OF DISPLAY ITEMS !!!");
    }
}

/// <summary>One level of the track, which has a badge for each of the boss's looks.</summary>
public sealed class UIGuildBossRaidLevelDisplayItem : Component
{
    List<UIGuildBossRaidLevelDisplaySubItem> _subItems = [];

    public void Display(int bossVisualIndex, int level, int currentLevel)
    {
        var shown = Math.Clamp(bossVisualIndex, 0, _subItems.Count - 1);
        foreach (var (index, badge) in _subItems.Index()) badge.Object.SetActive(index == shown);
        _subItems[shown].Display(level == currentLevel, level < currentLevel, level);
    }

    public void SetScale(float scale)
    {
        Transform.KillTweens();
        Transform.LocalScale = new Vector2(scale);
    }

    public void AnimScale(float scale, float duration, bool isCurrentAfterScale) =>
        Transform.ScaleTo(scale, duration).InRealTime().OnComplete(() =>
        {
            SetIsCurrent(isCurrentAfterScale);
            if (isCurrentAfterScale) Transform.JPunch(new Vector2(0.2f), 0.4f);
        });

    public void SetIsCurrent(bool isCurrent) => _subItems.ForEach(badge => badge.SetIsCurrent(isCurrent));
}

/// <summary>A level's badge in one of the boss's looks.</summary>
public sealed class UIGuildBossRaidLevelDisplaySubItem : Component
{
    SceneObject _currentDock, _defeatedDock, _aliveDock;
    List<Text> _levelText = [];

    public bool IsCurrent => _currentDock.ActiveSelf;

    public void Display(bool isCurrent, bool isDefeated, int level)
    {
        _currentDock.SetActive(isCurrent);
        ShowDefeated(isDefeated);
        _levelText.ForEach(text => text.Value = $"{level}");
    }

    /// <summary>What was the present level until now, has been beaten.</summary>
    public void SetIsCurrent(bool isCurrent)
    {
        if (IsCurrent) ShowDefeated(!isCurrent);
        _currentDock.SetActive(isCurrent);
    }

    void ShowDefeated(bool isDefeated)
    {
        _defeatedDock.SetActive(isDefeated);
        _aliveDock.SetActive(!isDefeated);
    }
}
