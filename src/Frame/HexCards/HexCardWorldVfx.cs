using Brimvale.Engine.Drawing;

namespace Brimvale.UI.HexCards;

/// <summary>A short effect of a hex card in the world, with one half behind a unit and one in front.</summary>
public sealed class HexCardWorldVfx : Component
{
    SortingGroup? _backSortingGroup;
    SortingGroup? _frontSortingGroup;
    float _showDuration = 1;   // real seconds
    Tween? _delayedCall;

    /// <summary>The key of the pool that it came from.</summary>
    public int PrefabId { get; set; }

    public void Show(int sortingOrder, Action? onShowFinished)
    {
        _backSortingGroup?.Order = sortingOrder - 1;
        _frontSortingGroup?.Order = sortingOrder + 1;
        Object.SetActive(true);
        CancelDelay();
        _delayedCall = World.Tweens.Call(_showDuration, () => onShowFinished?.Invoke()).InRealTime().BoundTo(this);
    }

    public void Hide()
    {
        CancelDelay();
        Object.SetActive(false);
    }

    protected override void OnDisabled() => CancelDelay();

    void CancelDelay()
    {
        _delayedCall?.Kill();
        _delayedCall = null;
    }
}
