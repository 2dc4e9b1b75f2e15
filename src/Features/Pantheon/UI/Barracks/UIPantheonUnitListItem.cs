/*
 * Draws one troop in the barracks list and passes the player's clicks on to the callbacks given to
 * Initialize. Initialize can be called again for another troop: it drops the old subscription,
 * animation and widget before it draws the new one. RefreshStateVisuals redraws only what depends
 * on the troop's state, and it also runs when the troop is unlocked. The details and equip buttons
 * belong to the widget view, which ShowWidget opens with the stored callbacks.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>One troop in its niche on a shelf. Details and equipping drop out from under it.</summary>
public sealed class UIPantheonUnitListItem : Component
{
    List<PantheonUnitStand> _stands = [];
    UIUnitDisplayBase _unitDisplay;
    UIPantheonUnitTypeIcon _unitTypeIcon;
    Image _baseImage;
    SceneObject _newLabel, _lockedState, _selectedState, _notificationMarker;
    UIPantheonUnitWidgetView _unitWidgetView;
    Button _button;
    Text _unitNameText;

    IPantheonUnitServiceItem? _unitServiceItem;
    UISpawnScaleAnimator? _spawnAnimator;
    Action<UIPantheonUnitListItem, IPantheonUnitServiceItem> _onClick;
    Action<IPantheonUnitServiceItem> _onEquipClick, _onUnitDetailsClick;
    bool _isNotificationSuppressed;

    public IPantheonUnitServiceItem Unit => _unitServiceItem!;
    public Button TutorialArrowTarget => _button;
    public bool IsWidgetVisible => _unitWidgetView.IsVisible;
    public bool IsHighlightingEquip => _unitWidgetView.IsHighlightingEquip;

    public void Initialize(IPantheonUnitDefinition unitDefinition, IPantheonUnitServiceItem unitServiceItem,
        Action<UIPantheonUnitListItem, IPantheonUnitServiceItem> onClick, Action<IPantheonUnitServiceItem> onEquipClick,
        Action<IPantheonUnitServiceItem> onUnitDetailsClick)
    {
        // Must run before the field is replaced, or the former troop would keep this item
        // subscribed and refresh it on its unlock.
        StopListening();
        (_unitServiceItem, _onClick, _onEquipClick, _onUnitDetailsClick) = (unitServiceItem, onClick, onEquipClick, onUnitDetailsClick);
        unitServiceItem.OnUnlocked += OnUnlocked;
        _spawnAnimator?.Stop();
        // Folds without animation, so the previous troop's buttons do not linger under the new
        // one.
        HideWidgetInstant();

        var stand = _stands.For(unitDefinition.UnitGradeType);
        (_baseImage.Sprite, _unitDisplay.Zoom) = (stand.Sprite, stand.Zoom);
        _unitDisplay.DisplayUnitAsync(unitDefinition).LogFailure("An exception occured while trying to display unit: ");
        _unitTypeIcon.SetUnitType(unitDefinition.UnitGradeType, unitDefinition.UnitAttackType);
        _unitNameText.Value = unitDefinition.Name;
        RefreshStateVisuals();
    }

    /// <summary>
    /// Needs a troop from Initialize, as Unit is null until then. It leaves the selection and the
    /// idle display alone, so it can be called whenever the troop's state changes.
    /// </summary>
    public void RefreshStateVisuals()
    {
        var isLocked = !Unit.IsUnlocked;
        _lockedState.SetActive(isLocked);
        // The label is about the troop itself being new, while the notification marker is about
        // unseen charms for it. The two can show independently.
        _newLabel.SetActive(Unit.HasNewNotification);
        _baseImage.Look = isLocked ? Look.Locked : Look.Plain;
        _unitDisplay.Character.Look = isLocked ? Look.Locked : Look.Plain;
        UpdateNotificationMarker();
    }

    public void SetSelected(bool isSelected) => _selectedState.SetActive(isSelected);

    /// <summary>While one niche is open, the marks of the others would only distract.</summary>
    public void SetNotificationSuppressed(bool isSuppressed)
    {
        // Suppression is remembered rather than applied once, so a later refresh of the state does
        // not bring the marker back while another niche is open.
        _isNotificationSuppressed = isSuppressed;
        UpdateNotificationMarker();
    }

    /// <summary>
    /// The animator is made on first use and kept for later calls. Initialize and OnDisabled stop
    /// it.
    /// </summary>
    public void PlaySpawnAnimation(int refreshToken, float spawnDelay) =>
        (_spawnAnimator ??= new UISpawnScaleAnimator(Object)).Play(refreshToken, spawnDelay);

    /// <summary>
    /// Moves the whole shelf to the end of its siblings, as the widget reaches beyond its own
    /// shelf. The item must therefore sit under a shelf view; without one, the lookup gives null
    /// and this throws.
    /// </summary>
    public void ShowWidget()
    {
        // The widget hangs over the shelf below.
        GetComponentInParent<UIPantheonBarracksUnitShelfView>()!.Object.SiblingIndex = int.MaxValue;
        _unitWidgetView.Show(Unit, _onEquipClick, _onUnitDetailsClick);
        _unitDisplay.PlayAttackAnimation();
    }

    public void HideWidget() => _unitWidgetView.Hide(animate: true);

    public void HideWidgetInstant() => _unitWidgetView.Hide(animate: false);

    protected override void OnDisabled() => _spawnAnimator?.Stop();

    /// <summary>
    /// The subscription outlasts disabling and ends only here or at the next Initialize, so an
    /// unlock that happens while the item is hidden still updates its visuals.
    /// </summary>
    protected override void OnDestroyed() => StopListening();

    void StopListening() => _unitServiceItem?.OnUnlocked -= OnUnlocked;

    void OnUnlocked(IPantheonUnitServiceItem unit) => RefreshStateVisuals();

    /// <summary>
    /// Only an unlocked and equipped troop can carry the marker, and only while it is not
    /// suppressed. An unseen charm for a troop that stands in no slot leaves it off.
    /// </summary>
    void UpdateNotificationMarker() =>
        _notificationMarker.SetActive(!_isNotificationSuppressed && Unit is { IsUnlocked: true, IsEquipped: true } && Unit.HasNewCharm());

    void BUTTON_OnClick() => _onClick(this, Unit);
}

/// <summary>
/// Shared by the list item and its widget so both judge by the same rule. Unseen charms in a locked
/// slot do not count, and a troop without slots gives false.
/// </summary>
static class NewCharms
{
    /// <summary>One of its open slots could have a charm that the player has not seen yet.</summary>
    public static bool HasNewCharm(this IPantheonUnitServiceItem unit) =>
        unit.AllModifierSlots.Any(slot => slot.IsUnlocked && slot.AllModifiers.Any(charm => charm.HasNewNotification));
}
