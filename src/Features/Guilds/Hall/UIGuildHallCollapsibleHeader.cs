/*
 * Turns one number, _currentOffset, into the whole layout: 0 is open and CollapseAmount is folded.
 * Pulls arrive through IFoldingHeader and move the offset directly; when a pull ends partway or
 * the wheel turns, Snap animates it to one end. ResetToFull and SetCollapsed jump there instead.
 * Each way leads to ApplyLayout, which sizes the boxes and tells listeners how compact to be.
 */
using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>The hall's header. It folds as the list under it is pulled, and comes to rest either open or folded.</summary>
public sealed class UIGuildHallCollapsibleHeader : Component, ICollapsibleHeaderDriver, IFoldingHeader
{
    const float EndpointEpsilon = 0.5f;
    const float DragDeltaEpsilon = 0.5f;

    Box _headerRoot;

    /// <summary>The part that is cut away from below.</summary>
    Box _panelBody;

    /// <summary>Begins where the header ends.</summary>
    Box _contentArea;

    ScrollRectDragForwarder _dragForwarder;
    float _fullBodyHeight = 392;
    float _collapsedBodyHeight;
    float _fullHeight = 692;
    float _collapsedHeight = 280;

    /// <summary>While a row of buttons stands at its lower edge.</summary>
    float _extendedFullHeight = 800;

    float _extendedCollapsedHeight = 408;

    /// <summary>The share of the way from which on the tab under it makes room, too.</summary>
    float _compactThreshold = 0.8f;

    float _snapDuration = 0.18f;

    ScrollView? _view;
    float _currentOffset;
    /// <summary>
    /// Lies outside 0 to 1, so the first ApplyLayout raises the event.
    /// </summary>
    float _lastCompactProgress = -1;
    float _lastDragDelta;
    bool _useExtendedHeight;

    public event Action<float>? OnCompactProgressChanged;

    public bool IsFullyCollapsed => _currentOffset >= CollapseAmount - EndpointEpsilon;
    public bool IsFullyExpanded => _currentOffset <= EndpointEpsilon;

    float ActiveFullHeight => _useExtendedHeight ? _extendedFullHeight : _fullHeight;
    /// <summary>
    /// With the heights set above this is 692 - 280 = 412, or 800 - 408 = 392 when extended.
    /// </summary>
    float CollapseAmount => ActiveFullHeight - (_useExtendedHeight ? _extendedCollapsedHeight : _collapsedHeight);

    public void SetExtendedHeight(bool extended)
    {
        _useExtendedHeight = extended;
        ApplyLayout();
    }

    public void ResetToFull() => Rest(offset: 0, showHeader: true);

    public void SetCollapsed(bool showHeader) => Rest(CollapseAmount, showHeader);

    /// <summary>
    /// Returns the part that was not used, without its sign: at offset 400 of 412, a delta of 30
    /// uses 12 and returns 18.
    /// </summary>
    public float ApplyDragDelta(float delta)
    {
        var before = _currentOffset;
        _currentOffset = Math.Clamp(before + delta, 0, CollapseAmount);
        ApplyLayout();
        return Math.Abs(delta - (_currentOffset - before));
    }

    public void SetActiveScrollRect(ScrollView? view)
    {
        // The old view is released first; otherwise it would keep its link to this header.
        _view?.Header = null;
        _view = view;
        _view?.Header = this;
        _dragForwarder.SetTarget(view);
    }

    void IFoldingHeader.OnPullStarted()
    {
        // A snap still running would fight the pull over _currentOffset.
        World.Tweens.Kill(this);
        _lastDragDelta = 0;
    }

    float IFoldingHeader.OnPulled(float distance)
    {
        if (distance != 0) _lastDragDelta = distance;
        return MathF.CopySign(ApplyDragDelta(distance), distance);
    }

    void IFoldingHeader.OnPullEnded()
    {
        if (IsFullyExpanded || IsFullyCollapsed) return;
        var isPastHalf = _currentOffset > CollapseAmount / 2;
        // The last movement decides, and the halfway mark only when that movement was within 0.5.
        // At 300 of 412, a last movement of 0.2 folds and one of -3 opens.
        Snap(_lastDragDelta > DragDeltaEpsilon || (isPastHalf && _lastDragDelta >= -DragDeltaEpsilon));
    }

    bool IFoldingHeader.OnWheel(float notches)
    {
        // False tells the caller that the wheel was not used, as the header already rests at that
        // end.
        if (notches > 0 ? IsFullyCollapsed : IsFullyExpanded) return false;
        Snap(collapse: notches > 0);
        return true;
    }

    void Snap(bool collapse)
    {
        World.Tweens.Kill(this);
        World.Tweens.To(() => _currentOffset, MoveTo, collapse ? CollapseAmount : 0, _snapDuration)
            .Eased(Ease.EaseOutCubic).InRealTime().BoundTo(this);
    }

    void Rest(float offset, bool showHeader)
    {
        World.Tweens.Kill(this);
        // Comes before MoveTo, because ApplyLayout gives a hidden header no margin.
        _headerRoot.Object.SetActive(showHeader);
        MoveTo(offset);
    }

    void MoveTo(float offset)
    {
        _currentOffset = offset;
        ApplyLayout();
    }

    void ApplyLayout()
    {
        var height = ActiveFullHeight - _currentOffset;
        var share = Maths.InverseLerp(0, CollapseAmount, _currentOffset);
        _headerRoot.Size = _headerRoot.Size with { Y = height };
        _panelBody.Size = _panelBody.Size with { Y = float.Lerp(_fullBodyHeight, _collapsedBodyHeight, share) };
        _panelBody.Object.SetActive(!IsFullyCollapsed);
        _contentArea.Margin = _contentArea.Margin with { Top = _headerRoot.Object.ActiveSelf ? height : 0 };

        // Stays 0 until the share passes the threshold, then climbs to 1: with a threshold of 0.8,
        // a share of 0.9 gives 0.5.
        var compact = Maths.Clamp01((share - _compactThreshold) / (1 - _compactThreshold));
        if (compact == _lastCompactProgress) return;
        _lastCompactProgress = compact;
        OnCompactProgressChanged?.Invoke(compact);
    }
}
