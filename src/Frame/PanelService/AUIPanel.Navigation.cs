using Brimvale.Common.PanelService;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Panels;

public abstract partial class AUIPanel
{
    /// <summary>The button that Escape presses, when it is not the one with the id "close", "back" or "cancel".</summary>
    protected Button? _backButton;

    /// <summary>The panels to load ahead when this one is made.</summary>
    List<RelatedPanel> _relatedPanels = [];

    /// <summary>A panel that only shows something never counts as the top one, so Escape goes to what lies below it.</summary>
    public virtual bool IsOrnament => false;

    /// <summary>Whether a popup with the usual dim lies over this panel. Tooltips and lessons leave it in view.</summary>
    internal bool IsUnderPopup()
    {
        if (_childPanels.Exists(Dims)) return true;
        if (ParentPanel?.GetChildPanels() is not { } panels) return false;
        for (var i = panels.Count - 1; i >= 0 && panels[i] != this; i--)
        {
            if (Dims(panels[i])) return true;
        }
        return false;

        static bool Dims(IUIPanel panel) => panel is AUIPanel { _transitionIn: PopupTransition } && IsShowing(panel);
    }

    /// <summary>The related panels that want loading ahead, by priority and then as listed.</summary>
    public List<RelatedPanel> GetPanelsToWarmup() =>
        [.. _relatedPanels.Where(panel => panel is { ShouldWarmup: true, Reference: not null })
            .OrderBy(panel => panel.WarmupData?.Priority ?? 0)];

    /// <summary>
    /// The related panel of that class or interface. Opening needs none: without a reference a panel's own template is used.
    /// </summary>
    public RelatedPanel? GetPanelImplementing<T>() => _relatedPanels.Find(panel => panel.Implements<T>());

    /// <summary>
    /// Escape or the mouse's back button was pressed. False leaves it to the panel that holds this one, unless this is a popup.
    /// </summary>
    public virtual bool OnBackPressed()
    {
        if ((_backButton ?? FindBackButton(Object)) is not { IsActiveAndEnabled: true } button) return false;

        // The key may do no more than a tap could: not under a transition, a tutorial's shield or another scene's panel.
        var front = World.Interface.Raycast(button.ScreenRect.Center);
        if (front == null || front.Object.IsWithin(Object)) button.Press();
        return true;
    }

    static Button? FindBackButton(SceneObject within)
    {
        for (var i = within.Children.Count - 1; i >= 0; i--)
        {
            var child = within.Children[i];
            if (!child.ActiveSelf || child.GetComponent<AUIPanel>() != null) continue;
            if (child.Name is "close" or "back" or "cancel" && child.GetComponent<Button>() is { } button) return button;
            if (FindBackButton(child) is { } found) return found;
        }
        return null;
    }
}
