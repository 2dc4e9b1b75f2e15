/*
 * Draws one offer of a chain and animates its leaving. NPOPopupUI sets the row up, then calls Hide
 * or MoveToBottom after a purchase; both run Leave, which shrinks the row, slides the others up
 * and puts it last among its siblings. IsLeaving is true meanwhile, and the popup refuses
 * purchases until it clears.
 */
using System.Collections;
using System.Numerics;
using Brimvale.UI.Widgets;
using Zarnok.Live.Offers;

namespace Zarnok.Live.Sample;

/// <summary>One step of a chain. When it is bought it shrinks away, and the others move up.</summary>
public sealed class NPOOfferItemUI : OfferRow
{
    const float SlideSpeed = 1.3f;

    Curve _scaleCurve;
    Curve _positionLerpCurve;
    float _animationDuration = 0.5f;

    // The lock, the grey plate and the links to the step before.
    SceneObject _lockedIcon;

    NPOPopupUI _popup;
    bool _isLast;

    public Offer Offer { get; private set; }

    public bool IsLeaving { get; private set; }

    List<NPOOfferItemUI> Rows => Object.Parent!.GetComponentsInChildren<NPOOfferItemUI>();

    public void SetUpNPOOfferItem(Offer offer, Action purchase, NPOPopupUI popup, bool isLast)
    {
        (Offer, _popup, _isLast, Object.Name) = (offer, popup, isLast, offer.id);
        Show(offer.reward, offer.price, purchase);
    }

    public void Unlock(bool unlock) => _lockedIcon.SetActive(!unlock);

    public void Hide() => StartRoutine(Leave(comesAgain: false));

    public void MoveToBottom() => StartRoutine(Leave(comesAgain: true));

    IEnumerator Leave(bool comesAgain)
    {
        IsLeaving = true;
        yield return Animate(_animationDuration, time => Transform.LocalScale = new Vector2(_scaleCurve.Evaluate(time)));
        Transform.LocalScale = Vector2.Zero;
        // The last step of a chain that ends closes the popup, as no row is left to move up.
        if (_isLast && !comesAgain)
        {
            _popup.Hide();
            yield break;
        }
        // A row that is alone is the next step again, so it stays unlocked.
        Unlock(Rows.Count == 1);
        yield return AnimateOtherObjects();
        // The slide only shifts the rows visually. The shifts are cleared together with the change
        // of order, which gives the rows those same places in the layout.
        foreach (var row in Rows) row.Transform.LocalPosition = Vector2.Zero;
        Object.SiblingIndex = Object.Parent!.Children.Count - 1;
        Transform.LocalScale = Vector2.One;
        IsLeaving = false;
        if (comesAgain) Object.JShowFadeIn();
        else Object.SetActive(false);
    }

    Tween AnimateOtherObjects()
    {
        var rows = Rows;
        rows.ElementAtOrDefault(1)?.Unlock(true);
        // Pairs each row with the one above: offsets of 0 and -100 give the lower row a way of
        // 100.
        var ways = rows.Zip(rows.Skip(1), (above, row) => (row.Transform, Way: above.Transform.LayoutOffset - row.Transform.LayoutOffset));
        return Animate(_animationDuration / SlideSpeed, time =>
        {
            foreach (var (row, way) in ways) row.LocalPosition = way * Maths.Clamp01(_positionLerpCurve.Evaluate(time));
        });
    }

    Tween Animate(float seconds, Action<float> apply) => World.Tweens.Over(seconds, apply).Eased(Ease.Linear).InRealTime().BoundTo(this);
}
