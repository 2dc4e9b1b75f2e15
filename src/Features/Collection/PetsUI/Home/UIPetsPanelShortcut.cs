namespace Brimvale.UI.Pets;

/// <summary>A button for one of the screen's views; that of the open view is gold.</summary>
public sealed class UIPetsPanelShortcut : Component
{
    SceneObject _activeBackground;
    SceneObject _inactiveBackground;

    public void SetActive(bool active)
    {
        _activeBackground.SetActive(active);
        _inactiveBackground.SetActive(!active);
    }
}
