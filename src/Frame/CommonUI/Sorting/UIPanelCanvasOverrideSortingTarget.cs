using Brimvale.Engine.Interface;

namespace Brimvale.UI.Widgets;

/// <summary>Marks the canvas on its object as one that must fall back into its panel while another panel lies on top.</summary>
public sealed class UIPanelCanvasOverrideSortingTarget : Component
{
    (bool OverrideSorting, int SortingOrder)? _captured;

    Canvas Canvas => GetComponent<Canvas>()!;

    public void CaptureStateIfNeeded() => _captured ??= (Canvas.OverrideSorting, Canvas.SortingOrder);

    public void ForceOverrideSortingDisabled() => Canvas.OverrideSorting = false;

    public void ForceOverrideSortingEnabled() => (Canvas.OverrideSorting, _captured) = (true, null);

    public void RestoreAndClearCapturedState()
    {
        if (_captured is { } captured) (Canvas.OverrideSorting, Canvas.SortingOrder) = captured;
        _captured = null;
    }
}
