namespace Brimvale.UI.Widgets;

/// <summary>A tab's button with two looks. Its panel says which it has.</summary>
public sealed class UIPetDetailsTabShortcut : Component
{
    SceneObject _activeState;
    SceneObject _inactiveState;

    /// <param name="trySetLastSibling">An active one is drawn over its neighbours.</param>
    public void SetActive(bool active, bool trySetLastSibling = false)
    {
        if (active && trySetLastSibling) Object.SiblingIndex = int.MaxValue;
        _activeState.SetActive(active);
        _inactiveState.SetActive(!active);
    }
}
