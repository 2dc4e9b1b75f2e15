using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Widgets;

/// <summary>
/// Fades the button on its object out while another popup lies over the one that it closes, or two of them would show, one below the other.
/// </summary>
public sealed class UIFadeUnderPopups : Component
{
    const float FadeSeconds = 0.1f;

    AUIPanel? _panel;
    bool _isCovered;

    protected override void OnStarted() => _panel = GetComponentInParent<AUIPanel>();

    // Asked for in every frame, as not every change of the panels is announced.
    protected override void OnUpdate()
    {
        if (_panel == null || _isCovered == _panel.IsUnderPopup()) return;
        _isCovered = !_isCovered;
        Object.GetOrAddComponent<CanvasGroup>().FadeTo(_isCovered ? 0 : 1, FadeSeconds);
    }
}
