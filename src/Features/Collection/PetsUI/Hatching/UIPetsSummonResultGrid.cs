using System.Collections;
using System.Numerics;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Pets;

/// <summary>The copies of a summon, which pop in row by row while the list scrolls down, until the player scrolls it.</summary>
public sealed class UIPetsSummonResultGrid : Component, IRowSource
{
    /// <summary>How far down the view a row's upper edge stands when it has scrolled in.</summary>
    const float ArrivalLine = 0.75f;

    readonly HashSet<int> _animatedRows = [];
    RecycledList _list;

    /// <summary>The list with what stands above it; a few rows move it towards the middle.</summary>
    Transform _stack;

    Template _summonResultRowPrefab;
    int _rewardsPerRow = 4;
    int _visibleRowsInScrollView = 5;
    float _scrollToNextRowAnimationDuration = 0.1f;
    float _pauseBetweenAnimateRewardInRow = 0.025f;
    float _rewardShowScaleDuration = 0.15f;
    IInstantiator _instantiator;
    List<IRewardInfo[]> _rows = [];

    int IRowSource.Count => _rows.Count;

    float RowPitch => _list.Cell.Y + _list.Gap.Y;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public void Show(List<IRewardInfo> rewards)
    {
        if (rewards.Count == 0) Log.Error("No rewards have been assigned. This should not happen.");
        _rows = [.. rewards.Chunk(_rewardsPerRow)];
        _animatedRows.Clear();
        _stack.LocalPosition = new Vector2(0, Math.Max(0, _visibleRowsInScrollView - _rows.Count) * RowPitch / 2);
        _list.Show(this);
        StopAllRoutines();
        StartRoutine(ScrollDown());
    }

    SceneObject IRowSource.Create(int kind, SceneObject parent) => _instantiator.Instantiate(_summonResultRowPrefab, parent);

    void IRowSource.Bind(SceneObject cell, int index)
    {
        var row = cell.GetComponent<UIPetsSummonResultRow>()!;
        row.Show(_rows[index]);
        if (!_animatedRows.Add(index)) return;
        var delay = index < _visibleRowsInScrollView ? index * _scrollToNextRowAnimationDuration : 0;
        row.PopIn(Math.Max(0, delay - _pauseBetweenAnimateRewardInRow), _pauseBetweenAnimateRewardInRow, _rewardShowScaleDuration);
    }

    IEnumerator ScrollDown()
    {
        for (var row = 0f; row < _rows.Count; row += Clock.RealDeltaTime / _scrollToNextRowAnimationDuration)
        {
            if (_list.IsMoving)
            {
                _animatedRows.UnionWith(Enumerable.Range(0, _rows.Count));
                yield break;
            }

            _list.Offset = (row - 1) * RowPitch - ArrivalLine * _list.Rect.Height;
            yield return null;
        }

        _list.ScrollTo(_list.MaxOffset);
    }
}
