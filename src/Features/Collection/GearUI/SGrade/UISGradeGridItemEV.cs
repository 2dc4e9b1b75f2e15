/*
 * Shows an S-grade piece in one of two visuals, owned or missing, and reports clicks to a callback
 * set by its owner. ShowAcquired and ShowNotAcquired switch the visuals through Show, which also
 * records the definition. Level, count, frame and shake are set by separate calls, so an owner
 * that reuses a cell must set those it cares about again.
 */
using Brimvale.Common.Gear;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

/// <summary>An S-grade piece, owned or as a dark shape.</summary>
public sealed class UISGradeGridItemEV : Component
{
    UIGearItem _acquiredItem;
    UIGearItemVisual _notAcquiredItem;
    Text _copiesCountText;
    SceneObject _selectedRoot;
    float _equippingShakeAngle = 2, _equippingShakeDuration = 0.2f;
    Tween? _equippingTweener;
    Action<UISGradeGridItemEV>? _selectCallback;

    /// <summary>
    /// Null until the cell is first filled. It is the definition and not the copy, so two copies of
    /// a piece can't be told apart by it.
    /// </summary>
    public ISGradeGearDefinition? CurrentItem { get; private set; }

    public void ShowNotAcquired(ISGradeGearDefinition definition)
    {
        Show(definition, isAcquired: false);
        _notAcquiredItem.ShowMissing(definition);
    }

    public void ShowAcquired(ISGradeGearServiceItem item)
    {
        Show(item.SGradeDefinition, isAcquired: true);
        _acquiredItem.ShowItem(item);
    }

    public void SetEnhancementLevel(int level)
    {
        // Both visuals take the level, so it is right whichever of them is active.
        _acquiredItem.SetEnhancementLevel(level);
        _notAcquiredItem.SetEnhancementLevel(level);
    }

    /// <summary>-1 shows no count.</summary>
    public void SetCopiesCount(int count)
    {
        // A count of 0 still shows, as a half-transparent "x0"; a negative one hides the text.
        _copiesCountText.Object.SetActive(count >= 0);
        _copiesCountText.Value = $"x{count}";
        _copiesCountText.Alpha = count > 0 ? 1 : 0.5f;
    }

    public void SetSelected(bool selected) => _selectedRoot.SetActive(selected);

    public void SetSelectCallback(Action<UISGradeGridItemEV>? callback) => _selectCallback = callback;

    public void AnimateEquipPending(bool isEquipping)
    {
        // Killing the old tween keeps repeated calls from stacking shakes, and it can stop at a
        // tilt, hence the reset of the rotation.
        _equippingTweener?.Kill();
        Transform.LocalRotation = 0;
        if (!isEquipping) return;
        // One full sine wave per loop: 0.25 of the way gives 2 degrees, 0.75 gives -2, and both
        // ends give 0, so the loops join without a jump.
        _equippingTweener = World.Tweens
            .Over(_equippingShakeDuration, share => Transform.LocalRotation = MathF.Sin(MathF.Tau * share) * _equippingShakeAngle)
            .Eased(Ease.Linear).Looping().InRealTime().BoundTo(this);
    }

    public void BUTTON_Select()
    {
        if (CurrentItem != null) _selectCallback?.Invoke(this);
    }

    /// <summary>
    /// The shake doesn't resume when the cell is enabled again; the owner has to ask for it.
    /// </summary>
    protected override void OnDisabled() => AnimateEquipPending(false);

    void Show(ISGradeGearDefinition definition, bool isAcquired)
    {
        CurrentItem = definition;
        _acquiredItem.Object.SetActive(isAcquired);
        _notAcquiredItem.Object.SetActive(!isAcquired);
    }
}
