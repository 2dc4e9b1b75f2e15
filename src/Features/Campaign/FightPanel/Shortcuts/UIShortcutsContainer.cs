/*
 * Connects the edges of the home screen with the three groups of offer buttons. On creation the
 * edges get a callback and the groups get this container; enabling then subscribes the groups,
 * which lay themselves out at once. Groups ask CanAddShortcut for an edge and pass it back to
 * AddShortcut.
 */
namespace Brimvale.UI.FightPanel.Shortcuts;

/// <summary>Shares out the room at the home screen's edges: offers that end take what the other buttons leave.</summary>
public sealed class UIShortcutsContainer : Component
{
    List<UIShortcutsContainerWithAlignment> containersWithAlignment = [];
    UILimitedTimeOffersShortcuts _limitedTimeOffersShortcuts;
    UIOneTimeOffersShortcuts _oneTimeOffersShortcuts;
    UILimitedOneTimeOffersShortcuts _limitedOneTimeOffersShortcuts;

    List<AUIOffersShortcuts> Groups => [_limitedTimeOffersShortcuts, _oneTimeOffersShortcuts, _limitedOneTimeOffersShortcuts];

    /// <summary>Names the emptiest edge that has room.</summary>
    public bool CanAddShortcut(out EShortcutAlignment alignment)
    {
        // With two buttons on the left and one on the right, the right is named; on a tie, the
        // edge listed first.
        var emptiest = containersWithAlignment.Where(edge => edge.CanAddShortcut()).MinBy(edge => edge.GetActiveShortcutsCount());
        alignment = emptiest?.GetAlignment() ?? EShortcutAlignment.None;
        return emptiest != null;
    }

    /// <summary>
    /// Throws if no edge has this alignment, so None must not be passed on.
    /// </summary>
    public void AddShortcut(SceneObject shortcut, EShortcutAlignment alignment) =>
        containersWithAlignment.First(edge => edge.GetAlignment() == alignment).AddShortcut(shortcut);

    protected override void OnCreated()
    {
        containersWithAlignment.ForEach(edge => edge.Initialize(OnRoomChanged));
        Groups.ForEach(group => group.Initialize(this));
    }

    protected override void OnEnabled() => Groups.ForEach(group => group.SubscribeEvents());

    protected override void OnDisabled() => Groups.ForEach(group => group.UnsubscribeEvents());

    /// <summary>
    /// One-time offers that expire are laid out first and so get first claim on the room. The
    /// lasting bundles are left out, as they don't depend on it.
    /// </summary>
    void OnRoomChanged()
    {
        _limitedOneTimeOffersShortcuts.UpdateLayout();
        _limitedTimeOffersShortcuts.UpdateLayout();
    }
}
