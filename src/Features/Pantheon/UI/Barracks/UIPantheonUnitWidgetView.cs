/*
 * Unfolds the details and equip buttons under a troop, and can point the player to the equip
 * button during a tutorial lesson. Show stores the troop and callbacks and hands
 * HighlightEquipButton to the lesson trigger, which may call it later. Pressing equip fills the
 * matching slot, ends the highlight, tells the owner and then reports to the lesson. Hide and
 * OnDisabled both end a running highlight.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.Pantheon;
using Brimvale.Common.Sequence;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;
using Brimvale.Features.Sequence;
using Brimvale.Launcher.GameFlow.UI;

namespace Brimvale.UI.Pantheon;

/// <summary>The two buttons under a troop's niche.</summary>
public sealed class UIPantheonUnitWidgetView : Component
{
    float _showDuration = 0.2f, _hideDuration = 0.14f;
    Ease _showEase = Ease.EaseOutBack, _hideEase = Ease.EaseInBack;
    SceneObject _animatedRoot;
    Button _detailsButton, _equipButton;
    SceneObject _detailsNotificationMarker;

    IPantheonUnitsService _units;
    ITutorialPanelUtility _overlay;
    PantheonArmorySequenceTrigger _armoryLesson;
    IPantheonUnitServiceItem _unitServiceItem;
    Action<IPantheonUnitServiceItem> _onEquipClicked, _onShowDetailsClicked;
    Action? _onHighlightedEquipComplete;
    Routine? _highlight;

    public bool IsVisible { get; private set; }
    public bool IsHighlightingEquip => _highlight is { IsDone: false };

    void Construct(IPantheonUnitsService units, ITutorialPanelUtility overlay, PantheonArmorySequenceTrigger armoryLesson) =>
        (_units, _overlay, _armoryLesson) = (units, overlay, armoryLesson);

    public void Show(IPantheonUnitServiceItem unit, Action<IPantheonUnitServiceItem> onEquipClicked,
        Action<IPantheonUnitServiceItem> onShowDetailsClicked)
    {
        (_unitServiceItem, _onEquipClicked, _onShowDetailsClicked, IsVisible) = (unit, onEquipClicked, onShowDetailsClicked, true);
        // Set once per showing, so BUTTON_OnEquipClick has to disable the button itself after
        // equipping.
        _equipButton.Interactable = unit is { IsUnlocked: true, IsEquipped: false };
        // Unlike the marker on the list item, this one does not need the troop to be equipped.
        _detailsNotificationMarker.SetActive(unit.IsUnlocked && unit.HasNewCharm());
        _animatedRoot.SetActive(true);
        Unfold(from: 0, to: 1, _showDuration, _showEase);
        ((IHighlightPantheonEquipDelegate)_armoryLesson).SetDelegate(HighlightEquipButton);
    }

    public void Hide(bool animate)
    {
        StopHighlight();
        // Three cases: a visible widget folds with animation, any call without animation folds at
        // once, and an animated call on a widget already hidden does nothing, so a fold still in
        // progress can finish.
        if (IsVisible && animate) Unfold(from: 1, to: 0, _hideDuration, _hideEase).OnComplete(() => _animatedRoot.SetActive(false));
        else if (IsVisible || !animate) FoldAtOnce();
        IsVisible = false;
    }

    protected override void OnDisabled()
    {
        StopHighlight();
        FoldAtOnce();
        IsVisible = false;
    }

    /// <summary>
    /// Only the height is scaled and the width stays 1. Earlier tweens are killed first, so an
    /// opening and a closing do not pull at the same root.
    /// </summary>
    Tween Unfold(float from, float to, float seconds, Ease ease)
    {
        var root = _animatedRoot.Transform;
        root.KillTweens();
        root.LocalScale = new Vector2(1, from);
        return root.ScaleTo(new Vector2(1, to), seconds).Eased(ease).InRealTime();
    }

    void FoldAtOnce()
    {
        _animatedRoot.Transform.KillTweens();
        _animatedRoot.SetActive(false);
    }

    void HighlightEquipButton(Action onComplete)
    {
        // A disabled equip button cannot be pressed, so the lesson is told at once that it is done
        // instead of waiting for a press.
        if (!_equipButton.Interactable)
        {
            onComplete();
            return;
        }

        _onHighlightedEquipComplete = onComplete;
        _highlight = StartRoutine(Highlight());
    }

    IEnumerator Highlight()
    {
        // Leaves equipping as the only choice of the two while the hand is shown. StopHighlight
        // gives the details button back.
        _detailsButton.Interactable = false;
        yield return _overlay.HandUntilPressed(_equipButton, () => { });
        StopHighlight();
    }

    /// <summary>
    /// Works with no highlight running too, so all closing paths call it without a check. It also
    /// forgets the completion callback, so whoever still needs that must copy it first.
    /// </summary>
    void StopHighlight()
    {
        _highlight?.Stop();
        _highlight = null;
        _onHighlightedEquipComplete = null;
        _detailsButton.Interactable = true;
    }

    void BUTTON_OnDetailsClick() => _onShowDetailsClicked(_unitServiceItem);

    void BUTTON_OnEquipClick()
    {
        var unit = _unitServiceItem;
        if (unit is not { IsUnlocked: true, IsEquipped: false }) return;
        if (_units.GetSlotServiceItem(unit.GradeType, unit.AttackType) is not { } slot) return;

        // Copied before StopHighlight clears the field. It is invoked last, so the lesson goes on
        // only after the slot is filled and the owner has been told.
        var onTaught = _onHighlightedEquipComplete;
        slot.EquipPantheonUnit(unit);
        _equipButton.Interactable = false;
        StopHighlight();
        _onEquipClicked(unit);
        onTaught?.Invoke();
    }
}
