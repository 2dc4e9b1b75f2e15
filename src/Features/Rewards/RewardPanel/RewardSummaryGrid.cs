using System.Collections;
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.Rewards;

/// <summary>Fills its list with reward tiles, which pop up one after the other; a single row is centred.</summary>
public sealed class RewardSummaryGrid : Component
{
    const float SecondsApart = 0.06f;

    RecycledList _list;
    Template _cell;
    int _cellsPerRow = 4;

    /// <summary>Five stand as three and two, not as four and one.</summary>
    bool _balancesRows;

    /// <summary>Down to this the tiles shrink so that all are seen at once; more than that are scrolled through.</summary>
    float _leastScale = 1;

    string _appearSound = "";

    IInstantiator _instantiator;
    IAudioService _audio;

    // Kept here and not in the cells, which are handed from reward to reward while scrolling.
    int _appeared;

    void Construct(IInstantiator instantiator, IAudioService audio) => (_instantiator, _audio) = (instantiator, audio);

    public int Columns => _list.Columns;

    public int RowsFor(int count) => (count + _cellsPerRow - 1) / _cellsPerRow;

    /// <summary>At its foot.</summary>
    public void Lengthen(float gain)
    {
        _list.Size += new Vector2(0, gain);
        _list.Transform.LocalPosition = new Vector2(0, gain / 2);
    }

    public void SetItems(IReadOnlyList<IRewardInfo> items, Action onFirstTimeAppear)
    {
        _appeared = 0;
        _list.Columns = _balancesRows ? (items.Count - 1) / RowsFor(items.Count) + 1 : Math.Min(items.Count, _cellsPerRow);
        var width = _list.Columns * (_list.Cell.X + _list.Gap.X) - _list.Gap.X;
        _list.Size = _list.Size with { X = width + _list.Padding.Left + _list.Padding.Right };
        Shrink((items.Count - 1) / _list.Columns + 1);
        _list.Show(items.Count, parent => _instantiator.Instantiate<UIRewardDisplay>(_cell, parent), (cell, index) =>
        {
            cell.Transform.KillTweens();
            cell.Transform.LocalScale = new Vector2(index < _appeared ? 1 : 0);
            cell.Display(items[index]);
        });
        StartRoutine(LetAppear(items.Count, onFirstTimeAppear));
    }

    void Shrink(int rows)
    {
        var room = _list.Size.Y * _list.Transform.LocalScale.Y;
        var height = rows * (_list.Cell.Y + _list.Gap.Y) - _list.Gap.Y + _list.Padding.Top + _list.Padding.Bottom;
        var scale = Math.Clamp(room / height, _leastScale, 1);
        _list.Transform.LocalScale = new Vector2(scale);
        _list.Size = _list.Size with { Y = room / scale };
    }

    /// <summary>Where a reward's tile is in the window; the list's middle for one that is scrolled away.</summary>
    public Vector2 PositionOf(int index) => (_list.CellOf(index) ?? _list.Object).Transform.Position;

    IEnumerator LetAppear(int count, Action onFirstTimeAppear)
    {
        while (_appeared < count)
        {
            yield return Wait.RealSeconds(SecondsApart);
            if (_list.CellOf(_appeared++) is not { } cell) continue;
            cell.Transform.ScaleTo(1, 0.5f).Eased(Ease.EaseOutBack).InRealTime();
            _audio.PlaySfx(_appearSound);
            onFirstTimeAppear();
        }
    }
}
