/*
 * Counts the switched-on children of one screen edge and reports when that number changes. The
 * count is taken afresh on each late update, so a shortcut only has to switch itself on or off to
 * be noticed. The callback from Initialize then runs at most once per update, and the same count
 * decides whether the background is enabled and whether another shortcut fits.
 */
using Brimvale.Engine.Interface;

namespace Brimvale.UI.FightPanel.Shortcuts;

public enum EShortcutAlignment { None, Left, Right }

/// <summary>One edge of the home screen. Every child that is switched on takes one of its places.</summary>
public sealed class UIShortcutsContainerWithAlignment : Component
{
    Graphic? _background;
    EShortcutAlignment _alignment;
    int _maxShortcutsCount;

    /// <summary>
    /// No count can be -1, so the first late update reports even an empty container.
    /// </summary>
    int _previousActiveShortcutsCount = -1;
    Action? _onActiveShortcutsCountChanged;

    public void Initialize(Action onActiveShortcutsCountChanged) => _onActiveShortcutsCountChanged = onActiveShortcutsCountChanged;

    public EShortcutAlignment GetAlignment() => _alignment;

    public int GetActiveShortcutsCount()
    {
        var count = 0;
        for (var i = 0; i < Object.Children.Count; i++)
        {
            if (Object.Children[i].ActiveSelf) count++;
        }

        return count;
    }

    /// <summary>
    /// AddShortcut doesn't test the limit itself, so ask here first.
    /// </summary>
    public bool CanAddShortcut() => GetActiveShortcutsCount() < _maxShortcutsCount;

    public void AddShortcut(SceneObject shortcut) => shortcut.SetParent(Object);

    protected override void OnLateUpdate()
    {
        var count = GetActiveShortcutsCount();
        if (count != _previousActiveShortcutsCount)
        {
            _previousActiveShortcutsCount = count;
            _onActiveShortcutsCountChanged?.Invoke();
        }

        _background?.Enabled = count > 0;
    }
}
