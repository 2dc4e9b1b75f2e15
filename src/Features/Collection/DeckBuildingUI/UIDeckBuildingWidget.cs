/*
 * Shows a second copy of a chosen card exactly over the one in a scrolling list and passes clicks
 * on to the caller's callbacks. SetData has to run first, because it stores those callbacks and
 * the scroll-free offset from which OnLateUpdate works out the position each frame.
 */
using System.Numerics;
using Brimvale.Engine.Interface;
using Brimvale.UI.CardUpgrades;

namespace Brimvale.UI.DeckBuilding;

/// <summary>Lies over the chosen card with what can be done to it, and stays there while the list scrolls.</summary>
public sealed class UIDeckBuildingWidget : Component
{
    CardSlot _card;
    Box _frame;
    Button _actionButton;
    ScrollView _scroller;

    Action<CardSlot> _onInfo;
    Action _onCancel;
    Action? _onAction;
    Vector2 _offset;

    Vector2 Scrolled => new(0, _scroller.Offset);

    /// <param name="onAction">Without one, the main button is switched off.</param>
    public void SetData(CardSlot chosen, Action<CardSlot> onInfo, Action onCancel, Action? onAction)
    {
        (_onInfo, _onCancel, _onAction) = (onInfo, onCancel, onAction);
        Object.SetActive(true);
        _card.Show(chosen.Card, onInfo);
        _actionButton.Interactable = onAction != null;

        // Filling and showing the widget can shift things, so the layout is settled before
        // positions are read from it.
        World.Interface.UpdateLayout();
        Transform.Position = chosen.Transform.Position;
        // Adding the scroll here lets OnLateUpdate subtract the current one: a local y of 50 at
        // scroll 200 is kept as 250, and gives 20 at scroll 230.
        _offset = Transform.LocalPosition + Scrolled;
        ScrollIntoView();
    }

    protected override void OnLateUpdate() => Transform.LocalPosition = _offset - Scrolled;

    void ScrollIntoView()
    {
        var (frame, view) = (_frame.ScreenRect, _scroller.ScreenRect);
        // Sticking out 40 past the view's Max.Y gives 40, 30 before its Min.Y gives -30, and a
        // frame wholly inside gives 0 and no scrolling.
        var beyond = Math.Max(0, frame.Max.Y - view.Max.Y) - Math.Max(0, view.Min.Y - frame.Min.Y);
        if (beyond != 0) _scroller.ScrollTo(_scroller.Offset + beyond);
    }

    void BUTTON_Info() => _onInfo(_card);
    void BUTTON_Cancel() => _onCancel();
    void BUTTON_Act() => _onAction?.Invoke();
}
